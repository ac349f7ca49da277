import { Component, inject, input } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { validationGate } from '@services/admin/design/design-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import type { SiteStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { screenReplacer } from '@services/navigation/screen-hooks';

/** Asks by when the design centre is to deliver, and hands the site over to it. */
@Component({
  selector: 'page-dc-validation-submit',
  imports: [DateStepComponent],
  template: `
    <app-date-step
      heading="Delivery Date"
      question="When do you want the DC to deliver your request ?"
      label="Delivery date"
      earliest="2018-01-01"
      latest=""
      [subheading]="param2().CUSTOMER_NAME"
      (picked)="updateNow($event)"
    />
  `,
})
export class DcValidationSubmitPage {
  /** What the design centre is asked for; it may be empty. */
  readonly param1 = input.required<string>();
  readonly param2 = input.required<SiteRecord>();
  /** The kitchen-ready date. */
  readonly param3 = input.required<string>();

  private readonly sites = inject(Sites);
  private readonly submit = olderSubmitter();
  private readonly openAnew = screenReplacer();

  protected updateNow(DC_DELIVERY_DATE: string): void {
    const step = ({ SCHEDULED_DATE, FOLLOWUP_DATE, UPDATION_DATE }: SiteRecord): SiteStep => ({
      activity: 'DC_VALIDATION',
      body: 'workflow',
      agent: 'site',
      values: 'texts',
      gate: validationGate,
      sets: {
        // Unlike the other steps, this one sends these dates as they came, "null" too.
        SCHEDULED_DATE,
        FOLLOWUP_DATE,
        UPDATION_DATE,
        OWNER: 'DC',
        OWNER_GROUP: 'DC',
        KITCHEN_READY_DATE: this.param3(),
        DC_DELIVERY_DATE,
        DC_VALIDATION_REQUIREMENTS: this.param1(),
      },
    });
    void this.submit({
      send: () => this.sites.update(this.param2(), step, { loader: 'Updating Site...' }),
      success: 'You have submitted to DC',
      done: () => this.openAnew('DesigndetailviewPage', { param1: this.param2() }),
    });
  }
}
