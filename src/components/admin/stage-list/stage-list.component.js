import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { BackRules } from '@services/admin/back-rules';
import { NotificationLookups } from '@services/admin/notifications/notification-lookups';
import { olderRequest } from '@services/admin/requests/older-request';
import { afterStep, hasLeftStage, isSameSite, onSiteStored, } from '@services/admin/sites/site-changes';
import { siteQuery } from '@services/admin/sites/site-query';
import { site } from '@services/admin/sites/site-reader';
import { AppEvents } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenShowing } from '@services/navigation/screen-hooks';
import { rowsOf } from '@services/requests/answers';
import { GetCreatedLeadsProvider } from '@services/requests/older/small-providers';
import { AdminUser } from '@services/session/admin-user';
import { PageHeaderComponent } from '../../ui/page-header/page-header.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { RefreshableComponent } from '../../ui/state/refreshable.component';
import { lostLeadMarker } from '../lost-lead/lost-lead';
import { toneOf } from '../site-list/card-look';
import { FloatingMenuComponent } from '../site-list/floating-menu.component';
import { ListSearchComponent } from '../site-list/list-search.component';
import { ListToolsComponent } from '../site-list/list-tools.component';
import { SiteCardsComponent } from '../site-list/site-cards.component';
import { SiteSelection } from '../site-list/site-selection';
/** All sites of one stage, in the administrator build. Each stage's screen embeds it with its own settings. */
let StageListComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-admin-stage-list',
            imports: [
                FloatingMenuComponent,
                ListSearchComponent,
                ListToolsComponent,
                LoadFailedComponent,
                PageHeaderComponent,
                RefreshableComponent,
                SiteCardsComponent,
            ],
            templateUrl: './stage-list.component.html',
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var StageListComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            StageListComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = input.required();
        /** "NotificationPage" pins the list to the site `fromSiteId`; any other caller means nothing. */
        fromPage = input();
        fromSiteId = input();
        request = olderRequest();
        lookups = inject(GetCreatedLeadsProvider);
        notifications = inject(NotificationLookups);
        user = inject(AdminUser);
        events = inject(AppEvents);
        dialogs = inject(Dialogs);
        backRules = inject(BackRules);
        markLost = lostLeadMarker();
        isShowing = screenShowing();
        loads = 0;
        /** What has been stored since the latest load began; its reply may be older. */
        storedSince = [];
        ownGroup = computed(() => {
            const { ownGroup } = this.settings();
            return typeof ownGroup === 'string' ? ownGroup : ownGroup[this.user.DESIGNATION()];
        });
        navigation = inject(Navigation);
        list = new SiteSelection();
        hasFailed = signal(false);
        toneOf = (site) => toneOf(site, this.ownGroup(), this.settings().card);
        constructor() {
            onScreenEnter(() => this.getNewQuery());
            onBack(() => this.goBack());
            // A lost update from an old card would undo the step, and the list can't always be read again.
            onSiteStored((change) => {
                this.storedSince.push(change);
                this.takeIn(change);
            });
        }
        /** Only the latest load counts. A failed one leaves the cards as they were. */
        async getNewQuery() {
            const load = ++this.loads;
            const { counts, keepsSearch, keepsSortChoice } = this.settings();
            this.hasFailed.set(false);
            this.storedSince = [];
            try {
                const newQueries = counts ? await this.notifications.queryCounts() : undefined;
                if (load !== this.loads)
                    return;
                const sites = await this.getLeads();
                if (load !== this.loads)
                    return;
                const pinnedTo = this.fromPage() === 'NotificationPage' ? String(this.fromSiteId() ?? '') : undefined;
                this.list.take(sites.map((site) => ({ ...site, NEW_QUERIES: newQueries?.get(String(site.SITE_ID)) ?? 0 })), { pinnedTo, keepsSearch, keepsSortChoice });
                for (const change of this.storedSince)
                    this.takeIn(change);
            }
            catch {
                if (load === this.loads)
                    this.hasFailed.set(true);
            }
        }
        openQueryPage(site, tone) {
            const { pendingAlert, queriesFrom = '' } = this.settings();
            if (tone === 'grey' && pendingAlert)
                void this.dialogs.notice(pendingAlert);
            else
                void this.navigation.push('QueriesPage', { param1: site, param2: queriesFrom });
        }
        async toggle(site, tap) {
            const { lost, needs } = this.settings();
            const { done, ...texts } = lost;
            if (!(await this.markLost(site, tap, { ...texts, needs })))
                return;
            void this.dialogs.notice(done);
            if (this.isShowing())
                await this.getNewQuery();
        }
        takeIn(change) {
            this.list.amend((sites) => sites.flatMap((site) => {
                if (!isSameSite(change, site))
                    return site;
                const changed = afterStep(site, change);
                return hasLeftStage(site, changed) ? [] : changed;
            }));
        }
        async getLeads() {
            const { request, stage, needs, waitsForList } = this.settings();
            this.events.refreshMenuCounter();
            const query = siteQuery.ofStage(this.user.USERID(), stage);
            const look = {
                loader: 'Getting Leads...',
                failure: 'Site fetching failed !',
                ...(waitsForList && { limit: 0 }),
            };
            return rowsOf(site)(await this.request(this.lookups[request], query, { ...look, needs }));
        }
        goBack() {
            const { back } = this.settings();
            if (back === 'nothing')
                return;
            if (back === 'logOff')
                void this.backRules.exitApp();
            else if ('opens' in back)
                void this.navigation.openAnew(back.opens);
            else
                void this.backRules.askForHome(back.asksFor);
        }
    };
    return StageListComponent = _classThis;
})();
export { StageListComponent };
