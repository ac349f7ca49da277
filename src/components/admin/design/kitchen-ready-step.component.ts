import { Component, input, output } from '@angular/core';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { lastDayOfYear } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { DateStepComponent } from '../date-step/date-step.component';

/** A screen on the way to the design centre, or past it: the note on the documents, its content, and the ready date. */
@Component({
  selector: 'app-kitchen-ready-step',
  imports: [DateStepComponent],
  template: `
    <app-date-step
      question="By when will be the site ready for installation of your Kitchen/Wardrobe ?"
      label="Kitchen ready date"
      [heading]="heading()"
      [subheading]="textOf(site().CUSTOMER_NAME)"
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

  protected readonly textOf = textOf;
  protected readonly maxDate = () => lastDayOfYear(2);
}
