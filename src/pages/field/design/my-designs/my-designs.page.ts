import { NgTemplateOutlet } from '@angular/common';
import { Component, inject, type OnInit, signal } from '@angular/core';
import { DesignActions } from '@components/design/cards/design-actions';
import { DesignListComponent, DRAWN_IN_BROWSER } from '@components/design/cards/design-list.component';
import { designRefusals, plannerRefusal } from '@components/design/cards/design-refusals';
import { PagedDesigns } from '@components/design/cards/paged-designs';
import { QuotationFlow } from '@components/design/cards/quotation-flow';
import { PlannerOpener } from '@components/design/planner/planner-opener';
import { SearchBoxComponent, SHORTEST_SEARCH } from '@components/ui/form/search-box.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { DesignProjects } from '@services/design-platform/design-projects';
import { DESIGNS } from '@services/design-platform/platform-calls';
import { ProjectDialogs } from '@services/design-platform/project-dialogs';
import { isPlatformNative } from '@services/device/platform';
import { onAppEvent } from '@services/events/app-events';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { followWrites } from '@services/navigation/follow-writes';
import { tapReader } from '@services/navigation/screen-hooks';
import type { DesignProject } from '@services/records/design/design-project';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { failureText, succeeded } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { firstFailure } from '@services/writes/submitter';

const DESIGNS_PER_PAGE = 8;
const NO_PLANNER = 'Unable to open Planner ,Please try again later';

/** The user's own designs, for all leads. An action that needs the lead reads it first. */
@Component({
  selector: 'page-my-designs',
  imports: [
    DesignListComponent,
    NgTemplateOutlet,
    PageHeaderComponent,
    RefreshableComponent,
    SearchBoxComponent,
  ],
  templateUrl: './my-designs.page.html',
  styleUrl: './my-designs.page.css',
})
export class MyDesignsPage implements OnInit {
  private readonly http = inject(HttpHelper);
  private readonly projects = inject(DesignProjects);
  private readonly projectDialogs = inject(ProjectDialogs);
  private readonly leads = inject(Leads);
  private readonly forTap = tapReader();
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly quotation = new QuotationFlow({ withoutRenders: 'brandOrTesting' });
  private readonly planner = new PlannerOpener(NO_PLANNER);
  private isDovrStoreUser = false;
  /** The leads that have been read, by their site id. */
  private readonly foundLeads = new Map<string, LeadInfo>();

  /** The names of the customers, by site id. */
  private readonly customers = signal<Record<string, string>>({});

  protected readonly noDesigns = `You have no designs yet.${DRAWN_IN_BROWSER}`;
  protected readonly isPlatformNative = isPlatformNative;
  protected readonly placeholder = `Enter design name or customer details${isPlatformNative ? '......' : '...'}`;
  protected readonly searchText = signal('');
  protected readonly searchFlag = signal(false);
  /** The text of the last search. Later pages use it too, even if something else has been typed since. */
  private searched?: string;

  protected readonly designs = new PagedDesigns({
    pageSize: DESIGNS_PER_PAGE,
    fetchPage: (page) => this.getDesignerProjectsList(page),
    whenRenewed: 'Please refresh site again.!!',
    triesAgain: () => {
      const text = this.searchText();
      if (this.searched && text.length >= SHORTEST_SEARCH) this.searched = text.trim();
    },
  });

  protected readonly actions: DesignActions = new DesignActions({
    marks: () => 'shown',
    leadOf: ({ customerId }) => this.foundLeads.get(customerId),
    menu: () => ['copyProject', 'unlockProject', 'etoQuotation'],
    showsAnyLink: true,
    ownerOf: ({ customerId }) => this.customers()[customerId] || `Site ${customerId}`,
    texts: {
      copyProject: 'Copy project to another lead',
      unlockFailed: 'Unexpected errror occured while unlocking design.Please try again later.!!',
    },
    refusals: {
      deleteProject: (project) => this.deleteRefusal(project),
      unlockProject: (project) => this.unlockRefusal(project),
    },
    tapped: (project) => this.displayDesignInfo(project),
    openPlanner: (project) => this.planner.openExisting(() => this.leadForPlanner(project), project),
    downloadQuotation: (project) => this.quotation.createQuotationPDF(project),
  });

  constructor() {
    onAppEvent('iFrameClosed', () => this.designs.reload());
    followWrites(DESIGNS, () => this.designs.reload());
  }

  ngOnInit(): void {
    void this.loader.during(this.checkIfDovrStoreUser().then(() => this.designs.restart()));
  }

  protected canSearch(): boolean {
    return this.searchText().length >= SHORTEST_SEARCH;
  }

