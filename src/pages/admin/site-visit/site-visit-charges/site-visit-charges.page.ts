import { Component, inject, input, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { VisitSteps } from '@services/admin/site-visit/visit-steps';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser } from '@services/navigation/screen-hooks';
import { amountPattern, INVALID_AMOUNT } from '@services/values/patterns';
import { chargesTotal } from './charges-total';

@Component({
  selector: 'page-site-visit-charges',
  imports: [FieldComponent, FormField, FormPageComponent],
  template: `
    <app-form-page
      class="short"
      heading="Site Visit Charges"
      [subheading]="param1().CUSTOMER_NAME ?? ''"
      (submitted)="submitCharges()"
    >
      <section class="card">
        <h2>Enter site visit charges paid by the customer</h2>
        <div class="fields">
          <app-field label="Rs">
            <input #amount inputmode="decimal" [formField]="siteVisitAmt" (focus)="amount.select()" />
          </app-field>
        </div>
      </section>
      <button actions class="button primary">Submit</button>
    </app-form-page>
  `,
})
export class CollectSiteVisitChargesPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly steps = inject(VisitSteps);
  private readonly navigation = inject(Navigation);
  private readonly submit = olderSubmitter();
  private readonly closeScreen = screenCloser();

  protected readonly siteVisitAmt = form(signal('0'));

  constructor() {
    onBack(() => this.navigation.openAnew('SitevisitdetailPage', { param1: this.param1() }));
  }

  protected submitCharges(): void {
    const [site, charges] = [this.param1(), this.siteVisitAmt().value()];
    const MONEY_RECEIVED = chargesTotal(site.MONEY_RECEIVED, charges);
    void this.submit({
      errorTitle: 'Error',
      checks: [[amountPattern.test(charges), INVALID_AMOUNT]],
      send: () => this.steps.record(site, 'COLLECT_SITE_VISIT_CHARGES', { MONEY_RECEIVED }),
      done: this.closeScreen,
    });
  }
}
