import { Component, computed, input } from '@angular/core';
import type { LeadInfo } from '@services/records/leads/lead';
import { dayText } from '@services/values/dates';
import type { BookingScreen } from './booking-screen';

/** Where the technical site check stands, for the designer and the supervisor. Their own controls are its content. */
@Component({
  selector: 'app-site-check',
  host: { class: 'card', role: 'region', 'aria-label': 'Technical Site Check' },
  template: `
    <div class="heading-row">
      <h2 class="required">Technical Site Check</h2>
    </div>
    <ng-content select="[appStepRow]" />
    <dl class="facts">
      @if (!forSupervisor()) {
        <div>
          <dt>Supervisor Confirmed Date</dt>
          <dd>{{ confirmedDate() }}</dd>
        </div>
      }
      <div>
        <dt>Actual Visit Date</dt>
        <dd>{{ visitDate() }}</dd>
      </div>
      <div>
        <dt>CRM ID</dt>
        <dd>{{ lead().CRM_LEAD_NUMBER || 'Not yet assigned' }}</dd>
      </div>
      @if (forSupervisor()) {
        <div>
          <dt>Finish Type</dt>
          <dd>{{ lead().FINISH_TYPE || '–' }}</dd>
        </div>
      } @else if (screen().state(); as state) {
        <div>
          <dt>HO Tech Check</dt>
          <dd>{{ state.techCheckValidation || 'Not requested' }}</dd>
        </div>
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
    return imageArray.value() ? dayText(ACTUAL_VISIT_DATE()) || 'Not yet visited' : '–';
  });
}
