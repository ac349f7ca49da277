import { Component, computed, inject, input, signal } from '@angular/core';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { ValueListComponent } from '@components/ui/cards/value-list.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { ThirtyPercent } from '@services/admin/dispatch/thirty-percent';
import {
  entryRecord,
  hasInstruction,
  hasPayment,
  plannedDispatchDate,
  type ThirtyPercentRecord,
} from '@services/admin/dispatch/thirty-percent-record';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { dealerOf } from '@services/admin/sites/dealers';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Dialogs } from '@services/feedback/dialogs';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { hasSameContent } from '@services/values/merge';
import {
  instructionChecks,
  instructionMembers,
  NO_INSTRUCTION,
  NO_PAYMENT,
  thirtyPercentChecks,
  thirtyPercentMembers,
} from './entries';
import { InstructionEntryComponent } from './instruction-entry.component';
import { PaymentEntryComponent } from './payment-entry.component';
import { instructionValues, paymentValues } from './stored-values';

/** Who makes each of the two entries. The other of these two designations can only look at it. */
const AUTHORS = { '30%payment': 'DESIGNER', DIdata: 'SUPERVISOR' };

/** Takes the 30% payment or the dispatch instruction, each once. For the dispatch detail it shows both. */
@Component({
  selector: 'page-dispatchinstruction',
  imports: [
    FormPageComponent,
    InstructionEntryComponent,
    NeedsDirective,
    PaymentEntryComponent,
    StepRowComponent,
    ValueListComponent,
  ],
  templateUrl: './dispatch-instruction.page.html',
})
export class DispatchinstructionPage {
  readonly param1 = input.required<SiteRecord>();
  readonly fromPage = input.required<'ManufacturedetailPage' | 'DispatchdetailviewPage'>();
  readonly typePage = input<keyof typeof AUTHORS>();

  private readonly thirtyPercent = inject(ThirtyPercent);
  private readonly notifications = inject(NotificationSender);
  private readonly user = inject(AdminUser);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly submit = olderSubmitter();
  private readonly closeScreen = screenCloser();
  private readonly detail = new SiteDetail({ name: 'DispatchinstructionPage', site: this.param1 });

  /** No entry is possible until this has answered: without the record's id, it would make a second record. */
  protected readonly record = new Lookup<ThirtyPercentRecord>();
  protected readonly payment = signal(NO_PAYMENT);
  protected readonly instruction = signal(NO_INSTRUCTION);
  protected readonly hasPayment = hasPayment;
  protected readonly hasInstruction = hasInstruction;
  protected readonly paymentValues = paymentValues;
  protected readonly instructionValues = instructionValues;

  protected readonly isPayment = computed(() => this.typePage() === '30%payment');
  protected readonly takesPart = computed(() => Object.values(AUTHORS).includes(this.user.DESIGNATION()));
  protected readonly isAuthor = computed(() => {
    const entry = this.typePage();
    return !!entry && AUTHORS[entry] === this.user.DESIGNATION();
  });
  private readonly exist = computed(() =>
    (this.isPayment() ? hasPayment : hasInstruction)(this.record.shown()),
  );
  protected readonly mayEnter = computed(() => this.isAuthor() && !this.exist());
  protected readonly plannedDispatchDate = computed(() => plannedDispatchDate(this.record.shown()));
  protected readonly summary = computed(() => {
    const site = this.param1();
    return Object.entries({
      'CRM ID:': textOf(site.CRM_LEAD_NUMBER),
      'Client Name:': textOf(site.CUSTOMER_NAME),
      'Dealer Name:': dealerOf(site, this.user.stored())?.DEALER_NAME,
      'SO Number:': textOf(site.SO_NUMBER),
    });
  });

  constructor() {
    askBeforeLeaving(
      () =>
        !hasSameContent([this.payment(), this.instruction()], [NO_PAYMENT, NO_INSTRUCTION]) &&
        this.mayEnter(),
    );
    onScreenEnter(() => this.getPaymentDetails());
    followWrites(this.param1, () => this.getPaymentDetails());
  }

  protected GoToDisptchDatePage(): void {
    if (this.plannedDispatchDate()) void this.dialogs.notice('Dispatch date already updated !');
    else
      void this.navigation.push('DispatchDatePage', {
        param1: this.detail.site(),
        param2: this.record.shown(),
      });
  }

  protected submitForm(): void {
    const [payment, instruction] = [this.payment(), this.instruction()];
    const [name, checks, entry] = this.isPayment()
      ? ['30% Payment', thirtyPercentChecks(payment), thirtyPercentMembers(payment)]
      : [
          'Dispatch Instruction',
          instructionChecks(instruction, this.plannedDispatchDate()),
          instructionMembers(instruction),
        ];
    const site = { ...this.detail.site(), SO_NUMBER: this.param1().SO_NUMBER };
    const bodyOf = (stored: ThirtyPercentRecord) => entryRecord(site, this.user.stored(), stored, entry);
    void this.submit({
      checks,
      confirm: () =>
        this.dialogs.confirm(
          `Are you sure to submit the ${name} details filled ? Form once submitted cannot be changed.`,
        ),
      send: () => this.thirtyPercent.add(site, this.isPayment() ? 'payment' : 'instruction', bodyOf),
      done: () => {
        this.sendNotification();
        return this.closeScreen();
      },
    });
  }

  private getPaymentDetails(): Promise<unknown> {
    return this.record.renew(() => this.thirtyPercent.forForm(this.param1()));
  }

  /** Tells the supervisor. The notification is the same for both entries, whoever has made them. */
  private sendNotification(): void {
    void this.notifications.announce(this.detail.site(), {
      from: 'DESIGNER',
      to: 'SUPERVISOR',
      type: 'Focused',
      text: 'Dispatch Instruction request created',
    });
  }
}
