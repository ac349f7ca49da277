import { computed, inject } from '@angular/core';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { PlatformCalls } from '@services/design-platform/platform-calls';
import { unlessRefused } from '@services/design-platform/platform-replies';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import { type DesignProject, projectList } from '@services/records/design/design-project';
import type { LeadInfo } from '@services/records/leads/lead';
import { SiteHistory } from '@services/records/leads/site-history';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { payloadOf } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { Lookup } from '@services/requests/lookup';
import { type DcState, dcStateOf, isValidationCompleted } from './dc-state';

/** Each of these lookups tells its own failure. */
async function known<Value>(lookup: Lookup<Value>): Promise<Value> {
  const value = await lookup.answer();
  if (value === undefined) throw new AlreadyTold();
  return value;
}

/** What a booking depends on beside the lead itself: the design centre's word and the finalized design. */
export class DesignGates {
  private readonly http = inject(HttpHelper);
  private readonly history = inject(SiteHistory);
  private readonly finalized = inject(FinalizedProjects);
  private readonly platform = inject(PlatformCalls);
  private readonly toasts = inject(Toasts);
  private readonly totalProjectsCount = new Lookup<number>();

  readonly dcState = new Lookup<DcState>();
  readonly validationMessage = this.dcState.value;
  readonly isValidationCompleted = computed(() => isValidationCompleted(this.validationMessage()));

  readonly design = new Lookup<{ project?: DesignProject; isVerified: boolean }>();
  readonly finalizedProjInfo = computed(() => this.design.value()?.project);
  readonly isDocumentUploaded = computed(() => !!this.finalizedProjInfo());
  readonly isFinaizedProjectVerified = computed(() => !!this.design.value()?.isVerified);

  load(lead: LeadInfo): void {
    void this.dcState.load(
      async () => dcStateOf((await this.history.getSiteHistory(lead))['DESIGN'] ?? []),
      (failure) => this.toasts.showFailure(failure),
    );
    void this.design.load(
      () => this.checkActiveProjectStatus(lead),
      () =>
        this.toasts.showToast(
          'Unexpected errror occured while fetching project details, please refresh site now.!!',
        ),
    );
    if (isProjectTypeSmall(lead)) {
      void this.totalProjectsCount.load(
        () => this.getTotalProjectsCount(lead),
        (failure) => this.platform.reportFailure(failure),
      );
    }
  }

  /** A small order needs no design, but one that it has must be finalized. Rejects when that can't be found out. */
  async lacksFinalizedDesign(): Promise<boolean> {
    if (!(await known(this.totalProjectsCount))) return false;
    return !Number((await known(this.design)).project?.isFinalized);
  }

  private async checkActiveProjectStatus(lead: LeadInfo) {
    const { project } = await this.finalized.getFinalizedProjectInfo(lead.SITE_ID, lead.SOURCE_OF_LEAD);
    if (!project?.id) return { isVerified: false };
    // A small order is booked without the verification, so that must not hold it up.
    const isVerified =
      !isProjectTypeSmall(lead) && (await this.finalized.isVerified(lead.SITE_ID, project.id));
    return { project, isVerified };
  }

  private async getTotalProjectsCount({ SITE_ID }: LeadInfo): Promise<number> {
    const path = ApiEndpoints.viewProjects(0, 8, { customerId: SITE_ID });
    const reply = unlessRefused(await this.http.getMethodVazeva(path));
    const { projects, pagination } = payloadOf(reply, projectList);
    return projects.length && (pagination?.totalCount || projects.length);
  }
}
