import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, signal } from '@angular/core';
import { SearchRowComponent } from '@components/ui/form/search-row.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LeadActions } from '@components/leads/lead-list/lead-actions';
import { LostReasons } from '@components/leads/lead-list/lost-reasons';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { WaitingMessage } from '@services/records/home/waiting-message';
import { LEADS, onLeadStored } from '@services/records/leads/lead-changes';
import { lead } from '@services/records/leads/lead-reader';
import { answerOf, rowsOf } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { ADMINS, DNO_USERS, SUPERVISORS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { followWrites } from '@services/writes/follow';
import { CardSetComponent } from './card-set.component';
import { cardSetOf, dashboardData } from './card-sets';
import { SearchResultsComponent } from './search-results.component';
const CREATE_NO_LEADS = [...SUPERVISORS, ...DNO_USERS, ...ADMINS, 'ZOREZ_DESIGNER'];
/** The home screen: the figures of the user's designation, and a search through all of the dealer's leads. */
let DashboardPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dashboard',
            imports: [
                CardSetComponent,
                EmptyStateComponent,
                IconButtonComponent,
                IconComponent,
                IonContent,
                LoadFailedComponent,
                PageHeaderComponent,
                SearchResultsComponent,
                SearchRowComponent,
            ],
            providers: [LeadActions, LostReasons],
            templateUrl: './dashboard.page.html',
            styleUrl: './dashboard.page.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DashboardPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DashboardPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        loader = inject(Loader);
        toasts = inject(Toasts);
        navigation = inject(Navigation);
        user = inject(UserService);
        // Read once: a dealer switch opens a new dashboard.
        userId = this.user.USERNAME();
        dealerCode = this.user.DEALER_CODE();
        searches = 0;
        reads = 0;
        /** The text that the results are for, whatever is being typed now. */
        searched = '';
        // Leads have changed since these were asked for. What is out of sight is read again when it shows.
        areFiguresOld = false;
        areResultsOld = false;
        dealer = this.user.dealerName(this.dealerCode) || this.dealerCode;
        isAdmin = this.user.ISADMIN();
        createsLeads = !this.user.isOneOf(CREATE_NO_LEADS);
        cardSet = cardSetOf(this.user.DESIGNATION());
        /** The last figures that arrived; a failed reload keeps them. */
        data = signal(undefined);
        loadFailed = signal(false);
        searchText = signal('');
        isSearchEnabled = signal(false);
        /** Absent until a search has been answered, and after a failed one. */
        leadList = signal(undefined);
        searchFailed = signal(false);
        constructor() {
            // Made now, so that the search results' hearts belong to this dashboard's dealer.
            inject(LeadActions);
            if (!this.isAdmin)
                void inject(LostReasons).getLostLeadDropDown();
            void inject(WaitingMessage).open('dashboard');
            onScreenEnter(() => {
                this.navigation.activePage.set('DashboardPage');
                if (this.isSearchEnabled() && this.areResultsOld)
                    void this.loader.during(this.search());
                return this.getDashboard();
            });
            onLeadStored(() => (this.areFiguresOld = this.areResultsOld = true));
            followWrites(() => LEADS, () => (this.isSearchEnabled() ? this.search() : this.readFigures()));
        }
        getDashboard() {
            return this.loader.during(this.readFigures());
        }
        onChange(text) {
            this.searchText.set(text);
            if (!text.trim())
                this.clearSearch();
        }
        getLeadList() {
            this.searched = this.searchText().trim();
            return this.loader.during(this.search());
        }
        moveToCreateLead() {
            void this.navigation.openArea('CreateLeadPage');
        }
        moveToNotification() {
            void this.navigation.push('NotificationListPage');
        }
        async readFigures() {
            if (!this.cardSet)
                return;
            const read = ++this.reads;
            this.areFiguresOld = false;
            const path = ApiEndpoints[this.cardSet.endpoint]({ userId: this.userId, dealerCode: this.dealerCode });
            try {
                const figures = answerOf(dashboardData)(await this.http.getMethod(path));
                if (read !== this.reads)
                    return;
                this.data.set(figures);
                this.navigation.preload('DashboardLeadListPage');
            }
            catch (failure) {
                console.warn('The dashboard could not be loaded', failure);
                this.loadFailed.set(true);
            }
        }
        async search() {
            const search = ++this.searches;
            this.areResultsOld = false;
            const { userId, dealerCode: agentCode } = this;
            const path = ApiEndpoints.dashboardSearch({ agentCode, userId, searchValue: this.searched });
            this.isSearchEnabled.set(true);
            this.searchFailed.set(false);
            const found = await this.http
                .getMethod(path)
                .then(rowsOf(lead))
                .catch((failure) => void this.toasts.showFailure(failure));
            if (search !== this.searches)
                return;
            this.leadList.set(found);
            this.searchFailed.set(!found);
        }
        clearSearch() {
            this.searches++;
            this.isSearchEnabled.set(false);
            this.leadList.set(undefined);
            if (this.areFiguresOld)
                void this.readFigures();
        }
    };
    return DashboardPage = _classThis;
})();
export { DashboardPage };
