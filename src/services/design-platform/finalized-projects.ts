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

/** A lead's finalized design: choosing it, finding it, and locking it while other teams hold the lead. */
@Injectable({ providedIn: 'root' })
export class FinalizedProjects {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);
  private readonly projects = inject(DesignProjects);
  private readonly leads = inject(Leads);
  private readonly toasts = inject(Toasts);

  /** The first step of finalizing, which records the design on the lead. */
  updateFinalizedProjectDetailsInZivav(lead: LeadInfo, project: DesignProject): Promise<unknown> {
    const details = { PROJECT_ID: project.id, PROJECT_APP_DISTRIBUTION: project.appDistribution };
    return this.leads.updateDetails(lead, 'UPDATE_FINALIZED_PROJECT_DETAILS', () => details);
  }

  /** The second step, to be taken only when the first has succeeded. */
  async finalizeProject({ id }: DesignProject, siteId: string): Promise<void> {
    const path = ApiEndpoints.finalizeProject(siteId, id);
    const write: Write<PlatformReply, void> = {
      kind: 'finalized design',
      record: id,
      another: 'replaces',
      send: (turn) => this.http.putMethodVazeva(path, undefined, turn),
      find: () => this.projects.shows(siteId, (stored) => stored.id === id && !!Number(stored.isFinalized)),
    };
    await this.platform.change(siteId, write);
  }

  /** A lead of the brand may have a full-home design, which goes before an ordinary one. */
  async getFinalizedProjectInfo(siteId: string, sourceOfLead?: string): Promise<FinalizedProjectInfo> {
    const project = sourceOfLead === BRAND && (await this.findFinalized(siteId, { isZorezLead: true }));
    return project ? { project, isFullHomeDesign: true } : this.getZivavFinalizedProjectInformation(siteId);
  }

  async findProject(lead: Pick<LeadInfo, 'SITE_ID' | 'SOURCE_OF_LEAD'>): Promise<DesignProject | null> {
    return (await this.getFinalizedProjectInfo(lead.SITE_ID, lead.SOURCE_OF_LEAD)).project;
  }

  /** Whether the main service, too, has this design as the lead's finalized one. Rejects when that can't be told. */
  async isVerified(siteId: string, projectId: string): Promise<boolean> {
    const request = { SITE_ID: siteId, PROJECT_ID: projectId, SERVICE_TYPE: 'VERIFY_FINALIZED_PROJECT' };
    try {
      return succeeded(await this.http.postMethod(ApiEndpoints.updateZivavLead, request));
    } catch (failure) {
      // A reason is an answer, whichever status it came with.
      if (failureText(failure)) return false;
      throw failure;
    }
  }

  async getZivavFinalizedProjectInformation(siteId: string): Promise<FinalizedProjectInfo> {
    return { project: await this.findFinalized(siteId), isFullHomeDesign: false };
  }

  /** Rejects when the platform refuses. */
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
      record: action,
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
   * Locks or unlocks the design of a lead that changes hands, and resolves with whether the lead may go on.
   * If not, it has said why. It rejects when the design can't be looked up.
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
   * Gives a lead on to the next team, never with an open design. It says so and ends the step when the design stays
   * open.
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
   * For a hand-over whose design has just been locked or unlocked: undoes that when the lead stays where it was `seen`.
   * Only its designer gets an open design back, and only after an answer: what got none may still reach the next team.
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
   * Gives a lead back to its designer, with its design open. If it stays where it was `seen`, so does the lock. When the
   * design can't be opened, it says so and ends the step. What comes `first` must have gone through.
   */
  async giveBack<Result>(
    seen: LeadInfo,
    handOver: () => Promise<Result>,
    failureText = 'Unexpected errror occured while unlocking design.!!',
    first?: Promise<unknown>,
  ): Promise<Result> {
    const { SITE_ID, SOURCE_OF_LEAD } = seen;
    const finding = this.getFinalizedProjectInfo(SITE_ID, SOURCE_OF_LEAD);
    // Its failure is told once the design is to be opened.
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
