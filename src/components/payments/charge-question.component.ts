import { Component, computed, inject, input } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { PopoverService } from '@services/openers/popover.service';
import type { LeadInfo } from '@services/records/leads/lead';
import { chargeOn, paymentParamsOf } from '@services/records/payments/payment';
import { SitePayments } from '@services/records/payments/site-payments';
import { UserService } from '@services/session/user.service';
import { submitter } from '@services/writes/submitter';
import { IconComponent } from '../ui/icon/icon.component';
import { RupeesPipe } from '../ui/values/value-pipes';
import { CHARGES } from './charges';

/** Asks once whether a stage's charge was collected, records the answer, and then offers the receipt. */
@Component({
  selector: 'app-charge-question',
  imports: [IconComponent, RupeesPipe],
  templateUrl: './charge-question.component.html',
  styleUrl: './charge-question.component.css',
  host: { class: 'card', role: 'region', '[attr.aria-label]': 'charge().heading' },
})
export class ChargeQuestionComponent {
  readonly lead = input.required<LeadInfo>();
  readonly stage = input.required<keyof typeof CHARGES>();
  readonly disabled = input(false);
  /** Called before an answer is taken. If it gives false, the tap does nothing. */
  readonly mayAnswer = input<() => Promise<boolean>>(() => Promise.resolve(true));

  private readonly payments = inject(SitePayments);
  private readonly popovers = inject(PopoverService);
  private readonly dialogs = inject(Dialogs);
  private readonly user = inject(UserService);
  private readonly submit = submitter();

  protected readonly choices = [
    { label: 'Yes', value: 'YES' },
    { label: 'No', value: 'NO' },
  ] as const;
  protected readonly charge = computed(() => CHARGES[this.stage()]);
  protected readonly held = computed(() => chargeOn(this.lead(), this.stage()));
  protected readonly answer = computed(() => this.held().answer);
  protected readonly disableChargeUpdate = computed(() => this.disabled() || !!this.answer());
  protected readonly offersReceipt = computed(
    () =>
      this.answer() === 'YES' &&
      this.lead().CANSHOWRECEIPT === 'YES' &&
      (this.charge().receiptForDno || !this.user.ISDNO()),
  );

  protected async handleChargeCollectionDiscardAlert(answer: 'YES' | 'NO'): Promise<void> {
    if (!(await this.mayAnswer()())) return;
    const params = paymentParamsOf(this.lead());
    if (answer === 'YES') return void (await this.popovers.openAmountPopover(params));

    const { declineNotice, updatedToast } = this.charge();
    const buttons = [{ text: 'CANCEL' }, { text: 'OK', result: true }];
    if (await this.dialogs.open({ message: declineNotice, buttons, cssClass: 'success-alert' }))
      await this.submit({ send: () => this.payments.updateSitePayment(params), toast: updatedToast });
  }

  protected generateReceipt(): void {
    void this.payments.generateReceipt({
      SITE_ID: this.lead().SITE_ID,
      USER_ID: this.user.USERNAME(),
      CURRENT_STAGE: this.lead().CURRENT_STAGE,
      PAYMENT_TOWARDS_TYPE: this.charge().receiptType,
    });
  }
}
