import { computed, inject } from '@angular/core';
import { type DcState, DcStates, isValidationCompleted } from '@components/design/dc-state';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { DesignProjects } from '@services/design-platform/design-projects';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { PlatformCalls } from '@services/design-platform/platform-calls';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import type { DesignProject } from '@services/records/design/design-project';
import type { LeadInfo } from '@services/records/leads/lead';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { Lookup } from '@services/requests/lookup';
import { refusal } from '@services/requests/replies';

/** Reads again for a step, as the screen's values may be out of date. The lookup tells a failure itself. */
async function renewed<Value>(lookup: Lookup<Value>): Promise<Value> {
  const value = await lookup.retry();
  if (value === undefined) throw new AlreadyTold();
  return value;
}

/** What a booking depends on beside the lead: the design centre's validation and the finalized design. */
export class DesignGates {
  private readonly projects = inject(DesignProjects);
  private readonly dcStates = inject(DcStates);
  private readonly finalized = inject(FinalizedProjects);
  private readonly platform = inject(PlatformCalls);
  private readonly toasts = inject(Toasts);
  private readonly totalProjectsCount = new Lookup<number>();

  readonly dcState = new ToldLookup<DcState>();
  readonly validationMessage = this.dcState.shown;
  readonly isValidationCompleted = computed(() => isValidationCompleted(this.validationMessage()));

  readonly design = new Lookup<{ project?: DesignProject; isVerified: boolean }>();
  readonly finalizedProjInfo = computed(() => this.design.shown()?.project);
  readonly isDocumentUploaded = computed(() => !!this.finalizedProjInfo());
  readonly isFinaizedProjectVerified = computed(() => !!this.design.shown()?.isVerified);

  load(lead: LeadInfo): void {
    void this.dcState.renew(() => this.dcStates.of(lead));
    void this.design.renew(
      () => this.checkActiveProjectStatus(lead),
      () =>
        this.toasts.showToast(
          'Unexpected errror occured while fetching project details, please refresh site now.!!',
        ),
    );
    if (isProjectTypeSmall(lead)) {
      void this.totalProjectsCount.load(
        async () => (await this.projects.listProjects(0, 8, { customerId: lead.SITE_ID })).total,
        (failure) => this.platform.reportFailure(failure),
      );
    }
  }

  /**
   * Refuses the booking unless the finalized design is verified, and is the one that the question has named.
   * A small order needs no design, but if it has one, that must be finalized.
   */
  async requireDesign(lead: LeadInfo, named: DesignProject | undefined): Promise<void> {
    if (isProjectTypeSmall(lead)) {
      if (!(await renewed(this.totalProjectsCount)) || (await renewed(this.design)).project?.isFinalized)
        return;
      throw refusal('Please finalize the design under Documents section to do BOOK KITCHEN.!!');
    }
    const { project, isVerified } = await renewed(this.design);
    if (project?.id !== named?.id || !isVerified)
      throw refusal('The finalized design has changed meanwhile. The kitchen was not booked.');
  }

  /** Refuses the booking if the design centre has referred the lead back since the screen was read. */
  readonly barredBy = async (lead: LeadInfo): Promise<string | undefined> => {
    const state = isProjectTypeSmall(lead) ? '' : await renewed(this.dcState);
    return isValidationCompleted(state) ? undefined : `The kitchen was not booked: ${state}.`;
  };

  private async checkActiveProjectStatus(lead: LeadInfo) {
    const { project } = await this.finalized.getFinalizedProjectInfo(lead.SITE_ID, lead.SOURCE_OF_LEAD);
    if (!project?.id) return { isVerified: false };
    // A small order is booked without the verification, so it doesn't wait for that.
    const isVerified =
      !isProjectTypeSmall(lead) && (await this.finalized.isVerified(lead.SITE_ID, project.id));
    return { project, isVerified };
  }
}
