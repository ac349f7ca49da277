import { Component, inject, input } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { bypassStep } from '@services/admin/book-kitchen/booking-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { closeOnceTaken } from '@services/admin/sites/open-choice';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { Navigation } from '@services/navigation/navigation';

@Component({
  selector: 'page-tech-check-choice',
  imports: [FormPageComponent, StepRowComponent],
  template: `
    <app-form-page class="short" heading="Tech Check" [subheading]="param1().CUSTOMER_NAME">
      <div class="side-by-side">
        <button
          appStepRow="Request Tech Check"
          note="Hand the site to the HO tech check team"
          (click)="requestCheck()"
        ></button>
        <button
          appStepRow="Bypass Tech Check"
          note="Go on without the check; this is recorded at once"
          (click)="byPassCheck()"
        ></button>
      </div>
    </app-form-page>
  `,
})
export class TechCheckChoicePage {
  readonly param1 = input.required<SiteRecord>();

  private readonly sites = inject(Sites);
  private readonly navigation = inject(Navigation);
  private readonly submit = olderSubmitter();

  constructor() {
    closeOnceTaken(this.param1, 'HO_TECHCHECK_REQUEST', 'BY_PASS_HO_TECH_CHECK');
  }

  protected requestCheck(): void {
    if (!this.submit.resume()) void this.navigation.push('HoTechCheckRequestPage', { param1: this.param1() });
  }

  protected byPassCheck(): void {
    // `closeOnceTaken` closes the screen once this is stored.
    void this.submit({
      send: () => this.sites.update(this.param1(), bypassStep, { failure: 'Bypass tech check failed !' }),
      success: 'You have bypassed Tech Check',
    });
  }
}
