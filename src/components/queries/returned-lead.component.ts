import { Component, inject, input } from '@angular/core';
import { leaveQuestion } from '@services/navigation/leave-question';
import { Navigation } from '@services/navigation/navigation';
import type { LeadInfo } from '@services/records/leads/lead';

/** Tells a designer that a team has returned the lead. Answering its query hands the lead back to it. */
@Component({
  selector: 'app-returned-lead',
  host: { class: 'notice heading-row' },
  template: `
    <p><ng-content /></p>
    <button type="button" class="button" (click)="answer()">Answer</button>
  `,
})
export class ReturnedLeadComponent {
  readonly lead = input.required<LeadInfo>();
  /** The lead's stage, by the name that `LeadQueriesPage` uses for it. */
  readonly from = input.required<string>();

  private readonly navigation = inject(Navigation);
  private readonly mayDiscard = leaveQuestion();

  protected async answer(): Promise<void> {
    if (await this.mayDiscard())
      await this.navigation.push('LeadQueriesPage', { from: this.from(), leadInfo: this.lead() });
  }
}
