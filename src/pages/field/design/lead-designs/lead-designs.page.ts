import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { DesignActions } from '@components/design/cards/design-actions';
import type { DesignAction } from '@components/design/cards/design-host';
import { DesignListComponent, DRAWN_IN_BROWSER } from '@components/design/cards/design-list.component';
import { designRefusals, plannerRefusal, type Situation } from '@components/design/cards/design-refusals';
import { isDesigner, mayAddDesign, seesAllDesigns } from '@components/design/cards/design-rights';
import { LeadDesigns } from '@components/design/cards/paged-designs';
import { QuotationFlow } from '@components/design/cards/quotation-flow';
import { PlannerOpener } from '@components/design/planner/planner-opener';
import { DocumentsSegmentComponent } from '@components/documents/board/documents-segment.component';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { HelpLinkComponent } from '@components/documents/help-link.component';
import { FastTrackComponent } from '@components/leads/detail-frame/lead-marks.component';
import { LoadedLead } from '@components/leads/loaded-lead';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { SwipeTabsDirective } from '@components/ui/segments/swipe-tabs.directive';
import { type Tab, TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { ProjectDialogs } from '@services/design-platform/project-dialogs';
import { onAppEvent } from '@services/events/app-events';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { followWrites } from '@services/navigation/follow-writes';
import { onScreenEnter, tapReader } from '@services/navigation/screen-hooks';
import { BRAND, type DesignProject } from '@services/records/design/design-project';
import { holdsLead, type Viewer } from '@services/records/documents/document-rights';
import type { LeadInfo } from '@services/records/leads/lead';
import { answerOrNone } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { list, text } from '@services/requests/reader';
import { confirmed } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';

type Segment = 'designs' | 'other';

/** The designs of a lead, and the documents that are filed for it. */
@Component({
  selector: 'page-lead-designs',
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

    /* Keeps title, badges and link in one row on a phone. */
    @media (width < 600px) {
      .badges {
        flex-direction: column;
        align-items: end;
      }

      .badges + app-help-link {
        max-width: 108px;
      }
    }
  `,
})
export class LeadDesignsPage implements OnInit {
  /** The lead's `SITE_ID`. */
  readonly param = input.required<string>();
  /** Where the screen was opened from: a stage, "HISTORY1" or "ZOREZ_CVT". */
  readonly param1 = input.required<string>();
  /** The lead's dealer code. */
  readonly param2 = input<string>();

  private readonly http = inject(HttpHelper);
  private readonly projectDialogs = inject(ProjectDialogs);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly forTap = tapReader();
  private readonly planner = new PlannerOpener();

  protected readonly tabs: Tab<Segment>[] = [
    { value: 'designs', label: 'Lead Designs' },
    { value: 'other', label: 'OL Document' },
  ];
  protected readonly designSegmentsList = this.tabs.map(({ value }) => value);
  protected readonly selectedSegment = signal<Segment>('designs');

  protected readonly loaded = new LoadedLead(
    this.param,
    computed(() => this.param2() ?? ''),
  );
  protected readonly leadInfo = this.loaded.lead;
  protected readonly subheading = computed(() =>
    [this.leadInfo()?.CUSTOMER_NAME, this.param()].filter(Boolean).join(' · '),
  );
  protected readonly emptyText = computed(() => {
    if (!this.has(seesAllDesigns)) return 'This lead has no finalized design.';
    return this.isBrandDesigner()
      ? 'No designs yet. Full Home designs made in the Kalto app will show here.'
      : `This lead has no designs yet.${DRAWN_IN_BROWSER}`;
  });

  protected readonly designs = new LeadDesigns(() => ({
    siteId: this.param(),
    onlyFinalized: !this.has(seesAllDesigns),
    mayBeFullHome: this.leadInfo()?.SOURCE_OF_LEAD === BRAND,
  }));

  protected readonly documents = new LeadDocuments({
    siteId: this.param,
    lead: this.leadInfo,
    commentedBy: () => this.param2() || (this.leadInfo()?.AGENT_CODE ?? ''),
    linkPlaceholders: ['Enter drivelink', 'Enter a name to display for link'],
  });

  private readonly ownerShipFlag = computed(() => this.has(holdsLead));
  protected readonly canAddProject = computed(() => {
    const hasDesigns = this.designs.list.rows().length > 0;
    return (
      !this.designs.isFullHomeDesign() && this.has((lead, viewer) => mayAddDesign(lead, viewer, hasDesigns))
    );
  });

  private readonly quotation = new QuotationFlow({
    site: this.leadInfo,
    withoutRenders: 'brandOrTesting',
    isFullHomeDesign: this.designs.isFullHomeDesign,
    unknownDesignerText: (pCode) => `No such designer '${pCode}' exist in zivav app.!!`,
  });

  protected readonly actions: DesignActions = new DesignActions({
    lead: this.leadInfo,
    isFullHomeDesign: this.designs.isFullHomeDesign,
    marks: () => (this.canAddProject() || isDesigner(this.user) ? 'finalizing' : 'none'),
    menu: () => this.menu(),
    refusals: designRefusals(() => this.situation()),
    lookup: this.loaded,
    tapped: (project) =>
      this.projectDialogs.displayDesignInfo(
        project,
        this.user.DESIGNATION(),
        this.designs.isFullHomeDesign(),
        { seen: this.leadInfo },
      ),
    openPlanner: (project) => this.openPlanneriFrame(project),
    downloadQuotation: (project) => this.quotation.createQuotationPDF(project),
  });

  constructor() {
    onAppEvent('iFrameClosed', () => this.reloadDesigns());
    followWrites(this.param, () => this.reloadDesigns());
    // Reads the lead again on return, since the planner or a questionnaire may have been open for long.
    onScreenEnter(() => this.leadInfo() && this.loaded.load());
  }

  ngOnInit(): void {
    void this.getLeadByID();
  }

  protected async getLeadByID(): Promise<void> {
    if (!(await this.loader.during(this.loaded.retry()))) return;
    this.quotation.getDropdownList();
    await this.reloadDesigns();
  }

  protected segmentChanged(segment: Segment): void {
    if (segment === this.selectedSegment()) return;
    this.selectedSegment.set(segment);
    void this.reloadDesigns();
  }

  protected async startFromScratch(lead: LeadInfo): Promise<void> {
    if (!(await this.actions.passes(this.loaded, () => plannerRefusal(this.situation())))) return;
    const options = await this.forTap(this.loader.during(this.designingOptions(lead)));
    if (options) await this.planner.openFromScratch(lead, options);
    else this.toasts.showToast('Failed to fetch order type codes list required for SQ generation.!!');
  }

  protected initiateNeedMappingFlow(lead: LeadInfo): Promise<void> {
    return this.planner.openGuided('AutoProposalPage', lead);
  }

  /** The ranges in which the lead's dealer designs; nothing when they could not be read. */
  private async designingOptions({ AGENT_CODE }: LeadInfo): Promise<string[] | undefined> {
    const path = ApiEndpoints.getDropDown('DEALER_DESIGNING_OPTIONS', { value: AGENT_CODE });
    const reply = this.http.getMethod(path).then(confirmed);
    return answerOrNone(list(text), reply).catch(() => undefined);
  }

  private async openPlanneriFrame(project: DesignProject): Promise<void> {
    const lead = this.leadInfo();
    if (lead)
      await this.planner.openExisting(lead, project, { isFullHomeDesign: this.designs.isFullHomeDesign() });
  }

  private async reloadDesigns(): Promise<void> {
    if (this.leadInfo() && this.selectedSegment() === 'designs') await this.designs.list.reload();
  }

  private menu(): DesignAction[] {
    const mayUnlock = this.ownerShipFlag() && this.leadInfo()?.CURRENT_STAGE !== 'ORDER_LOG';
    return [
      'copyProject',
      ...(this.isBrandDesigner() ? (['lockProject'] as const) : []),
      ...(mayUnlock ? (['unlockProject'] as const) : []),
      'etoQuotation',
    ];
  }

  private situation(): Situation {
    const isFullHomeDesign = this.designs.isFullHomeDesign();
    return { viewer: this.user, lead: this.leadInfo(), isFullHomeDesign };
  }

  private has(right: (lead: LeadInfo, viewer: Viewer) => boolean): boolean {
    const lead = this.leadInfo();
    return !!lead && right(lead, this.user);
  }

  private isBrandDesigner(): boolean {
    return this.user.DESIGNATION() === 'ZOREZ_DESIGNER';
  }
}
