import { computed, inject } from '@angular/core';
import { FinalizedProjects } from './finalized-projects';
import { onAppEvent } from '../events/app-events';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import type { DesignProject, FinalizedProjectInfo } from '../records/design/design-project';
import type { LeadInfo } from '../records/leads/lead';
import { Lookup } from '../requests/lookup';

/** Milliseconds. What doesn't rest on the design can be done while the platform takes its time. */
const PATIENCE = 10_000;

const projectOf = (info?: FinalizedProjectInfo) => (info?.project?.id ? info.project : null);

/** The finalized design of a lead, looked up again when the planner closes. Create it in the screen's class. */
export class FinalizedDesign {
  private readonly projects = inject(FinalizedProjects);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly site: () => Pick<LeadInfo, 'SITE_ID' | 'SOURCE_OF_LEAD'>;

  readonly lookup = new Lookup<FinalizedProjectInfo>();
  readonly projectInfo = computed(() => projectOf(this.lookup.value()));
  readonly isFullHomeDesign = computed(() => !!this.projectInfo() && !!this.lookup.value()?.isFullHomeDesign);

  constructor(site: () => Pick<LeadInfo, 'SITE_ID' | 'SOURCE_OF_LEAD'>) {
    this.site = site;
    onAppEvent('iFrameClosed', () => this.getFinalizedProject());
  }

  async getFinalizedProject(): Promise<void> {
    await this.lookup.load(
      () => this.loader.during(this.lookUp(), undefined, PATIENCE),
      () =>
        this.toasts.showToast(
          'Unexpected errror occured while fetching project details, please refresh site now.!!',
        ),
    );
  }

  /** For a step that rests on it: the finalized design as it is now. Rejects when the lookup fails. */
  async find(): Promise<DesignProject | null> {
    return projectOf(await this.lookUp());
  }

  private lookUp(): Promise<FinalizedProjectInfo> {
    const { SITE_ID, SOURCE_OF_LEAD } = this.site();
    return this.projects.getFinalizedProjectInfo(SITE_ID, SOURCE_OF_LEAD);
  }
}
