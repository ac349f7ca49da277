import { inject, Injectable } from '@angular/core';
import { AlreadyTold, Toasts } from '../feedback/toasts';
import {
  BRAND,
  type DesignProject,
  type FinalizedProjectInfo,
  projectList,
} from '../records/design/design-project';
import type { LeadInfo } from '../records/leads/lead';
import { Leads } from '../records/leads/leads';
import { payloadOf } from '../requests/answers';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { describeFailure, failureText, nonEmpty, type PlatformReply, succeeded } from '../requests/replies';
import { hasAnswered } from '../requests/send';
import { DESIGNERS, isOneOf } from '../session/designations';
import type { Write } from '../writes/writes';
import { type Precondition, type DesignKey, DesignProjects } from './design-projects';
import { PlatformCalls } from './platform-calls';
import { unlessRefused } from './platform-replies';

type LockMode = 'LOCK' | 'UNLOCK' | 'lock' | 'unlock';

const actionOf = (mode: LockMode) => mode.toLowerCase() as Lowercase<LockMode>;

/** Chooses and finds a lead's finalized design, and locks it while another team has the lead. */
@Injectable({ providedIn: 'root' })
export class FinalizedProjects {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);
  private readonly projects = inject(DesignProjects);
  private readonly leads = inject(Leads);
  private readonly toasts = inject(Toasts);

  /** The first of the two requests that finalize a design. It records the design on the lead. */
  updateFinalizedProjectDetailsInZivav(lead: LeadInfo, project: DesignProject): Promise<unknown> {
    const details = { PROJECT_ID: project.id, PROJECT_APP_DISTRIBUTION: project.appDistribution };
    return this.leads.updateDetails(lead, 'UPDATE_FINALIZED_PROJECT_DETAILS', () => details);
  }

  /** The second request, which marks the design on the platform. Send it only if the first has succeeded. */
  async finalizeProject({ id }: DesignProject, siteId: string): Promise<void> {
    const path = ApiEndpoints.finalizeProject(siteId, id);
    const write: Write<PlatformReply, void> = {
      kind: 'finalized design',
      entries: id,
      another: 'replaces',
      send: (turn) => this.http.putMethodVazeva(path, undefined, turn),
      find: () => this.projects.shows(siteId, (stored) => stored.id === id && !!Number(stored.isFinalized)),
    };
    await this.platform.change(siteId, write);
  }

  /** Finds the finalized design. For a lead of the brand, the full-home designs are searched first. */
  async getFinalizedProjectInfo(siteId: string, sourceOfLead?: string): Promise<FinalizedProjectInfo> {
    const project = sourceOfLead === BRAND && (await this.findFinalized(siteId, { isZorezLead: true }));
    return project ? { project, isFullHomeDesign: true } : this.getZivavFinalizedProjectInformation(siteId);
  }

  async findProject(lead: Pick<LeadInfo, 'SITE_ID' | 'SOURCE_OF_LEAD'>): Promise<DesignProject | null> {
    return (await this.getFinalizedProjectInfo(lead.SITE_ID, lead.SOURCE_OF_LEAD)).project;
  }

  /** Whether the main service has the same finalized design for the lead. Rejects when it gives no answer. */
  async isVerified(siteId: string, projectId: string): Promise<boolean> {
    const request = { SITE_ID: siteId, PROJECT_ID: projectId, SERVICE_TYPE: 'VERIFY_FINALIZED_PROJECT' };
    try {
      return succeeded(await this.http.postMethod(ApiEndpoints.updateZivavLead, request));
    } catch (failure) {
      // A refusal with a reason means "no", whatever its HTTP status is.
      if (failureText(failure)) return false;
      throw failure;
    }
  }

  async getZivavFinalizedProjectInformation(siteId: string): Promise<FinalizedProjectInfo> {
    return { project: await this.findFinalized(siteId), isFullHomeDesign: false };
  }

  /** Locks or unlocks a design. Rejects when the platform refuses. */
  async updateProjectLockStatus(
    mode: LockMode,
    { id, customerId }: DesignKey,
    before?: Precondition,
  ): Promise<void> {
    const action = actionOf(mode);
    const path = ApiEndpoints.lockUnlockProject(id, action);
    const isChanged = (stored: DesignProject) =>
      stored.id === id && Number(stored.isLocked) === Number(action === 'lock');
    const write: Write<PlatformReply, unknown> = {
      kind: `lock of design ${id}`,
      entries: action,
      another: 'replaces',
      before,
      send: async (turn) => {
        unlessRefused(nonEmpty(await this.http.putMethodVazeva(path, {}, turn)));
        return { status: true };
      },
      find: () => this.projects.shows(customerId, isChanged),
    };
    await this.platform.change(customerId, write);
  }

  /**
   * Locks or unlocks the finalized design before a hand-over. Gives false when the lead has to stay, after a
   * toast that says why. Rejects when the design can't be looked up.
   */
  async updateProjectEditingAccess(
    mode: LockMode,
    siteId: string,
    sourceOfLead?: string,
    finding = this.getFinalizedProjectInfo(siteId, sourceOfLead),
  ): Promise<boolean> {
    const action = actionOf(mode);
    const { project } = await this.found(finding);
    if (project?.lob === BRAND && action === 'unlock') return true;
    if (!project?.id) {
      this.toasts.showToast(
        `No finalized design found to ${action}.Please finalize a dezign and try again later.!!`,
      );
      return false;
    }
    if (Number(project.isLocked) === Number(action === 'lock')) return true;
    try {
      await this.updateProjectLockStatus(mode, project);
      return true;
    } catch (failure) {
      this.toasts.showToast(
        describeFailure(failure, `Unexpected errror occured while ${action}ing design .!!`),
      );
      return false;
    }
  }

  /**
   * Locks the design, then hands the lead over to the next team. If the design can't be locked, a toast says
   * so and the step ends, so that no team gets a design that can still change.
   */
  async lockForNextTeam<Result>(
    seen: LeadInfo,
    design: DesignProject,
    handOver: () => Promise<Result>,
  ): Promise<Result> {
    if ((await this.leads.mayHaveGone(seen)) || Number(design.isLocked)) return handOver();
    await this.updateProjectLockStatus('LOCK', design).catch((failure: unknown) => {
      this.toasts.showFailure(
        failure,
        'Unexpected errror occured while updating design lock status.Please try again later.!!',
      );
      throw new AlreadyTold();
    });
    return this.undoLockUnless('LOCK', seen, design, handOver);
  }

  /**
   * Hands a lead over, and undoes the `change` of its design's lock if the lead stays where it was `seen`. It
   * unlocks only for a designer, and only after an answer: without one, the hand-over may still arrive.
   */
  async undoLockUnless<Result>(
    change: LockMode,
    seen: LeadInfo,
    design: DesignKey,
    handOver: () => Promise<Result>,
  ): Promise<Result> {
    try {
      return await handOver();
    } catch (failure) {
      const undoing = actionOf(change) === 'lock' ? 'UNLOCK' : 'LOCK';
      const mayUndo = undoing === 'LOCK' || (isOneOf(seen.OWNER_GROUP, DESIGNERS) && hasAnswered(failure));
      if (mayUndo && (await this.stays(seen)))
        await this.updateProjectLockStatus(undoing, design).catch(() => undefined);
      throw failure;
    }
  }

  /**
   * Unlocks the design and hands the lead back to its designer, once `first` has succeeded. If the unlocking
   * fails, a toast ends the step. If the lead stays where it was `seen`, the design is locked again.
   */
  async giveBack<Result>(
    seen: LeadInfo,
    handOver: () => Promise<Result>,
    failureText = 'Unexpected errror occured while unlocking design.!!',
    first?: Promise<unknown>,
  ): Promise<Result> {
    const { SITE_ID, SOURCE_OF_LEAD } = seen;
    const finding = this.getFinalizedProjectInfo(SITE_ID, SOURCE_OF_LEAD);
    // `updateProjectEditingAccess` reports a failed lookup. Until then, it must not count as unhandled.
    finding.catch(() => undefined);
    const [hasGone] = await Promise.all([this.leads.mayHaveGone(seen), first]);
    if (hasGone) return handOver();
    const unlocking = this.updateProjectEditingAccess('UNLOCK', SITE_ID, SOURCE_OF_LEAD, finding);
    if (!(await unlocking.catch(() => false))) {
      this.toasts.showToast(failureText);
      throw new AlreadyTold('The design could not be unlocked');
    }
    try {
      return await handOver();
    } catch (failure) {
      if (await this.stays(seen))
        await this.updateProjectEditingAccess('LOCK', SITE_ID, SOURCE_OF_LEAD).catch(() => false);
      throw failure;
    }
  }

  private stays(seen: LeadInfo): Promise<boolean> {
    return this.leads.stillWhere(seen).then(
      () => true,
      () => false,
    );
  }

  private async found(finding: Promise<FinalizedProjectInfo>): Promise<FinalizedProjectInfo> {
    try {
      return await finding;
    } catch (failure) {
      this.toasts.showToast('Unable to fetch finalized design.Please try again later.!!');
      throw new AlreadyTold('The finalized design could not be looked up', { cause: failure });
    }
  }

  private async findFinalized(customerId: string, brand?: { isZorezLead: true }) {
    const path = ApiEndpoints.viewProjects(0, 10, { customerId, isFinalized: 1, ...brand });
    const reply = await this.platform.call(() => this.http.getMethodVazeva(path).then(unlessRefused));
    return payloadOf(reply, projectList).projects[0] ?? null;
  }
}
