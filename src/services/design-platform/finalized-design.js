import { computed, inject } from '@angular/core';
import { FinalizedProjects } from './finalized-projects';
import { onAppEvent } from '../events/app-events';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import { Lookup } from '../requests/lookup';
const projectOf = (info) => (info?.project?.id ? info.project : null);
/** The finalized design of a lead, looked up again when the planner closes. Create it in the screen's class. */
export class FinalizedDesign {
    projects = inject(FinalizedProjects);
    loader = inject(Loader);
    toasts = inject(Toasts);
    site;
    lookup = new Lookup();
    projectInfo = computed(() => projectOf(this.lookup.value()));
    isFullHomeDesign = computed(() => !!this.projectInfo() && !!this.lookup.value()?.isFullHomeDesign);
    constructor(site) {
        this.site = site;
        onAppEvent('iFrameClosed', () => this.getFinalizedProject());
    }
    async getFinalizedProject() {
        await this.lookup.load(() => this.loader.during(this.lookUp()), () => this.toasts.showToast('Unexpected errror occured while fetching project details, please refresh site now.!!'));
    }
    /** For a step that rests on it: the finalized design as it is now. Rejects when the lookup fails. */
    async find() {
        return projectOf(await this.lookUp());
    }
    lookUp() {
        const { SITE_ID, SOURCE_OF_LEAD } = this.site();
        return this.projects.getFinalizedProjectInfo(SITE_ID, SOURCE_OF_LEAD);
    }
}