  protected searchProject(): void {
    this.searchFlag.set(true);
    if (!this.canSearch()) return void this.toasts.showToast('Please enter atleast 3 charcters.!!');
    this.searched = this.searchText().trim();
    void this.designs.restart();
  }

  protected clearAll(): void {
    this.searchText.set('');
    this.searchFlag.set(false);
    this.searched = undefined;
    void this.designs.restart();
  }

  /** Reads whether the user belongs to a Dovr store. Without an answer, they count as an ordinary user. */
  private async checkIfDovrStoreUser(): Promise<void> {
    const question = { USER_ID: this.user.USERNAME(), SERVICE_TYPE: 'CHECK_IF_DOVR_STORE_USER' };
    try {
      const reply = await this.http.postMethod(ApiEndpoints.updateZivavLead, question);
      this.isDovrStoreUser = succeeded(reply) && reply?.RESPONSE_MESSAGE === 'TRUE';
    } catch (failure) {
      this.toasts.showToast(failureText(failure));
    }
  }

  private async getDesignerProjectsList(page: number) {
    const designs = await this.projects.listProjects(page - 1, DESIGNS_PER_PAGE, {
      searchInput: this.searched,
      isDovrstoreUser: this.isDovrStoreUser,
    });
    this.quotation.getDropdownList();
    for (const design of designs.rows) void this.nameCustomer(design);
    return designs;
  }

  /** Reads the customer's name from the lead, since the design platform doesn't know it. */
  private async nameCustomer({ customerId, dealerCode }: DesignProject): Promise<void> {
    if (customerId in this.customers()) return;
    this.customers.update((customers) => ({ ...customers, [customerId]: '' }));
    const lead = await this.leads.loadLead(customerId, dealerCode).catch(() => undefined);
    this.customers.update((customers) => ({ ...customers, [customerId]: lead?.CUSTOMER_NAME ?? '' }));
  }

  /** Gives the lead of a design: nothing if there is no such lead, and null if the request has failed. */
  private async getZivavLeadInfo(project: DesignProject): Promise<LeadInfo | undefined | null> {
    const { customerId, dealerCode } = project;
    const lead = await this.loader.during(this.leads.loadLead(customerId, dealerCode)).catch(() => null);
    if (lead) this.foundLeads.set(customerId, lead);
    return lead;
  }

  private async leadForPlanner(project: DesignProject): Promise<LeadInfo | undefined> {
    const lead = await this.getZivavLeadInfo(project);
    const refusal = lead ? plannerRefusal({ viewer: this.user, lead }) : NO_PLANNER;
    if (refusal) this.toasts.showToast(refusal);
    return refusal ? undefined : (lead ?? undefined);
  }

  private async deleteRefusal(project: DesignProject): Promise<string | undefined> {
    const { name, isFinalized, isLocked } = project;
    const refusal = firstFailure([
      [!this.actions.onlyOversees(), 'You do not have the authorization to delete the design.!!'],
      [!isFinalized && !isLocked, "Finalized design can't be deleted.!"],
    ]);
    if (refusal) return refusal;
    const lead = await this.getZivavLeadInfo(project);
    if (lead === null) return `Unable to delete design ${name},Please try again later!`;
    return lead && designRefusals(() => ({ viewer: this.user, lead }))?.deleteProject?.(project);
  }

  private async unlockRefusal(project: DesignProject): Promise<string | undefined> {
    if (project.isLocked === false) return 'Project is already unlocked for editing.';
    const lead = await this.getZivavLeadInfo(project);
    // prettier-ignore
    return firstFailure([
      [lead !== null, 'Failed to fetch zivav site details,Please try unlocking design again later.!!'],
      [lead !== undefined, 'No Such Zivav Site ID Found, Hence unable to unlock design.!!'],
      [lead?.CURRENT_STAGE !== 'ORDER_LOG', 'Design cannot be unlocked for editing once the order is logged by OL team.!!'],
      [lead?.OWNER_GROUP === 'DESIGNER', "You don't have ownership of site to unlock design.Please ask DNO/TC/OL(as per site current stage) to revert site to you.!!"],
    ]);
  }

  private async displayDesignInfo(project: DesignProject): Promise<void> {
    const lead = await this.forTap(this.getZivavLeadInfo(project));
    if (lead === undefined)
      this.toasts.showToast('No such zivav site id exists for given dealer/agent,Please verify again.!!');
    const designation = this.user.DESIGNATION();
    await this.projectDialogs.displayDesignInfo(project, designation, false, {
      siteId: project.customerId,
      sqName: lead?.SQ_NAME,
      seen: () => lead ?? undefined,
    });
  }
}
