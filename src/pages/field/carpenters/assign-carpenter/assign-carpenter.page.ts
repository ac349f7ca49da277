import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { SlotPlan } from '@components/carpenters/slot-plan';
import { SlotPlannerComponent } from '@components/carpenters/slot-planner.component';
import { VISIT_REASONS } from '@components/carpenters/slot-rules';
import { HelpLinkComponent } from '@components/documents/help-link.component';
import { LoadedLead } from '@components/leads/loaded-lead';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Dialogs } from '@services/feedback/dialogs';
import type { CarpenterId } from '@services/records/carpenters/carpenter';
import { today } from '@services/values/dates';
import { cutName } from '@services/values/texts';

/** Plans a carpenter's visit to a site. Nothing waits for the lead, since only the title needs it. */
@Component({
  selector: 'page-assign-carpenter',
  imports: [HelpLinkComponent, IonContent, PageHeaderComponent, SlotPlannerComponent],
  template: `
    <app-page-header [heading]="leadName()" [subheading]="leadId()">
      <app-help-link document="CARPENTER_ASSIGNMENT_PROCESS">Carpenter Assignment Process PDF</app-help-link>
    </app-page-header>
    <ion-content>
      <div class="page">
        <h2>Assign a Carpenter</h2>
        <app-slot-planner [plan]="plan" [emptyText]="emptyText()" />
      </div>
    </ion-content>
    <footer class="bar footer">
      <button type="button" class="button primary" (click)="plan.carpenterSubmit()">Submit</button>
    </footer>
  `,
})
export class AssignCarpenterPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  /** Where the screen was opened from: "dashboard", "service" or nothing. */
  readonly from = input<string>();
  readonly carpenderAssignedId = input<CarpenterId>();

  private readonly dialogs = inject(Dialogs);
  private readonly leadInfo = new LoadedLead(this.leadId, this.dealerCode);

  protected readonly plan = new SlotPlan({
    siteId: this.leadId,
    listedFirst: this.carpenderAssignedId,
    firstDay: today,
    reasons: () => (this.from() === 'service' ? ['Service'] : VISIT_REASONS),
    question: 'Do you want to plan this visit for carpenter?',
    tellSuccess: () => this.dialogs.successAlert('Visit has been planned successfully.'),
  });

  protected readonly leadName = computed(() => cutName(this.leadInfo.lead()?.CUSTOMER_NAME ?? ''));

  protected readonly emptyText = computed(() =>
    this.from() === 'dashboard'
      ? 'No carpenter found. Search for one, or register one under "My Carpenter".'
      : 'No carpenter found for this site. Search by name or phone number.',
  );

  ngOnInit(): void {
    void this.leadInfo.load();
    void this.plan.getCarpenters();
  }
}
