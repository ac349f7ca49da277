import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { DesignActions } from '@components/design/cards/design-actions';
import { DesignListComponent, DRAWN_IN_BROWSER } from '@components/design/cards/design-list.component';
import { LeadDesigns } from '@components/design/cards/paged-designs';
import { QuotationFlow } from '@components/design/cards/quotation-flow';
import { PlannerOpener } from '@components/design/planner/planner-opener';
import { FastTrackComponent } from '@components/leads/detail-frame/lead-marks';
import { DocumentsSegmentComponent } from '@components/documents/board/documents-segment.component';
import { HelpLinkComponent } from '@components/documents/help-link.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { SwipeTabsDirective } from '@components/ui/segments/swipe-tabs.directive';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { ProjectDialogs } from '@services/design-platform/project-dialogs';
import { onAppEvent } from '@services/events/app-events';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { BRAND } from '@services/records/design/design-project';
import { holdsLead } from '@services/records/documents/document-rights';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { LoadedLead } from '@components/leads/loaded-lead';
import { answerOf } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { list, text } from '@services/requests/reader';
import { confirmed } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { followWrites } from '@services/writes/follow';
import { designRefusals, plannerRefusal } from './design-refusals';
import { isDesigner, mayAddDesign, seesAllDesigns } from './design-rights';
/** What has been designed for a lead, and what has been filed for it. */
let LeadDesignsPage = (() => {
    let _classDecorators = [Component({
            selector: 'app-lead-designs',
            imports: [
                DesignListComponent,
                DocumentsSegmentComponent,
                FastTrackComponent,
                HelpLinkComponent,
                IonContent,
                LoadFailedComponent,
                PageHeaderComponent,
                SwipeTabsDirective,
                TabBarComponent,
            ],
            templateUrl: './lead-designs.page.html',
            styles: `
    .badges {
      display: flex;
      gap: var(--space-1);
    }

    /* Title, badges and link share one row on a phone too. */
    @media (width < 600px) {
      .badges {
        flex-direction: column;
        align-items: end;
      }

      .badges + app-help-link {
        max-width: 108px;
        font-size: var(--text-small);
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadDesignsPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadDesignsPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        /** The lead's `SITE_ID`. */
        param = input.required();
        /** Where the screen was opened from: a stage, "HISTORY1" or "ZOREZ_CVT". */
        param1 = input.required();
        /** The lead's dealer code. */
        param2 = input();
        http = inject(HttpHelper);
        projectDialogs = inject(ProjectDialogs);
        loader = inject(Loader);
        toasts = inject(Toasts);
        user = inject(UserService);
        planner = new PlannerOpener();
        tabs = [
            { value: 'designs', label: 'Lead Designs' },
            { value: 'other', label: 'OL Document' },
        ];
        designSegmentsList = this.tabs.map(({ value }) => value);
        selectedSegment = signal('designs');
        loaded = new LoadedLead(this.param, computed(() => this.param2() ?? ''));
        leadInfo = this.loaded.lead;
        subheading = computed(() => [this.leadInfo()?.CUSTOMER_NAME, this.param()].filter(Boolean).join(' · '));
        emptyText = computed(() => {
            if (!this.has(seesAllDesigns))
                return 'This lead has no finalized design.';
            return this.isBrandDesigner()
                ? 'No designs yet. Full Home designs made in the Kalto app will show here.'
                : `This lead has no designs yet.${DRAWN_IN_BROWSER}`;
        });
        designs = new LeadDesigns(() => ({
            siteId: this.param(),
            onlyFinalized: !this.has(seesAllDesigns),
            mayBeFullHome: this.leadInfo()?.SOURCE_OF_LEAD === BRAND,
        }));
        documents = new LeadDocuments({
            siteId: this.param,
            lead: this.leadInfo,
            commentedBy: () => this.param2() || (this.leadInfo()?.AGENT_CODE ?? ''),
            linkPlaceholders: ['Enter drivelink', 'Enter a name to display for link'],
        });
        ownerShipFlag = computed(() => this.has(holdsLead));
        canAddProject = computed(() => {
            const hasDesigns = this.designs.list.rows().length > 0;
            return (!this.designs.isFullHomeDesign() && this.has((lead, viewer) => mayAddDesign(lead, viewer, hasDesigns)));
        });
        quotation = new QuotationFlow({
            lead: this.leadInfo,
            withoutRenders: 'brandOrTesting',
            isFullHomeDesign: this.designs.isFullHomeDesign,
            unknownDesignerText: (pCode) => `No such designer '${pCode}' exist in zivav app.!!`,
        });
        actions = new DesignActions({
            lead: this.leadInfo,
            isFullHomeDesign: this.designs.isFullHomeDesign,
            marks: () => (this.canAddProject() || isDesigner(this.user) ? 'finalizing' : 'none'),
            menu: () => this.menu(),
            refusals: designRefusals(() => this.situation()),
            tapped: (project) => this.projectDialogs.displayDesignInfo(project, this.user.DESIGNATION(), this.designs.isFullHomeDesign()),
            openPlanner: (project) => this.openPlanneriFrame(project),
            downloadQuotation: (project) => this.quotation.createQuotationPDF(project),
        });
        constructor() {
            onAppEvent('iFrameClosed', () => this.reloadDesigns());
            followWrites(this.param, () => this.reloadDesigns());
        }
        ngOnInit() {
            void this.getLeadByID();
        }
        async getLeadByID() {
            if (!(await this.loader.during(this.loaded.retry())))
                return;
            await Promise.all([this.quotation.getDropdownList(), this.reloadDesigns()]);
        }
        segmentChanged(segment) {
            if (segment === this.selectedSegment())
                return;
            this.selectedSegment.set(segment);
            void this.reloadDesigns();
        }
        async startFromScratch(lead) {
            const refusal = plannerRefusal(this.situation());
            if (refusal)
                return this.toasts.showToast(refusal);
            const options = await this.loader.during(this.designingOptions(lead));
            if (options)
                await this.planner.openFromScratch(lead, options);
            else
                this.toasts.showToast('Failed to fetch order type codes list required for SQ generation.!!');
        }
        initiateNeedMappingFlow(lead) {
            return this.planner.openGuided('AutoProposalPage', lead);
        }
        /** The ranges in which the lead's dealer designs; nothing when they could not be read. */
        async designingOptions({ AGENT_CODE }) {
            const path = ApiEndpoints.getDropDown('DEALER_DESIGNING_OPTIONS', { value: AGENT_CODE });
            const reply = this.http.getMethod(path).then(confirmed);
            return reply.then(answerOf(list(text))).catch(() => undefined);
        }
        async openPlanneriFrame(project) {
            const lead = this.leadInfo();
            if (lead)
                await this.planner.openExisting(lead, project, { isFullHomeDesign: this.designs.isFullHomeDesign() });
        }
        async reloadDesigns() {
            if (this.leadInfo() && this.selectedSegment() === 'designs')
                await this.designs.list.reload();
        }
        menu() {
            const mayUnlock = this.ownerShipFlag() && this.leadInfo()?.CURRENT_STAGE !== 'ORDER_LOG';
            return [
                'copyProject',
                ...(this.isBrandDesigner() ? ['lockProject'] : []),
                ...(mayUnlock ? ['unlockProject'] : []),
                'etoQuotation',
            ];
        }
        situation() {
            return {
                viewer: this.user,
                onlyOversees: this.actions.onlyOversees(),
                isFullHomeDesign: this.designs.isFullHomeDesign(),
                isWithDesignCentre: this.leadInfo()?.CURRENT_STAGE === 'DESIGN' && !this.ownerShipFlag(),
            };
        }
        has(right) {
            const lead = this.leadInfo();
            return !!lead && right(lead, this.user);
        }
        isBrandDesigner() {
            return this.user.DESIGNATION() === 'ZOREZ_DESIGNER';
        }
    };
    return LeadDesignsPage = _classThis;
})();
export { LeadDesignsPage };
