import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, signal } from '@angular/core';
import { lostLeadMarker } from '@components/admin/lost-lead/lost-lead';
import { FoundSites } from '@components/admin/site-finder/found-sites';
import { SEARCH_CATEGORIES } from '@components/admin/site-finder/search-categories';
import { SiteFinderComponent } from '@components/admin/site-finder/site-finder.component';
import { toneOf } from '@components/admin/site-list/card-look';
import { FloatingMenuComponent, } from '@components/admin/site-list/floating-menu.component';
import { ListToolsComponent } from '@components/admin/site-list/list-tools.component';
import { SiteCardsComponent } from '@components/admin/site-list/site-cards.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { BackRules } from '@services/admin/back-rules';
import { afterStep, isSameSite, onSiteStored } from '@services/admin/sites/site-changes';
import { AppEvents } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
const DETAIL_OF_STAGE = new Map([
    ['LEAD_CREATION', 'LeadcapturedetailPage'],
    ['SITE_VISIT', 'SitevisitdetailPage'],
    ['DESIGN', 'DesigndetailviewPage'],
    ['BOOK_KITCHEN', 'BookkitchendetailPage'],
    ['ORDER_LOG', 'ManufacturedetailPage'],
]);
/** Sites of every stage, found by a search or by a day. No other screen opens this one. */
let HomePage = (() => {
    let _classDecorators = [Component({
            selector: 'page-my-sites',
            imports: [
                DateFieldComponent,
                EmptyStateComponent,
                FieldComponent,
                FloatingMenuComponent,
                ListToolsComponent,
                LoadFailedComponent,
                PageHeaderComponent,
                RefreshableComponent,
                SiteCardsComponent,
                SiteFinderComponent,
            ],
            templateUrl: './my-sites.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HomePage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HomePage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        user = inject(AdminUser);
        navigation = inject(Navigation);
        events = inject(AppEvents);
        dialogs = inject(Dialogs);
        toasts = inject(Toasts);
        markLost = lostLeadMarker();
        found = new FoundSites();
        SearchDate_selected = signal('');
        categories = SEARCH_CATEGORIES.filter(({ member }) => member !== 'SQ_NAME');
        floating = [
            ['Add Lead', 'CreateLeadFormPage'],
            ['View All Leads', 'AllLeadsPage'],
        ];
        look = {
            greyCards: true,
            thirdCell: 'source',
            sqName: false,
            stage: 'name',
            queries: 'button',
            canBeLost: true,
        };
        toneOf = (site) => toneOf(site, 'DESIGNER', this.look);
        constructor() {
            const backRules = inject(BackRules);
            this.found.list.showSearchBarFlag.set(true);
            onScreenEnter(() => this.events.refreshMenuCounter());
            onBack(() => backRules.exitApp());
            // The cards are not read again on return, and a lost update from an old one would undo the steps since.
            onSiteStored((change) => this.found.list.amend((sites) => sites
                .map((site) => (isSameSite(site, change) ? afterStep(site, change) : site))
                .filter((site) => !isSameSite(site, change) || site.STATUS !== 'LOST')));
        }
        getLeadSearch(search) {
            this.events.refreshMenuCounter();
            void this.found.search(this.user.USERID(), search);
        }
        search(day) {
            if (day)
                void this.found.onDay(this.user.USERID(), day);
        }
        navigateToSiteVisitDetail(param1) {
            const detail = DETAIL_OF_STAGE.get(param1.CURRENT_STAGE);
            if (detail)
                void this.navigation.push(detail, { param1 });
            else
                this.toasts.showToast('Site Order Already Logged');
        }
        openQueryPage(param1) {
            void this.navigation.push('QueriesPage', { param1, param2: 'HomePage' });
        }
        async toggle(site, tap) {
            if (!(await this.markLost(site, tap, { noReason: 'Please select reason', loader: 'Updating Sites...' })))
                return;
            await this.dialogs.notice('Site updated successfully !', undefined, 'Ok');
            this.events.refreshMenuCounter();
            await this.found.all(this.user.USERID());
        }
    };
    return HomePage = _classThis;
})();
export { HomePage };
