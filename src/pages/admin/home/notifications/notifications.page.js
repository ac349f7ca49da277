import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, signal } from '@angular/core';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { MANY_ROWS } from '@components/leads/lead-list/row-block';
import { BackRules } from '@services/admin/back-rules';
import { NotificationLookups, } from '@services/admin/notifications/notification-lookups';
import { AppEvents } from '@services/events/app-events';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenShowing } from '@services/navigation/screen-hooks';
import { NotificationCardComponent } from './notification-card.component';
const LIST_OF_STAGE = new Map([
    ['LEAD_CREATION', 'LeadcapturePage'],
    ['DESIGN', 'DesignPage'],
    ['BOOK_KITCHEN', 'BookkitchenPage'],
    ['D&O_APPROVAL', 'DnoSitesPage'],
    ['ORDER_LOGGING', 'OlSitesPage'],
    ['ORDER_LOG', 'ManufacturePage'],
    ['DISPATCH', 'DispatchPage'],
    ['INSTALLATION', 'InstallationPage'],
    ['SITE_CLOSURE', 'SiteclosurePage'],
]);
const unloaded = () => ({
    rows: signal(undefined),
    hasFailed: signal(false),
    loads: 0,
});
const isNew = (row) => row.NOTIFICATION_STATUS === 'New';
/** The notification centre. */
let NotificationPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-notification',
            imports: [
                EmptyStateComponent,
                LoadFailedComponent,
                MANY_ROWS,
                NotificationCardComponent,
                PageHeaderComponent,
                RefreshableComponent,
                TabBarComponent,
            ],
            templateUrl: './notifications.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var NotificationPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            NotificationPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        notifications = inject(NotificationLookups);
        navigation = inject(Navigation);
        events = inject(AppEvents);
        isShowing = screenShowing();
        lists = { Focused: unloaded(), Others: unloaded() };
        tabs = [
            { value: 'Focused', label: 'Focused' },
            { value: 'Others', label: 'Others' },
        ];
        tab = signal('Focused');
        list = computed(() => this.lists[this.tab()]);
        constructor() {
            const backRules = inject(BackRules);
            onBack(() => backRules.exitApp());
            onScreenEnter(() => {
                this.tab.set('Focused');
                return this.getNotificationFocused();
            });
        }
        async getNotificationFocused() {
            this.events.refreshMenuCounter();
            await this.load('Focused');
            if (this.lists.Focused.hasFailed())
                this.lists.Others.hasFailed.set(true);
            else
                await this.load('Others');
        }
        async DocType(kind) {
            this.tab.set(kind);
            if (kind !== 'Others')
                return;
            const unread = this.lists.Others.rows()?.filter(isNew) ?? [];
            const marks = unread.map((row) => this.notifications.markRead(row.NOTIFICATION_ID, 'Marking as Read...'));
            if ((await Promise.all(marks)).includes(true))
                await this.load('Others');
        }
        async openSiteDetails(row) {
            if (isNew(row))
                await this.notifications.markRead(Number(row.NOTIFICATION_ID), 'Update Notifications...');
            const list = LIST_OF_STAGE.get(row.CURRENT_STAGE);
            if (list && this.isShowing())
                await this.navigation.push(list, { param1: 'NotificationPage', param2: row.SITE_ID });
        }
        /** Only the reply to a list's latest request counts. */
        async load(kind) {
            const list = this.lists[kind];
            const load = ++list.loads;
            const rows = await this.notifications.list(kind).catch(() => undefined);
            if (load !== list.loads)
                return;
            list.hasFailed.set(!rows);
            if (rows)
                list.rows.set(rows.filter((row) => row.NOTIFICATION_TYPE === kind && ['New', 'Read'].includes(row.NOTIFICATION_STATUS)));
        }
    };
    return NotificationPage = _classThis;
})();
export { NotificationPage };
