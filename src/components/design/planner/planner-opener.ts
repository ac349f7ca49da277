import { inject } from '@angular/core';
import { Planner } from '@services/design-platform/planner';
import { isPlatformNative } from '@services/device/platform';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { Navigation, type ScreenParams } from '@services/navigation/navigation';
import { tapReader } from '@services/navigation/screen-hooks';
import { PopoverService } from '@services/openers/popover.service';
import { type DesignProject, plannerCustomerInfo } from '@services/records/design/design-project';
import { NO_PLANNER, PROJECT_LOCKED } from '@services/records/design/planner-frame';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { DRAWING_PLACE } from '@services/records/leads/place';
import { isRefusal } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';

type PlannerFrameParams = ScreenParams<'PlannerFramePage'>;
type Design = Omit<PlannerFrameParams, 'plannerToken' | 'siteId' | 'agentCode' | 'custDetails' | 'seen'>;
type NewDesign = Pick<Design, 'comingFrom' | 'projectAppDistribution' | 'autoProposalData'>;

export const PLANNER_NEEDS_BROWSER = 'Please make use of web browsers to open planner.';

/**
 * Opens the 3D planner, for every screen that has a button for it. Each method tells the user itself why the
 * planner didn't open. Create it in the screen's class. The local back end has a page that stands in for the
 * planner.
 */
export class PlannerOpener {
  private readonly planner = inject(Planner);
  private readonly navigation = inject(Navigation);
  private readonly popovers = inject(PopoverService);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly leads = inject(Leads);
  private readonly user = inject(UserService);
  private readonly forTap = tapReader();

  /** `noTokenText` is the toast when the platform answers without a token for an existing design. */
  constructor(
    private readonly failureText = NO_PLANNER,
    private readonly noTokenText = failureText,
  ) {}

  /** `lead` can be a function that looks the lead up, and tells the user itself if there is none. */
  async openExisting(
    lead: LeadInfo | (() => Promise<LeadInfo | undefined>),
    project: DesignProject,
    { isFullHomeDesign = false, alertsIfLocked = true } = {},
  ): Promise<void> {
    if (this.refusesOnPhone() || !project.id) return;
    const isProjectLocked = !!project.isLocked;
    if (isProjectLocked && alertsIfLocked) void this.dialogs.failureAlert(PROJECT_LOCKED);
    const found = typeof lead === 'function' ? await this.forTap(lead()) : lead;
    if (!found) return;
    await this.open(found, {
      comingFrom: 'lead_existingProject',
      projectID: project.id,
      isProjectLocked,
      isFullHomeDesign,
      projectPcode: project.pCode,
      projectAppDistribution: project.appDistribution,
    });
  }

  /** Opens the planner for a new design. Of several designing options, the user first chooses one. */
  async openFromScratch(lead: LeadInfo, options: string[]): Promise<void> {
    if (this.refusesOnPhone()) return;
    const option =
      options.length > 1
        ? (await this.popovers.createAppDistributionPopover(options)).selectedOption
        : options[0];
    const projectAppDistribution = option === 'Zivav Kavi Modular' ? 'KaviNestil' : 'Nestil';
    await this.openNew(lead, { comingFrom: 'lead_scratch', projectAppDistribution });
  }

  /** Resolves with whether the planner has opened, or with "moved" if the lead has moved on. */
  async openNew(lead: LeadInfo, design: NewDesign): Promise<boolean | 'moved'> {
    if (this.refusesOnPhone()) return false;
    return this.open(lead, {
      isFullHomeDesign: false,
      isProjectLocked: false,
      projectPcode: this.user.USERNAME(),
      ...design,
    });
  }

  async openGuided(screen: 'AutoProposalPage' | 'NeedMappingPage', leadInfo: LeadInfo): Promise<void> {
    if (isPlatformNative)
      return this.toasts.showToast('Please make use of web browsers to open guided design journey.');
    await this.navigation.push(screen, {
      leadInfo,
      comingFrom: 'commonDocumentsPage',
      dealerCode: leadInfo.AGENT_CODE,
    });
  }

  private refusesOnPhone(): boolean {
    if (isPlatformNative) this.toasts.showToast(PLANNER_NEEDS_BROWSER);
    return isPlatformNative;
  }

  private async open(lead: LeadInfo, design: Design): Promise<boolean | 'moved'> {
    const customer = plannerCustomerInfo(lead);
    const { leadID: siteId, ...custDetails } = customer;
    const asking = this.planner
      .getiFramePlannerToken(siteId, design.projectID ?? null, customer)
      .catch((failure: unknown) => ({ failure }));
    // Checks the lead now: if it has moved on, the drawing couldn't be saved an hour later.
    const looking = this.leads.stillWhere(lead, DRAWING_PLACE).then(() => false, isRefusal);
    const [plannerToken, hasMoved] = await this.forTap(Promise.all([asking, looking]));
    if (hasMoved) {
      this.toasts.showToast('This lead has moved on. Please look at it again first.');
      return 'moved';
    }
    if (typeof plannerToken === 'object') this.toasts.showFailure(plannerToken.failure, this.failureText);
    else if (!plannerToken) this.toasts.showToast(design.projectID ? this.noTokenText : this.failureText);
    else {
      await this.navigation.push('PlannerFramePage', {
        plannerToken,
        siteId,
        agentCode: lead.AGENT_CODE,
        custDetails,
        seen: lead,
        ...design,
      });
      return true;
    }
    return false;
  }
}
