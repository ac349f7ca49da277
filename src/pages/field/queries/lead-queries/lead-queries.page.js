import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, viewChild } from '@angular/core';
import { whenMoved } from '@components/desks/detail/desk-steps';
import { MessageInputComponent } from '@components/leads/notes/message-input.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { QueryRaiser } from '@components/queries/query-raiser';
import { QueryThreadComponent } from '@components/queries/query-thread.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { StoredLinks } from '@services/files/stored-links';
import { onBack } from '@services/navigation/back-button';
import { PopoverService } from '@services/navigation/popover.service';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Queries } from '@services/records/queries/queries';
import { SiteHistory } from '@services/records/leads/site-history';
import { Workflows } from '@services/records/leads/workflows';
import { Lookup } from '@services/requests/lookup';
import { DNO_USERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { DesignRoute, DnoRoute } from './query-routes';
import { isOwnSide, mayWrite, targetOf, TEAMS } from './query-rules';
/** A lead's query thread. Raising a query hands the lead to the team that must answer. */
let LeadQueriesPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-lead-queries',
            imports: [IonContent, MessageInputComponent, PageHeaderComponent, QueryThreadComponent],
            templateUrl: './lead-queries.page.html',
            styles: `
    :host {
      --page-width: 960px;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadQueriesPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadQueriesPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        /** The list that opened it. */
        from = input.required();
        /** That list's whole row, which the hand-over copies. */
        leadInfo = input.required();
        user = inject(UserService);
        queries = inject(Queries);
        siteHistory = inject(SiteHistory);
        workflows = inject(Workflows);
        popovers = inject(PopoverService);
        links = inject(StoredLinks);
        dialogs = inject(Dialogs);
        loader = inject(Loader);
        toasts = inject(Toasts);
        closeScreen = screenCloser();
        route = this.user.ISDNO() ? new DnoRoute() : new DesignRoute();
        designation = this.user.isOneOf(DNO_USERS) ? 'D&O' : this.user.DESIGNATION();
        history = new Lookup();
        hasLeft = whenMoved(this.leadInfo);
        thread = viewChild.required(QueryThreadComponent);
        raiser = new QueryRaiser();
        team = computed(() => TEAMS[this.from()]);
        mayWrite = computed(() => mayWrite(this.designation, this.user.ISADMIN(), this.leadInfo().OWNER_GROUP));
        /** A query from the row would undo the move. Only the one that took the lead away can still be finished. */
        hasMovedOn = computed(() => this.hasLeft() && !this.raiser.isUnfinished());
        subheading = computed(() => [this.leadInfo().CUSTOMER_NAME, this.leadInfo().SITE_ID].filter(Boolean).join(' · '));
        isSent = (addressee) => isOwnSide(this.designation, addressee);
        constructor() {
            onBack(async () => (await this.raiser.mayLeave()) && this.closeScreen());
        }
        ngOnInit() {
            const team = this.team();
            if (team)
                void this.queries.updateQueryStatus(this.leadInfo().SITE_ID);
            if (team?.historyStage)
                this.loadHistory();
        }
        confirmAlert(team) {
            const history = team.historyStage ? this.history.value() : {};
            // Without the history, the query could miss the member who has the lead.
            if (!history)
                return this.loadHistory();
            const lead = this.leadInfo();
            const target = targetOf(team, lead, history, this.user.ISDNO());
            const route = this.route.to(target, lead);
            void this.raiser.raise({
                lead,
                ...route,
                confirm: async () => (await route.confirm()) && !this.hasMovedOn(),
                handOver: () => this.workflows.handOver(lead, { activity: 'QUERIES', to: target.holder }),
                notification: {
                    NOTIFICATION_REMARK: this.raiser.draft.text().trim(),
                    NOTIFICATION_SENT_FROM_DESIGNATION: this.designation,
                },
                by: lead.AGENT_CODE,
                done: () => this.sucessAlert(),
            });
        }
        async openImage({ link, query, total, position }) {
            void this.popovers.openImageViewer({
                userId: this.user.USERNAME(),
                dealerCode: this.leadInfo().AGENT_CODE,
                siteId: this.leadInfo().SITE_ID,
                imgData: await this.links.keyedLink(link),
                imgArray: query,
                totalImgIndex: total,
                selectedImgIndex: position,
                eventType: 'ADD_NOTE',
            });
        }
        loadHistory() {
            const loading = this.history.load(() => this.siteHistory.getSiteHistory(this.leadInfo()), (failure) => this.toasts.showFailure(failure));
            void this.loader.during(loading);
        }
        async sucessAlert() {
            void this.thread().getQueryList();
            await this.dialogs.successAlert('Queries Raised Successfully !');
            await this.closeScreen();
        }
    };
    return LeadQueriesPage = _classThis;
})();
export { LeadQueriesPage };
