import { inject, Injectable } from '@angular/core';
import { Loader } from '../feedback/loader';
import { AlreadyTold, Toasts } from '../feedback/toasts';
import {
  BRAND,
  type DesignProject,
  type FinalizedProjectInfo,
  type ProjectListReply,
  readProject,
} from '../records/design/design-project';
import type { LeadInfo } from '../records/leads/lead';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { confirmed, describeFailure } from '../requests/replies';
import { PlatformCalls, PLEASE_WAIT } from './platform-calls';
import { isTokenExpired, type PlatformReply, unlessRefused } from './platform-replies';

export type LockMode = 'LOCK' | 'UNLOCK' | 'lock' | 'unlock';

const actionOf = (mode: LockMode) => mode.toLowerCase() as Lowercase<LockMode>;

/** A lead's finalized design: choosing it, finding it, and locking it while other teams hold the lead. */
@Injectable({ providedIn: 'root' })
export class FinalizedProjects {
  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);

  /** The first step of finalizing, which records the design on the lead. Like the second, it rejects if refused. */
  async updateFinalizedProjectDetailsInZivav(
    SITE_ID: string,
    PROJECT_ID: string,
    PROJECT_APP_DISTRIBUTION: string,
  ): Promise<void> {
    const SERVICE_TYPE = 'UPDATE_FINALIZED_PROJECT_DETAILS';
    const record = { SITE_ID, PROJECT_ID, PROJECT_APP_DISTRIBUTION, SERVICE_TYPE };
    confirmed(await this.http.postMethod(ApiEndpoints.updateZivavLead, record));
  }

  /** The second step, to be taken only when the first has succeeded. */
  async finalizeProject(project: DesignProject, siteId: string): Promise<void> {
    const path = ApiEndpoints.finalizeProject(siteId, project.id);
    await this.platform.change(this.http.putMethodVazeva(path), PLEASE_WAIT);
  }

  /** A lead of the brand may have a full-home design, which goes before an ordinary one. */
  async getFinalizedProjectInfo(siteId: string, sourceOfLead?: string): Promise<FinalizedProjectInfo> {
    const project = sourceOfLead === BRAND && (await this.findFinalized(siteId, { isZorezLead: true }));
    return project ? { project, isFullHomeDesign: true } : this.getZivavFinalizedProjectInformation(siteId);
  }

  async findProject(lead: Pick<LeadInfo, 'SITE_ID' | 'SOURCE_OF_LEAD'>): Promise<DesignProject | null> {
    return (await this.getFinalizedProjectInfo(lead.SITE_ID, lead.SOURCE_OF_LEAD)).project;
  }

  async getZivavFinalizedProjectInformation(siteId: string): Promise<FinalizedProjectInfo> {
    return { project: await this.findFinalized(siteId), isFullHomeDesign: false };
  }

  /** Rejects when the platform refuses. */
  async updateProjectLockStatus(mode: LockMode, projectId: string): Promise<void> {
    const path = ApiEndpoints.lockUnlockProject(projectId, actionOf(mode));
    await this.platform.change(this.http.putMethodVazeva(path, {}), { closes: 'never' }, unlessRefused);
  }

  /**
   * Locks or unlocks the design of a lead that changes hands, and resolves with whether the lead may go on.
   * If not, it has closed the caller's loader and said why. It rejects when the design can't be looked up.
   */
  async updateProjectEditingAccess(mode: LockMode, siteId: string, sourceOfLead?: string): Promise<boolean> {
    const action = actionOf(mode);
    const { project } = await this.lookUpForLock(siteId, sourceOfLead);
    if (project?.lob === BRAND && action === 'unlock') return true;
    if (!project?.id) {
      this.report(`No finalized design found to ${action}.Please finalize a dezign and try again later.!!`);
      return false;
    }
    if (Number(project.isLocked) === Number(action === 'lock')) return true;
    try {
      await this.updateProjectLockStatus(mode, project.id);
      return true;
    } catch (failure) {
      this.report(describeFailure(failure, `Unexpected errror occured while ${action}ing design .!!`));
      return false;
    }
  }

  /** For a step that gives the lead back to its designer. It says so and ends the step when the design stays locked. */
  async unlockForDesigner(
    { SITE_ID, SOURCE_OF_LEAD }: Pick<LeadInfo, 'SITE_ID' | 'SOURCE_OF_LEAD'>,
    failureText = 'Unexpected errror occured while unlocking design.!!',
  ): Promise<void> {
    if (await this.updateProjectEditingAccess('UNLOCK', SITE_ID, SOURCE_OF_LEAD).catch(() => false)) return;
    this.report(failureText);
    throw new AlreadyTold('The design could not be unlocked');
  }

  /** The one request that is repeated after a renewal, since a hand-over is under way. */
  private async lookUpForLock(siteId: string, sourceOfLead?: string): Promise<FinalizedProjectInfo> {
    const lookUp = () => this.getFinalizedProjectInfo(siteId, sourceOfLead);
    try {
      return await lookUp().catch((failure: unknown) => {
        if (isTokenExpired(failure)) return lookUp();
        throw failure;
      });
    } catch (failure) {
      this.report('Unable to fetch finalized design.Please try again later.!!');
      throw new AlreadyTold('The finalized design could not be looked up', { cause: failure });
    }
  }

  private async findFinalized(customerId: string, brand?: { isZorezLead: true }) {
    const path = ApiEndpoints.viewProjects(0, 10, { customerId, isFinalized: 1, ...brand });
    const request = this.http.getMethodVazeva<PlatformReply<ProjectListReply>>(path).then(unlessRefused);
    const project = (await this.platform.call(request))?.projects?.[0];
    return project ? readProject(project) : null;
  }

  private report(problem: string): void {
    this.loader.dismissLoader();
    this.toasts.showToast(problem);
  }
}
