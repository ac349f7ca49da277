import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { lead } from '@services/records/leads/lead-reader';
import { HttpHelper } from '@services/requests/http-helper';
import { UserService } from '@services/session/user.service';
import { SearchRowComponent } from '../../ui/form/search-row.component';
import { LeadActions } from '../lead-list/lead-actions';
import { LeadCardComponent } from '../lead-list/lead-card.component';
import { LeadTableComponent } from '../lead-list/lead-table.component';
import { LostReasons } from '../lead-list/lost-reasons';
import { PagedLeads } from '../lead-list/paged-leads';
import { PagingComponent } from '../lead-list/paging.component';
import { MANY_ROWS } from '../lead-list/row-block';
import { HeaderComponent } from '../../ui/page-header/header.component';
import { CommonSegmentComponent } from '../../ui/segments/common-segment.component';
import { listPageSegmentsList } from '../../ui/segments/segments';
import { SwipeTabsDirective } from '../../ui/segments/swipe-tabs.directive';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { RefreshableComponent } from '../../ui/state/refreshable.component';
import { layoutOf } from './stage-list-layout';
import { fetchPage, search } from './stage-list-queries';
/** The list of the leads in one stage. Each stage's screen embeds it with its own settings. */
let StageListPage = (() => {
    let _classDecorators = [Component({
            selector: 'app-stage-list',
            imports: [
                CommonSegmentComponent,
                EmptyStateComponent,
                HeaderComponent,
                LeadCardComponent,
                LeadTableComponent,
                LoadFailedComponent,
                MANY_ROWS,
                PagingComponent,
                RefreshableComponent,
                SearchRowComponent,
                SwipeTabsDirective,
            ],
            providers: [LeadActions, LostReasons],
            templateUrl: './stage-list.component.html',
            styleUrl: './stage-list.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var StageListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            StageListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = input.required();
        http = inject(HttpHelper);
        navigation = inject(Navigation);
        actions = inject(LeadActions);
        lostReasons = inject(LostReasons);
        user = inject(UserService);
        // Read once: a dealer switch opens a new list.
        userId = this.user.USERNAME();
        dealerCode = this.user.DEALER_CODE();
        designation = this.user.DESIGNATION();
        isPlatformNative = isPlatformNative;
        tabs = computed(() => (this.settings().withoutTabs ? [] : listPageSegmentsList));
        selectedSegment = signal('all');
        isToggleChecked = signal(true);
        leads = new PagedLeads((offset) => fetchPage(this.http, this.query(), offset), {
            row: lead,
        });
        layout = computed(() => {
            const { actions } = this;
            const { queriesFrom, documentsFrom } = this.settings();
            return layoutOf(this.settings(), this.designation, {
                chat: actions.chat,
                call: actions.call,
                heart: actions.favourite,
                lost: actions.lost(() => this.lostReasons.dropdownList, () => this.leads.leadWasLost()),
                queries: queriesFrom ? actions.queries(queriesFrom) : undefined,
                documents: documentsFrom ? actions.documents(documentsFrom) : undefined,
            });
        });
        hasPaging = computed(() => {
            const { hasRows, whenEmpty } = this.layout();
            return hasRows && (whenEmpty.pages || this.leads.totalItems() !== 0);
        });
        constructor() {
            onScreenEnter(() => {
                const { lostFor, rmLostReasons, detail } = this.settings();
                void this.leads.restart();
                if (lostFor)
                    void this.lostReasons.getLostLeadDropDown({ forRm: !!rmLostReasons && this.designation === 'RM' });
                // It comes together with the first rows, so that the first tap finds it here.
                this.navigation.preload(detail);
            });
        }
        segmentChanged(tab) {
            this.selectedSegment.set(tab);
            void this.leads.restart();
        }
        toggleCheck() {
            this.isToggleChecked.update((checked) => !checked);
            void this.leads.restart();
        }
        searchLeads() {
            if (this.settings().searchesLocally)
                this.leads.narrow();
            else
                void this.leads.showResults(() => search(this.http, this.query(), this.leads.searchText().trim()));
        }
        moveToSingleLead(row) {
            const settings = this.settings();
            if (settings.open)
                settings.open(this.navigation, row, this.designation);
            else
                void this.navigation.push(settings.detail, { leadId: row.SITE_ID, dealerCode: row.AGENT_CODE });
        }
        moveToNotification() {
            void this.navigation.push('NotificationListPage');
        }
        query() {
            const { userId, dealerCode } = this;
            return {
                settings: this.settings(),
                userId,
                dealerCode,
                tab: this.selectedSegment(),
                myLeads: this.isToggleChecked(),
            };
        }
    };
    return StageListPage = _classThis;
})();
export { StageListPage };
