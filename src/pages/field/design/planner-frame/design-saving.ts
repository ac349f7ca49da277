import { inject } from '@angular/core';
import { plannerRefusal } from '@components/design/cards/design-refusals';
import { type DesignKey, DesignProjects } from '@services/design-platform/design-projects';
import { Planner } from '@services/design-platform/planner';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import {
  type PlannerFrameMessage,
  PROJECT_LOCKED,
  type ProjectCreateRequest,
  type SavedDesign,
} from '@services/records/design/planner-frame';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { DRAWING_PLACE } from '@services/records/leads/place';
import { isRefusal, refusal } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { Turns } from '@services/values/turns';

/** The plans that the planner has to draw with every save. */
// prettier-ignore
export const PLAN_SETTINGS = {
  version: 1, topPlans: 1, facePlans: 1, groundFurnitureTopPlans: 0, wallFurnituresTopPlans: 0, worktopPlans: 1,
  wallpanelPlans: 0, wallEdgeStripsPlans: 0, saveWithProject: 1, showFurnitureDimension: 1, showWallDimension: 1,
  showFullIslandDimension: 0, showNumbering: 1, showCutouts: 0, resol: 300, scale: 20, imageWidth: 2244,
  imageHeight: 1772,
};

/**
 * Records on the platform what the planner has saved: the project, then its BOM, then its parameters. Each
 * step resolves with whether it succeeded. If not, the user has been told.
 */
export class DesignSaving {
  private readonly projects = inject(DesignProjects);
  private readonly planner = inject(Planner);
  private readonly leads = inject(Leads);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  /** A second save waits for the first. Otherwise a new design would be created twice. */
  private readonly turns = new Turns();

  /** The lead as it was when the user was last warned that it has moved. */
  private warnedOf?: LeadInfo;

  /** The id of the design. For a new one, it is empty until the design has been recorded. */
  projectID = '';

  constructor(
    private readonly owner: () => Omit<ProjectCreateRequest, 'id' | 'name' | 'notes'>,
    private readonly seen: () => LeadInfo | undefined,
  ) {}

  saveProject(design: SavedDesign): Promise<boolean> {
    // Read before the wait: only a warning that was shown before this save was requested counts as answered.
    const { warnedOf } = this;
    return this.turns.take(() =>
      this.projectID
        ? this.told(this.loader.during(this.update(design, warnedOf), 'Updating design...'), 'update design')
        : this.told(
            this.loader.during(this.createProject(design), 'Please wait saving design ...'),
            'save design',
          ),
    );
  }

  saveBom(message: PlannerFrameMessage): Promise<boolean> {
    return this.told(this.planner.saveProjectBOM(this.design, message), 'update project BOM');
  }

  saveParameters(message: PlannerFrameMessage): Promise<boolean> {
    return this.told(this.planner.saveProjectParameter(this.design, message), 'update project parameter');
  }

  private get design(): DesignKey {
    return { id: this.projectID, customerId: this.owner().customerInfo.leadID };
  }

  private async createProject(design: SavedDesign): Promise<void> {
    const { projectID: id, ProjectName: name, ProjectDesc: notes } = design;
    this.projectID = await this.projects.createProject({ id, name, notes, ...this.owner() });
    await this.update(design);
  }

  private update({ projectID, ProjectName, ProjectDesc }: SavedDesign, warnedOf?: LeadInfo): Promise<void> {
    const design = { ...this.design, id: projectID };
    return this.projects.updateProject(design, ProjectName, ProjectDesc, () =>
      this.refuseIfBooked(design, warnedOf),
    );
  }

  /**
   * Refuses to change the design of a lead that has been booked with it meanwhile. That warns the user, and
   * the next save goes through. Any other design can be saved wherever the lead is.
   */
  private async refuseIfBooked({ id, customerId }: DesignKey, warnedOf?: LeadInfo): Promise<void> {
    const seen = this.seen();
    if (!seen) return;
    const designNow = async () =>
      (await this.projects.designsOf(customerId)).find((stored) => stored.id === id);
    const known = warnedOf ?? seen;
    let lead: LeadInfo | undefined;
    try {
      lead = await this.leads.stillWhere(known, DRAWING_PLACE);
    } catch (failure) {
      if (!isRefusal(failure)) throw failure;
      const isBack = warnedOf && (await this.leads.stillWhere(seen, DRAWING_PLACE).catch(() => undefined));
      if (!isBack) {
        const design = await designNow();
        if (!design?.isFinalized && !design?.isLocked) return;
        await this.markAsWarned(known);
        throw failure;
      }
      // The lead is back where the user saw it, so another move needs another warning.
      this.warnedOf = undefined;
    }
    // If something has happened to the lead since, its design may be locked.
    const hasChanged = !!warnedOf || lead?.LAST_UPDATE_ACTIVITY !== seen.LAST_UPDATE_ACTIVITY;
    if (hasChanged && (await designNow())?.isLocked) throw refusal(PROJECT_LOCKED);
  }

  /** Lets the next save go through, if this user could open the planner for the lead as it is now. */
  private async markAsWarned({ SITE_ID, AGENT_CODE }: LeadInfo): Promise<void> {
    const lead = await this.leads.loadLead(SITE_ID, AGENT_CODE).catch(() => undefined);
    if (lead && !plannerRefusal({ viewer: this.user, lead })) this.warnedOf = lead;
  }

  private async told(step: Promise<void>, what: string): Promise<boolean> {
    try {
      await step;
      return true;
    } catch (failure) {
      this.toasts.showFailure(failure, `Unable to ${what},Please try again later.!!`);
      return false;
    }
  }
}
