import { Component, input, output } from '@angular/core';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { lastDayOfYear } from '@services/values/dates';
import { DateStepComponent } from '../date-step/date-step.component';

/**
 * A whole screen on which a site is sent to the design centre, or bypasses it. It has a note about the
 * documents, then its content, and the field for the kitchen-ready date.
 */
@Component({
  selector: 'app-kitchen-ready-step',
  imports: [DateStepComponent],
  template: `
    <app-date-step
      question="By when will be the site ready for installation of your Kitchen/Wardrobe ?"
      label="Kitchen ready date"
      [heading]="heading()"
      [subheading]="site().CUSTOMER_NAME"
      [submitText]="submitText()"
      [missingText]="missingText()"
      [latest]="maxDate"
      (picked)="picked.emit($event)"
    >
      <section class="notice">
        <h2>Note</h2>
        <p>
          Please make sure that you have uploaded the relevant documents in the Documents segment before
          confirming this request.
        </p>
      </section>
      <ng-content />
    </app-date-step>
  `,
  styles: ':host { display: contents; }',
})
export class KitchenReadyStepComponent {
  readonly site = input.required<SiteRecord>();
  readonly heading = input.required<string>();
  readonly submitText = input.required<string>();
  readonly missingText = input.required<string>();
  readonly picked = output<string>();

  protected readonly maxDate = () => lastDayOfYear(2);
}
