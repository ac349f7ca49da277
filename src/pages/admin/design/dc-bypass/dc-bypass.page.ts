import { Component, input } from '@angular/core';
import { KitchenReadyStepComponent } from '@components/admin/design/kitchen-ready-step.component';
import { dcDecider } from '@services/admin/design/dc-decision';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { validationGate } from '@services/admin/design/design-steps';
import { BOOKING_DATES } from '@services/admin/sites/site-update';
import { screenReplacer } from '@services/navigation/screen-hooks';

/** Lets a design go on without the design centre. */
@Component({
  selector: 'page-dc-bypass',
  imports: [KitchenReadyStepComponent],
  template: `
    <app-kitchen-ready-step
      heading="Bypass DC"
      submitText="Bypass DC"
      missingText="Kitchen ready Date not selected !"
      [site]="param1()"
      (picked)="bYPassDc($event)"
    >
      <ul class="card">
        <li>Design from scratch</li>
        <li>RORI drawing</li>
        <li>3D rendering</li>
      </ul>
    </app-kitchen-ready-step>
  `,
  styles: `
    ul {
      margin: 0;
      list-style-position: inside;
    }
  `,
})
export class DcBypassPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly decide = dcDecider(this.param1);
  private readonly openAnew = screenReplacer();

  protected bYPassDc(KITCHEN_READY_DATE: string): void {
    const sets = { CURRENT_STAGE: 'DESIGN', KITCHEN_READY_DATE };
    void this.decide({
      step: {
        ...{ activity: 'BY_PASS_DC', agent: 'user', sets, blanks: BOOKING_DATES, values: 'texts' },
        gate: validationGate,
      },
      look: { failure: 'Bypass DC failed !' },
      success: 'You have bypassed DC',
      leave: () => this.openAnew('DesigndetailviewPage', { param1: this.param1() }),
    });
  }
}
