import { Component, inject, input } from '@angular/core';
import { CHARGES } from '@components/payments/charges';
import { PaymentFieldsComponent } from '@components/payments/payment-fields.component';
import { PaymentForm } from '@components/payments/payment-form';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { screenCloser } from '@services/navigation/screen-hooks';
import { targetOf } from '@services/records/payments/payment';
import { SitePayments } from '@services/records/payments/site-payments';
import { UserService } from '@services/session/user.service';
import { textOf } from '@services/values/held';
import { OpenView } from '@services/views/open-view';
import { submitter } from '@services/writes/submitter';

/** Records an advance that is paid after it was declared as not collected. */
@Component({
  selector: 'page-advance-amount',
  imports: [FormPageComponent, NeedsDirective, PaymentFieldsComponent],
  template: `
    <app-form-page
      class="short"
      heading="Advance Amount Collected From Customer"
      [subheading]="customer"
      (submitted)="onSubmit()"
    >
      <section class="card">
        <app-payment-fields [entry]="entry" [amountArray]="user.ISDNO() ? [] : amountArray" />
      </section>
      @if (!user.ISDNO()) {
        <button actions type="submit" class="button primary" appNeeds [entries]="entry.chargeForm">
          Submit
        </button>
      }
    </app-form-page>
  `,
})
export class AdvanceAmountPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  readonly currentStage = input.required<string>();
  /** Not used here. The site visit's charges screen needs it, and is opened with the same parameters. */
  readonly moneyCollected = input<string | null>();

  private readonly payments = inject(SitePayments);
  private readonly back = screenCloser();
  private readonly submit = submitter();

  protected readonly customer = textOf(inject(OpenView).site()?.CUSTOMER_NAME);
  protected readonly user = inject(UserService);
  protected readonly amountArray = CHARGES.DESIGN.amountArray;
  protected readonly entry = new PaymentForm();

  protected onSubmit(): void {
    const payment = this.entry.prepare();
    void this.submit({
      form: this.entry.chargeForm,
      send: () => this.payments.updateSitePayment(targetOf(this), payment),
      toast: 'Advance amount has been updated successfully',
      done: this.back,
    });
  }
}
