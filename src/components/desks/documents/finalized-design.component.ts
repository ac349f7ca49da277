import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { QuotationSettings } from '@services/design-platform/quotations/quotation-settings';
import { onAppEvent } from '@services/events/app-events';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import type { FinalizedProjectInfo } from '@services/records/design/design-project';
import type { LeadInfo } from '@services/records/leads/lead';
import { Lookup } from '@services/requests/lookup';
import { DesignCardComponent } from '../../design/cards/design-card.component';
import { QuotationFlow } from '../../design/cards/quotation-flow';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { deskDesignActions, deskPlanner } from './desk-design-actions';

const NO_PROJECT = 'No projects to display.Please try again later.!!';
const NO_QUOTATION = 'You do not have the authorization to generate quotation PDF.!!';

/**
 * After this time, in milliseconds, the loader makes way while the design is still being read. What doesn't
 * need the design can be done then.
 */
const PATIENCE = 10_000;

/**
 * The "Project" tab of a desk that sees only the finalized design. It reads the design when it is created,
 * and again when the planner closes.
 */
@Component({
  selector: 'app-finalized-design',
  imports: [DesignCardComponent, EmptyStateComponent, LoadFailedComponent],
  template: `
    @if (projectInfo(); as project) {
      <div class="design-grid"><app-design-card [project]="project" [actions]="actions" /></div>
    } @else if (lookup.state() === 'answered') {
      <app-empty-state text="${NO_PROJECT}" />
    } @else if (lookup.state() === 'failed') {
      <app-load-failed text="${NO_PROJECT}" (retry)="getFinalizedProject()" />
    }
  `,
})
export class FinalizedDesignComponent implements OnInit {
  readonly site = input.required<LeadInfo>();
  /** Whether the desk can make quotations. If not, "Download quotation" only shows a refusal. */
  readonly quotes = input(true);
  readonly alertsIfLocked = input(true);

  private readonly projects = inject(FinalizedProjects);
  private readonly settings = inject(QuotationSettings);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly planner = deskPlanner();
  private readonly isFullHomeDesign = () => !!this.lookup.value()?.isFullHomeDesign;
  private readonly quotation = new QuotationFlow({
    site: this.site,
    withoutRenders: 'brand',
    isFullHomeDesign: this.isFullHomeDesign,
  });

  protected readonly lookup = new Lookup<FinalizedProjectInfo>();
  protected readonly projectInfo = computed(() => {
    const project = this.lookup.value()?.project;
    return project?.id ? project : null;
  });
  protected readonly actions = deskDesignActions({
    refusals: { downloadQuotation: () => (this.quotes() ? undefined : NO_QUOTATION) },
    lead: this.site,
    isFullHomeDesign: this.isFullHomeDesign,
    openPlanner: (project) =>
      this.planner.openExisting(this.site(), project, {
        isFullHomeDesign: this.isFullHomeDesign(),
        alertsIfLocked: this.alertsIfLocked(),
      }),
    downloadQuotation: (project) => this.quotation.createQuotationPDF(project),
  });

  constructor() {
    onAppEvent('iFrameClosed', () => this.getFinalizedProject());
  }

  ngOnInit(): void {
    void this.getFinalizedProject();
    if (this.quotes()) void this.settings.getQuotationDiscountList();
  }

  protected async getFinalizedProject(): Promise<void> {
    const { SITE_ID, SOURCE_OF_LEAD } = this.site();
    const read = () => this.projects.getFinalizedProjectInfo(SITE_ID, SOURCE_OF_LEAD);
    await this.lookup.load(
      () => this.loader.during(read(), undefined, PATIENCE),
      () =>
        this.toasts.showToast(
          'Unexpected errror occured while fetching project details, please refresh site now.!!',
        ),
    );
  }
}
