import { Component, computed, inject, input, signal } from '@angular/core';
import { OTHER_OWNER, SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { OrderRowComponent } from '@components/admin/dispatch/order-row.component';
import { PendingAmount } from '@components/admin/dispatch/pending-amount';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import type { IconName } from '@components/ui/icon/icons';
import { ThirtyPercent } from '@services/admin/dispatch/thirty-percent';
import { hasInstruction, hasPayment, memoLines } from '@services/admin/dispatch/thirty-percent-record';
import { ReadinessForms } from '@services/admin/installation/readiness-forms';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { stageMover } from '@services/admin/sites/stage-mover';
import { Navigation } from '@services/navigation/navigation';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';

/** What the designer and the supervisor read while the readiness form isn't filled in yet. */
const AWAITED_FORM: Partial<Record<string, string>> = { DESIGNER: 'With supervisor', SUPERVISOR: 'Pending' };

/** A site whose kitchen is being made: the steps before its dispatch, and the move there. */
@Component({
  selector: 'page-manufacturedetail',
  imports: [OrderRowComponent, SiteDetailFrameComponent, StepRowComponent],
  templateUrl: './manufacture-detail.page.html',
})
export class ManufacturedetailPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly thirtyPercent = inject(ThirtyPercent);
  private readonly forms = inject(ReadinessForms);
  private readonly notifications = inject(NotificationSender);
  private readonly designation = inject(AdminUser).DESIGNATION;
  private readonly move = stageMover();
  private readonly isMoved = signal(false);
  private readonly moveOnTo = screenReplacer();

  protected readonly navigation = inject(Navigation);
  protected readonly detail = new SiteDetail({
    name: 'ManufacturedetailPage',
    site: this.param1,
    stages: ['ORDER_LOG'],
    historyLoader: 'Fetching Site History...',
    ownership: {
      test: 'contains',
      alert: 'Hi, this site is pending with Order Logging Team. You cannot make any changes to this site.',
    },
    notes: 'owner',
  });
  protected readonly record = this.detail.readNext((site) => this.thirtyPercent.forDetail(site));
  protected readonly readiness = this.detail.readNext((site) => this.forms.getSiteReadinessFormData(site));
  private readonly pendingAmount = new PendingAmount(this.detail, () => this.moveOnTo('DispatchPage'));

  protected readonly isSupervisor = computed(() => this.designation() === 'SUPERVISOR');
  protected readonly takesPart = computed(() => this.isSupervisor() || this.designation() === 'DESIGNER');
  protected readonly barred = computed(() => {
    if (!this.isSupervisor()) return 'The supervisor initiates the dispatch.';
    return this.detail.isOwner() ? undefined : OTHER_OWNER;
  });
  protected readonly awaitedForm = computed(() => AWAITED_FORM[this.designation()]);
  protected readonly isPaid = computed(() => hasPayment(this.record.value()));
  private readonly isInstructed = computed(() => hasInstruction(this.record.value()));
  protected readonly isReady = computed(() => !!this.readiness.value());
  /** These lines wait for the instruction: a record with only a payment has a memo number already. */
  protected readonly memoLines = computed(() =>
    this.record.state() === 'answered'
      ? memoLines(this.isInstructed() ? this.record.value() : undefined)
      : undefined,
  );
  /** After the move, the footer is only there to ask again whether the pending payment was collected. */
  protected readonly isAmountOpen = computed(
    () =>
      (this.isMoved() || this.detail.site().CURRENT_STAGE === 'DISPATCH') &&
      this.detail.siteRead.state() === 'answered' &&
      !this.pendingAmount.isCollected(),
  );

  /** The icon of a row, which tells designer and supervisor whether they make this entry or only view it. */
  protected markFor(author: 'DESIGNER' | 'SUPERVISOR'): IconName {
    if (!this.takesPart()) return 'next';
    return this.designation() === author ? 'edit' : 'view';
  }

  protected openEntry(typePage: '30%payment' | 'DIdata'): void {
    const param1 = this.detail.site();
    void this.navigation.push('DispatchinstructionPage', {
      param1,
      fromPage: 'ManufacturedetailPage',
      typePage,
    });
  }

  protected async GoToDispatchInstructionPage(): Promise<void> {
    const mayFill = () => !this.isSupervisor() || (this.isPaid() && this.isReady());
    const refusal =
      'You can fill this form once Designer has filled the 30% payment details and Site Readiness form is filled!';
    if (await this.detail.passes(() => [[mayFill(), refusal]])) this.openEntry('DIdata');
  }

  protected bookDispatch(): Promise<unknown> {
    if (this.detail.hasMovedOn()) return this.pendingAmount.markCollected();
    return this.move(this.detail, {
      stage: 'DISPATCH',
      gates: () => [
        [this.isPaid(), 'Hi, Please collect 30% payment before Initiating to Dispatch.'],
        [this.isInstructed(), 'Hi, Please fill Dispatch Instruction details before Initiating to Dispatch.'],
        [this.isReady(), 'Hi, Please fill Site Readiness form before Initiating to Dispatch.'],
      ],
      question: 'Are you sure to want to move site to Dispatch stage ?',
      tell: (moved) =>
        this.notifications.announce(moved, {
          from: 'SUPERVISOR',
          to: ['DESIGNER', 'DNO'],
          type: 'Focused',
          text: 'Site moved from Manufacturing to Dispatch',
        }),
      done: () => {
        this.isMoved.set(true);
        return this.pendingAmount.markCollected();
      },
    });
  }
}
