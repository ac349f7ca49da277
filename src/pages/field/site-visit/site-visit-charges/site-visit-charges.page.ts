import { Component, inject, input, linkedSignal } from '@angular/core';
import { CHARGES } from '@components/payments/charges';
import { PaymentFieldsComponent } from '@components/payments/payment-fields.component';
import { PaymentForm } from '@components/payments/payment-form';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { screenCloser } from '@services/navigation/screen-hooks';
import { targetOf } from '@services/records/payments/payment';
import { SitePayments } from '@services/records/payments/site-payments';
import { UserService } from '@services/session/user.service';
import { textOf } from '@services/values/held';
import { OpenView } from '@services/views/open-view';
import { submitter } from '@services/writes/submitter';

/** Records the site-visit charge. Once that was declared as not collected, this is the only way to do so. */
@Component({
  selector: 'page-site-visit-charges',
  imports: [ChoiceComponent, FieldComponent, FormPageComponent, NeedsDirective, PaymentFieldsComponent],
  templateUrl: './site-visit-charges.page.html',
})
export class SiteVisitChargesPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  readonly currentStage = input.required<string>();
  readonly moneyCollected = input<string | null>();

  private readonly payments = inject(SitePayments);
  private readonly back = screenCloser();
  private readonly submit = submitter();

  protected readonly customer = textOf(inject(OpenView).site()?.CUSTOMER_NAME);
  protected readonly user = inject(UserService);
  protected readonly charge = CHARGES.SITE_VISIT;
  protected readonly enableForm = ['Yes', 'No'];
  protected readonly selectedField = linkedSignal<string>(() =>
    !this.moneyCollected() || this.moneyCollected() === 'YES' ? 'Yes' : 'No',
  );
  protected readonly entry = new PaymentForm({ disabled: () => this.selectedField() === 'No' });

  protected radioChange(choice: string): void {
    this.selectedField.set(choice);
    this.entry.clear();
  }

  protected onSubmit(): void {
    const payment = this.selectedField() === 'Yes' ? this.entry.prepare() : undefined;
    void this.submit({
      form: payment && this.entry.chargeForm,
      send: () => this.payments.updateSitePayment(targetOf(this), payment),
      toast: 'Site visit charges has been updated successfully',
      done: this.back,
    });
  }
}
