import { Component, computed, input } from '@angular/core';
import { ListedFactComponent } from '@components/ui/cards/fact.component';
import type { LeadInfo } from '@services/records/leads/lead';
import { dayText } from '@services/values/dates';
import type { BookingScreen } from './booking-screen';

/** Shows how far the technical site check is. Designer and supervisor put their own controls inside. */
@Component({
  selector: 'app-site-check',
  imports: [ListedFactComponent],
  host: { class: 'card', role: 'region', 'aria-label': 'Technical Site Check' },
  template: `
    <h2 class="required">Technical Site Check</h2>
    <ng-content select="[appStepRow]" />
    <dl class="facts">
      @if (!forSupervisor()) {
        <div appFact="Supervisor Confirmed Date" [value]="confirmedDate()"></div>
      }
      <div appFact="Actual Visit Date" [value]="visitDate()"></div>
      <div appFact="CRM ID" [value]="lead().CRM_LEAD_NUMBER || 'Not yet assigned'"></div>
      @if (forSupervisor()) {
        <div appFact="Finish Type" [value]="lead().FINISH_TYPE || '–'"></div>
      } @else if (screen().state(); as state) {
        <div appFact="HO Tech Check" [value]="state.techCheckValidation || 'Not requested'"></div>
      }
    </dl>
    <ng-content />
  `,
})
export class SiteCheckComponent {
  readonly screen = input.required<BookingScreen>();
  readonly lead = input.required<LeadInfo>();
  readonly forSupervisor = input(false);

  readonly confirmedDate = computed(() =>
    dayText(this.screen().state()?.TECH_SITE_CHECK_DATE_SUPERVISOR ?? '–'),
  );
  protected readonly visitDate = computed(() => {
    const { imageArray, ACTUAL_VISIT_DATE } = this.screen().drawings;
    return imageArray.shown() ? dayText(ACTUAL_VISIT_DATE()) || 'Not yet visited' : '–';
  });
}
