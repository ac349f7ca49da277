import { Component, inject, input } from '@angular/core';
import { KitchenReadyStepComponent } from '@components/admin/design/kitchen-ready-step.component';
import { validationGate } from '@services/admin/design/design-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { plainStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { screenReplacer } from '@services/navigation/screen-hooks';

/** Records that a design goes on without the design centre. */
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

  private readonly sites = inject(Sites);
  private readonly submit = olderSubmitter();
  private readonly openAnew = screenReplacer();

  protected bYPassDc(KITCHEN_READY_DATE: string): void {
    const sets = { CURRENT_STAGE: 'DESIGN', KITCHEN_READY_DATE };
    const step = { ...plainStep('BY_PASS_DC', sets), gate: validationGate };
    void this.submit({
      send: () => this.sites.update(this.param1(), step, { failure: 'Bypass DC failed !' }),
      success: 'You have bypassed DC',
      done: () => this.openAnew('DesigndetailviewPage', { param1: this.param1() }),
    });
  }
}
