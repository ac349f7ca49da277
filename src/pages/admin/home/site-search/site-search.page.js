import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject } from '@angular/core';
import { FoundSites } from '@components/admin/site-finder/found-sites';
import { SEARCH_CATEGORIES } from '@components/admin/site-finder/search-categories';
import { SiteFinderComponent } from '@components/admin/site-finder/site-finder.component';
import { SiteCardsComponent } from '@components/admin/site-list/site-cards.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { BackRules } from '@services/admin/back-rules';
import { storedDealers } from '@services/admin/sites/dealers';
import { historyParams } from '@services/admin/sites/site-history';
import { FETCHING_HISTORY } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { AppEvents } from '@services/events/app-events';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenShowing } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
/** Finds sites of any stage, to read their task history. */
let SiteSearchPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-site-search',
            imports: [
                EmptyStateComponent,
                LoadFailedComponent,
                PageHeaderComponent,
                RefreshableComponent,
                SiteCardsComponent,
                SiteFinderComponent,
            ],
            templateUrl: './site-search.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteSearchPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteSearchPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        sites = inject(Sites);
        navigation = inject(Navigation);
        isShowing = screenShowing();
        user = inject(AdminUser);
        found = new FoundSites();
        categories = SEARCH_CATEGORIES;
        toneOf = () => 'white';
        look = {
            greyCards: false,
            thirdCell: 'source',
            sqName: false,
            stage: 'code',
            canBeLost: false,
            withoutCall: true,
        };
        constructor() {
            const events = inject(AppEvents);
            const backRules = inject(BackRules);
            onScreenEnter(() => events.refreshMenuCounter());
            onBack(() => backRules.askForHome('DispatchPage'));
        }
        getLeadSearch(search) {
            const codes = storedDealers(this.user.stored()).flatMap(({ DEALER_CODE }) => DEALER_CODE || []);
            void this.found.search(codes.join(','), search);
        }
        async taskHistoryView(site) {
            const history = await this.sites.history(site, FETCHING_HISTORY).catch(() => undefined);
            if (history && this.isShowing())
                await this.navigation.push('TaskHistoryPage', historyParams('SiteHistoryPage', site, history));
        }
    };
    return SiteSearchPage = _classThis;
})();
export { SiteSearchPage };
