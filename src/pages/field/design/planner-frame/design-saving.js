import { inject } from '@angular/core';
import { DesignProjects } from '@services/design-platform/design-projects';
import { Planner } from '@services/design-platform/planner';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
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
    owner;
    projects = inject(DesignProjects);
    planner = inject(Planner);
    loader = inject(Loader);
    toasts = inject(Toasts);
    /** A second save waits for the first, or a new design would be created twice. */
    turns = new Turns();
    /** Empty until a new design has been recorded. */
    projectID = '';
    constructor(owner) {
        this.owner = owner;
    }
    saveProject(design) {
        return this.turns.take(() => this.projectID
            ? this.told(this.loader.during(this.update(design), 'Updating design...'), 'update design')
            : this.told(this.loader.during(this.createProject(design), 'Please wait saving design ...'), 'save design'));
    }
    saveBom(message) {
        return this.told(this.planner.saveProjectBOM(this.design, message), 'update project BOM');
    }
    saveParameters(message) {
        return this.told(this.planner.saveProjectParameter(this.design, message), 'update project parameter');
    }
    get design() {
        return { id: this.projectID, customerId: this.owner().customerInfo.leadID };
    }
    async createProject(design) {
        const { projectID: id, ProjectName: name, ProjectDesc: notes } = design;
        this.projectID = await this.projects.createProject({ id, name, notes, ...this.owner() });
        await this.update(design);
    }
    update({ projectID, ProjectName, ProjectDesc }) {
        return this.projects.updateProject({ ...this.design, id: projectID }, ProjectName, ProjectDesc);
    }
    async told(step, what) {
        try {
            await step;
            return true;
        }
        catch (failure) {
            this.toasts.showFailure(failure, `Unable to ${what},Please try again later.!!`);
            return false;
        }
    }
}
