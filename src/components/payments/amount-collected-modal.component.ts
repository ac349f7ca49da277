import { Component, computed, inject, input } from '@angular/core';
import { targetOf } from '@services/records/payments/payment';
import { SitePayments } from '@services/records/payments/site-payments';
import { confirmed } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { OverlayRef } from '@services/views/overlays';
import { submitter } from '@services/writes/submitter';
import { ByButtonOnlyDirective } from '../ui/form/by-button-only.directive';
import { NeedsDirective } from '../ui/form/needs.directive';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import { chargeOf, CHARGES } from './charges';
import { PaymentFieldsComponent } from './payment-fields.component';
import { PaymentForm } from './payment-form';

/** Records the payment of a stage's charge, right after the user has said that it was collected. */
@Component({
  selector: 'page-amount-collected-modal',
  imports: [ByButtonOnlyDirective, IconButtonComponent, NeedsDirective, PaymentFieldsComponent],
  template: `
    <form appByButtonOnly class="sheet" novalidate (submit)="$event.preventDefault(); onSubmit()">
      <div class="heading-row">
        <h2>{{ charge()?.popoverPageTitle }}</h2>
        <button appIconButton="close" label="Close" (click)="overlay.close()"></button>
      </div>
      <app-payment-fields
        referenceLabel="UTR/Cheque No./Cash"
        [entry]="entry"
        [amountArray]="amountArray()"
      />
      @if (!user.ISDNO()) {
        <div class="sheet-buttons">
          <button type="submit" class="button primary" appNeeds [entries]="entry.chargeForm">Submit</button>
        </div>
      }
    </form>
  `,
})
export class AmountCollectedModalPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  readonly currentStage = input.required<string>();
  /** Not used here. The charges screen needs it, and both get the same parameters. */
  readonly moneyCollected = input<string>();

  private readonly payments = inject(SitePayments);
  private readonly submit = submitter();

  protected readonly overlay = inject(OverlayRef);
  protected readonly user = inject(UserService);
  protected readonly entry = new PaymentForm({ bankOptional: true, firstDate: today });
  protected readonly charge = computed(() => chargeOf(this.currentStage()));
  protected readonly amountArray = computed(() => (this.charge() ?? CHARGES.SITE_VISIT).amountArray);

  protected onSubmit(): void {
    const payment = this.entry.prepare();
    void this.submit({
      form: this.entry.chargeForm,
      send: () => this.payments.updateSitePayment(targetOf(this), payment).then(confirmed),
      toast: this.charge()?.updatedToast,
      done: () => this.overlay.close(),
    });
  }
}
