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

/** What the planner is asked to draw with every save. */
// prettier-ignore
export const PLAN_SETTINGS = {
  version: 1, topPlans: 1, facePlans: 1, groundFurnitureTopPlans: 0, wallFurnituresTopPlans: 0, worktopPlans: 1,
  wallpanelPlans: 0, wallEdgeStripsPlans: 0, saveWithProject: 1, showFurnitureDimension: 1, showWallDimension: 1,
  showFullIslandDimension: 0, showNumbering: 1, showCutouts: 0, resol: 300, scale: 20, imageWidth: 2244,
  imageHeight: 1772,
};

/**
 * Records on the platform what the planner has saved: the project, then its BOM, then its parameters. Each step
 * resolves with whether it went through, and has said so if not.
 */
export class DesignSaving {
  private readonly projects = inject(DesignProjects);
  private readonly planner = inject(Planner);
  private readonly leads = inject(Leads);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  /** A second save waits for the first, or a new design would be created twice. */
  private readonly turns = new Turns();

  /** The lead where it had gone when a save was refused for that. */
  private moved?: LeadInfo;

  /** Empty until a new design has been recorded. */
  projectID = '';

  constructor(
    private readonly owner: () => Omit<ProjectCreateRequest, 'id' | 'name' | 'notes'>,
    private readonly seen: () => LeadInfo | undefined,
  ) {}

  saveProject(design: SavedDesign): Promise<boolean> {
    // A save that was asked for before the warning came doesn't answer it.
    const { moved } = this;
    return this.turns.take(() =>
      this.projectID
        ? this.told(this.loader.during(this.update(design, moved), 'Updating design...'), 'update design')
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

  private update({ projectID, ProjectName, ProjectDesc }: SavedDesign, moved?: LeadInfo): Promise<void> {
    const design = { ...this.design, id: projectID };
    return this.projects.updateProject(design, ProjectName, ProjectDesc, () =>
      this.refuseIfBooked(design, moved),
    );
  }

  /**
   * What a lead has been booked with isn't changed unawares: the first refusal is the warning, and the next save counts.
   * Any other design is as good wherever the lead has gone.
   */
  private async refuseIfBooked({ id, customerId }: DesignKey, moved?: LeadInfo): Promise<void> {
    const seen = this.seen();
    if (!seen) return;
    const lead = moved ?? seen;
    const designNow = async () =>
      (await this.projects.designsOf(customerId)).find((stored) => stored.id === id);
    let hasChanged = !!moved;
    try {
      const { LAST_UPDATE_ACTIVITY } = await this.leads.stillWhere(lead, DRAWING_PLACE);
      hasChanged ||= LAST_UPDATE_ACTIVITY !== seen.LAST_UPDATE_ACTIVITY;
    } catch (failure) {
      if (!isRefusal(failure)) throw failure;
      if (!moved || !(await this.leads.stillWhere(seen, DRAWING_PLACE).catch(() => undefined))) {
        const design = await designNow();
        if (!design?.isFinalized && !design?.isLocked) return;
        const now = await this.leads.loadLead(lead.SITE_ID, lead.AGENT_CODE).catch(() => undefined);
        if (now && !plannerRefusal({ viewer: this.user, lead: now })) this.moved = now;
        throw failure;
      }
      // It is back where the person saw it. Another move needs another warning.
      this.moved = undefined;
    }
    // What has happened to the lead since can have locked its design.
    if (hasChanged && (await designNow())?.isLocked) throw refusal(PROJECT_LOCKED);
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
