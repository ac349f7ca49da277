import { Component, inject, input, type OnInit } from '@angular/core';
import type { FinalizedDesign } from '@services/design-platform/finalized-design';
import { QuotationSettings } from '@services/design-platform/quotations/quotation-settings';
import type { LeadInfo } from '@services/records/leads/lead';
import { DesignCardComponent } from '../../design/cards/design-card.component';
import { QuotationFlow } from '../../design/cards/quotation-flow';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { deskDesignActions, deskPlanner } from './desk-design-actions';

const NO_PROJECT = 'No projects to display.Please try again later.!!';
const NO_QUOTATION = 'You do not have the authorization to generate quotation PDF.!!';

/** The "Project" tab of a desk that sees only the finalized design. It looks that up anew when it is created. */
@Component({
  selector: 'app-finalized-design',
  imports: [DesignCardComponent, EmptyStateComponent, LoadFailedComponent],
  template: `
    @if (design().projectInfo(); as project) {
      <div class="design-grid"><app-design-card [project]="project" [actions]="actions" /></div>
    } @else if (design().lookup.state() === 'answered') {
      <app-empty-state text="${NO_PROJECT}" />
    } @else if (design().lookup.state() === 'failed') {
      <app-load-failed text="${NO_PROJECT}" (retry)="design().getFinalizedProject()" />
    }
  `,
})
export class FinalizedDesignComponent implements OnInit {
  readonly site = input.required<LeadInfo>();
  readonly design = input.required<FinalizedDesign>();
  /** Without it, "Download quotation" only refuses. */
  readonly quotes = input(true);
  readonly alertsIfLocked = input(true);

  private readonly settings = inject(QuotationSettings);
  private readonly planner = deskPlanner();
  private readonly isFullHomeDesign = () => this.design().isFullHomeDesign();
  private readonly quotation = new QuotationFlow({
    site: this.site,
    withoutRenders: 'brand',
    isFullHomeDesign: this.isFullHomeDesign,
  });

  protected readonly actions = deskDesignActions(
    {
      refusals: { downloadQuotation: () => (this.quotes() ? undefined : NO_QUOTATION) },
      lead: this.site,
      isFullHomeDesign: this.isFullHomeDesign,
      openPlanner: (project) =>
        this.planner.openExisting(this.site(), project, {
          isFullHomeDesign: this.isFullHomeDesign(),
          alertsIfLocked: this.alertsIfLocked(),
        }),
      downloadQuotation: (project) => this.quotation.createQuotationPDF(project),
    },
    'readonly',
  );

  ngOnInit(): void {
    void this.design().getFinalizedProject();
    if (this.quotes()) void this.settings.getQuotationDiscountList();
  }
}
