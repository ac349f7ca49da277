import { Component, inject, input, type OnInit } from '@angular/core';
import { DesignListComponent } from '@components/design/cards/design-list.component';
import type { LeadDesigns } from '@components/design/cards/paged-designs';
import { QuotationFlow } from '@components/design/cards/quotation-flow';
import { deskDesignActions, deskPlanner } from '@components/desks/documents/desk-design-actions';
import { QuotationSettings } from '@services/design-platform/quotations/quotation-settings';
import { onAppEvent } from '@services/events/app-events';
import { followWrites } from '@services/navigation/follow-writes';
import type { LeadInfo } from '@services/records/leads/lead';

/** The design centre's "Project" tab: all of a site's designs, and the ways to start one. */
@Component({
  selector: 'app-dc-designs',
  imports: [DesignListComponent],
  template: `
    <app-design-list
      [list]="designs().list"
      [actions]="actions"
      [canAdd]="true"
      (fromScratch)="planner.openFromScratch(site(), ['Zivav Modular', 'Zivav Kavi Modular'])"
      (guided)="planner.openGuided('NeedMappingPage', site())"
    />
  `,
})
export class DcDesignsComponent implements OnInit {
  readonly site = input.required<LeadInfo>();
  /** The screen holds the designs, so that their page number is kept while another tab is open. */
  readonly designs = input.required<LeadDesigns>();

  private readonly settings = inject(QuotationSettings);
  private readonly quotation = new QuotationFlow({
    site: this.site,
    allowsEmptyChoices: true,
    withoutRenders: 'never',
  });

  protected readonly planner = deskPlanner();
  protected readonly actions = deskDesignActions({
    lead: this.site,
    marks: () => 'finalizing',
    menu: () => ['copyProject'],
    openPlanner: (project) => this.planner.openExisting(this.site(), project, { alertsIfLocked: false }),
    downloadQuotation: (project) => this.quotation.createQuotationPDF(project),
  });

  constructor() {
    onAppEvent('iFrameClosed', () => this.getProjectsList());
    followWrites(this.site, () => this.getProjectsList());
  }

  ngOnInit(): void {
    void this.getProjectsList();
    void this.settings.getQuotationDiscountList();
  }

  private getProjectsList(): Promise<void> {
    return this.designs().list.reload();
  }
}
