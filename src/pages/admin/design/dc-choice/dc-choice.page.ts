import { Component, inject, input } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { detailReopener } from '@services/admin/sites/detail-of-stage';
import { closeOnceTaken } from '@services/admin/sites/open-choice';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';

/** Asks whether the design centre validates a design, or whether the design goes on without it. */
@Component({
  selector: 'page-dc-choice',
  imports: [FormPageComponent, StepRowComponent],
  template: `
    <app-form-page class="short" heading="Validation" [subheading]="param1().CUSTOMER_NAME">
      <button
        appStepRow="Validate by DC"
        note="The design centre takes the site over until it refers the design back."
        (click)="validateDc()"
      ></button>
      <button
        appStepRow="Bypass DC"
        note="The design goes on without the design centre."
        (click)="byPassDC()"
      ></button>
    </app-form-page>
  `,
})
export class DcChoicePage {
  readonly param1 = input.required<SiteRecord>();

  private readonly navigation = inject(Navigation);

  constructor() {
    const reopen = detailReopener(this.param1);
    onBack(() => reopen('DesigndetailviewPage'));
    closeOnceTaken(this.param1, 'DC_VALIDATION', 'BY_PASS_DC');
  }

  protected validateDc(): void {
    void this.navigation.push('DcValidationRequestPage', { param1: this.param1() });
  }

  protected byPassDC(): void {
    void this.navigation.push('DcBypassPage', { param1: this.param1() });
  }
}
