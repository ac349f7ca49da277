import { computed, inject } from '@angular/core';
import { DesignProjects } from '@services/design-platform/design-projects';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { ProjectDialogs } from '@services/design-platform/project-dialogs';
import { EtoQuotation } from '@services/design-platform/quotations/eto-quotation';
import { DesignReports } from '@services/design-platform/reports/design-reports';
import { gatekeeper } from '@services/feedback/gatekeeper';
import { Loader } from '@services/feedback/loader';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import { tapReader } from '@services/navigation/screen-hooks';
import { PopoverService } from '@services/openers/popover.service';
import type { DesignProject } from '@services/records/design/design-project';
import { onlyOversees } from '@services/records/documents/document-rights';
import { Leads } from '@services/records/leads/leads';
import { describeUpdateFailure } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { EACH_TRY } from '@services/writes/half-done';
import { rowSubmitter } from '@services/writes/submitter';
import { DESIGN_TEXTS, type DesignAction, type DesignHost } from './design-host';

/**
 * Carries out what the user taps on a screen's design cards. Create it in the screen's class, which describes
 * itself as a `DesignHost`, and give it to the cards. `my-designs.page.ts` is a short example.
 */
export class DesignActions {
  private readonly projects = inject(DesignProjects);
  private readonly finalized = inject(FinalizedProjects);
  private readonly reports = inject(DesignReports);
  private readonly dialogs = inject(ProjectDialogs);
  private readonly eto = inject(EtoQuotation);
  private readonly popovers = inject(PopoverService);
  private readonly leads = inject(Leads);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly submitFor = rowSubmitter();
  private readonly forTap = tapReader();

  /** Resolves with whether something can be done, and otherwise says in a toast why not. */
  readonly passes = gatekeeper((reason) => this.toasts.showToast(reason));

  private readonly actions: Record<DesignAction, (project: DesignProject) => unknown> = {
    finalizeProject: (project) => this.finalize(project),
    project2DReport: (project) => this.openReport(project, '2DReport'),
    techCheckError: (project) => this.openReport(project, 'techCheckError'),
    copyProject: (project) => this.dialogs.copyProjectAlertController(project),
    lockProject: (project) => this.setLock(project, 'LOCK'),
    unlockProject: (project) => this.setLock(project, 'UNLOCK'),
    etoQuotation: (project) =>
      this.eto.ETOAuthenticateAlertController(project.id, this.isFullHomeDesign(), this.siteIdOf(project)),
    openPlanner: (project) => this.host.openPlanner(project),
    downloadQuotation: (project) => this.host.downloadQuotation(project),
    downloadRenders: (project) => this.showRenders(project),
    deleteProject: (project) => this.delete(project),
  };

  readonly texts: typeof DESIGN_TEXTS;
  /** Whether the user is a supervisor or D&O user. They can neither finalize nor delete designs. */
  readonly onlyOversees = computed(() => onlyOversees(this.user));

  constructor(readonly host: DesignHost) {
    this.texts = { ...DESIGN_TEXTS, ...host.texts };
  }

  async designService(action: DesignAction, project: DesignProject): Promise<void> {
    const refusal = () => this.host.refusals?.[action]?.(project);
    if (await this.passes(this.host.lookup, refusal)) await this.actions[action](project);
  }

  /**
   * Finalizing first records the design on the lead, then marks it on the design platform. If only the first
   * has worked, the mark is still at the old design, which a tap on the mark can then finalize again.
   */
  async finalizedMarkTapped(project: DesignProject): Promise<void> {
    const verifying = this.finalized.isVerified(this.siteIdOf(project), project.id);
    const isVerified = await this.forTap(this.loader.during(verifying)).catch(
      (failure: unknown) => void this.toasts.showFailure(failure),
    );
    if (isVerified) this.toasts.showToast(`${project.name} is already finalized.`);
    else if (isVerified === false) await this.designService('finalizeProject', project);
  }

  /** Each try sends both requests, as another design may have been recorded on the lead since the last. */
  private finalize(project: DesignProject): Promise<boolean> {
    return this.submitFor(project.id)({
      confirm: [
        'Are you sure you want to finalize this design?',
        { captions: { 'Design Name :': project.name } },
      ],
      loaderText: 'Updating finalized project details...',
      send: async (once) => {
        await once('record', () => this.recordOnLead(project), EACH_TRY);
        await this.finalized.finalizeProject(project, this.siteIdOf(project));
      },
      failureText: 'Unable to finalize current design,Please try again later!',
      toast: `${project.name} design finalized successfully.`,
    });
  }

  private async recordOnLead(project: DesignProject): Promise<void> {
    const lead = this.host.lead?.();
    if (!lead) throw new Error('A design is finalized for a lead that is loaded');
    try {
      await this.finalized.updateFinalizedProjectDetailsInZivav(lead, project);
    } catch (failure) {
      const refused = 'Failed to finalize current design,Please try again later!';
      const problem = describeUpdateFailure(failure, refused, 'updating finalized project details');
      this.toasts.showToast(problem);
      throw new AlreadyTold(problem);
    }
  }

  private delete(project: DesignProject): Promise<boolean> {
    const { name, customerId } = project;
    return this.submitFor(project.id)({
      confirm: [
        'Please confirm the design details before deletion:',
        { captions: { 'Design Name -': name } },
        ...(this.host.lead ? [] : [{ captions: { 'Site ID -': customerId } }]),
      ],
      send: () => this.projects.deleteProject(project, () => this.stillWhereSeen(project)),
      failureText: `Unable to delete design ${name},Please try again later!`,
      toast: `Design ${name} deleted successfully.`,
    });
  }

  private setLock(project: DesignProject, mode: 'LOCK' | 'UNLOCK'): Promise<boolean> {
    const [verb, failed] =
      mode === 'LOCK'
        ? ['Lock', 'Unexpected errror occured while locking project.!!']
        : ['Unlock', this.texts.unlockFailed];
    return this.submitFor(project.id)({
      loaderText: `Please wait ${verb}ing project...`,
      send: () => this.finalized.updateProjectLockStatus(mode, project, () => this.stillWhereSeen(project)),
      failureText: failed,
      toast: `Design ${project.name} ${verb}ed successfully.`,
    });
  }

  private async showRenders(project: DesignProject): Promise<void> {
    const reading = this.reports.download2DElevationAnd3DRenders(project.id);
    const imgArray = await this.forTap(reading.catch(() => undefined));
    if (!imgArray?.length) return this.toasts.showToast(this.texts[imgArray ? 'noMedia' : 'mediaFailed']);
    const siteId = this.siteIdOf(project);
    void this.popovers.openScrollableImageViewer({ siteId, imgArray, eventType: 'showRenders' });
  }

  private openReport(project: DesignProject, from: '2DReport' | 'techCheckError'): void {
    void this.popovers.openTechCheckPopover({
      projectId: project.id,
      siteId: this.siteIdOf(project),
      isFuLLHomeDesign: this.isFullHomeDesign(),
      from,
      designerPcode: project.pCode,
    });
  }

  private async stillWhereSeen(project: DesignProject): Promise<void> {
    const lead = this.host.lead?.() ?? this.host.leadOf?.(project);
    if (lead) await this.leads.stillWhere(lead);
  }

  private siteIdOf(project: DesignProject): string {
    return this.host.lead?.()?.SITE_ID ?? project.customerId;
  }

  private isFullHomeDesign(): boolean {
    return this.host.isFullHomeDesign?.() ?? false;
  }
}
