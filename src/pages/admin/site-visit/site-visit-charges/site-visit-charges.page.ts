import { Component, inject, input, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { AmountDirective } from '@components/ui/form/amount.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { amount } from '@components/ui/form/rules';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { areChargesRecorded, VISIT_LOOK } from '@services/admin/site-visit/visit-steps';
import { detailReopener } from '@services/admin/sites/detail-of-stage';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { plainStep, type SiteStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { zeroQuestion } from '@services/admin/zero-question';
import { Dialogs } from '@services/feedback/dialogs';
import { onBack } from '@services/navigation/back-button';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { RECORDED_MEANWHILE } from '@services/requests/replies';
import {
  amountOf,
  amountText,
  INVALID_AMOUNT,
  keptAmount,
  readAmount,
  toPaise,
} from '@services/values/amounts';

const replaces = (received: string) =>
  `The money received so far is recorded as "${received}", to which nothing can be added. Do you want to record the new amount in its place ?`;

@Component({
  selector: 'page-site-visit-charges',
  imports: [AmountDirective, FieldComponent, FormField, FormPageComponent],
  template: `
    <app-form-page
      class="short"
      heading="Site Visit Charges"
      [subheading]="param1().CUSTOMER_NAME"
      (submitted)="submitCharges()"
    >
      <section class="card">
        <h2>Enter site visit charges paid by the customer</h2>
        <div class="fields">
          <app-field class="in-unit" label="Rs">
            <input #text appAmount [formField]="siteVisitAmt" (focus)="text.select()" />
          </app-field>
        </div>
      </section>
      <button actions class="button primary">Submit</button>
    </app-form-page>
  `,
})
export class CollectSiteVisitChargesPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly sites = inject(Sites);
  private readonly confirmZero = zeroQuestion();
  private readonly dialogs = inject(Dialogs);
  private readonly submit = olderSubmitter();
  private readonly closeScreen = screenCloser();

  protected readonly siteVisitAmt = form(signal('0'), amount);

  constructor() {
    const reopen = detailReopener(this.param1);
    const mayLeave = askBeforeLeaving(() => this.siteVisitAmt().dirty());
    onBack(async () => (await mayLeave()) && reopen('SitevisitdetailPage'));
  }

  protected submitCharges(): void {
    const [site, charges] = [this.param1(), this.siteVisitAmt().value()];
    const received = keptAmount(site.MONEY_RECEIVED);
    const charge = amountOf(charges) ?? 0;
    const MONEY_RECEIVED = typeof received === 'number' ? toPaise(received + charge) : charge;
    const isAsSeen = (now: SiteRecord) => amountText(now.MONEY_RECEIVED) === amountText(site.MONEY_RECEIVED);
    const step: SiteStep = {
      ...plainStep('COLLECT_SITE_VISIT_CHARGES', { MONEY_RECEIVED }),
      gate: [
        'SITE_VISIT',
        (steps, now) => [[isAsSeen(now) && !areChargesRecorded(now, steps), RECORDED_MEANWHILE]],
      ],
    };
    void this.submit({
      errorTitle: 'Error',
      checks: [[readAmount(charges) !== undefined, INVALID_AMOUNT]],
      confirm: async () =>
        (typeof received === 'number' || (await this.dialogs.confirm(replaces(received)))) &&
        this.confirmZero(charge),
      send: () => this.sites.update(site, step, VISIT_LOOK),
      done: this.closeScreen,
    });
  }
}
