import { Component, inject, input } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { dnoApprovalStep } from '@services/admin/book-kitchen/booking-steps';
import { type Notice, NotificationSender } from '@services/admin/notifications/notification-sender';
import { APPROVAL_QUESTION } from '@services/admin/order-approval/approval-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser, screenShowing } from '@services/navigation/screen-hooks';

const SENT: Notice = {
  from: 'DESIGNER',
  to: 'DNO',
  type: 'Focused',
  stage: 'D&O_APPROVAL',
  text: 'Site sent for D&O Approval',
};

@Component({
  selector: 'page-send-for-dno-approval',
  imports: [DateStepComponent],
  template: `
    <app-date-step
      heading="Kitchen Ready Date"
      question="By when will be the site ready for installation of your Kitchen/Wardrobe ?"
      label="Kitchen ready date"
      missingText="kitchen Ready Date not selected !"
      earliest="2018-01-01"
      latest=""
      [subheading]="param1().CUSTOMER_NAME"
      [enterSubmits]="true"
      (picked)="sendForApproval($event)"
    />
  `,
})
export class SendForDnoApprovalPage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name, which makes no difference here. */
  readonly param2 = input<string>();

  private readonly sites = inject(Sites);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly notifications = inject(NotificationSender);
  private readonly submit = olderSubmitter();
  private readonly isShowing = screenShowing();
  private readonly close = screenCloser();

  protected readonly sendForApproval = (day: string) => this.showPopup(day);

  protected showPopup(day: string): void {
    const site = this.param1();
    const tell = () => this.notifications.announce(site, SENT);
    void this.submit({
      confirm: () => this.dialogs.confirm(APPROVAL_QUESTION),
      send: () =>
        this.sites.update(site, (now) => ({ ...dnoApprovalStep(now, day), tell }), {
          loader: 'Updating Site...',
        }),
      success: 'Your Order sent for D&O Approval',
      successButton: 'Ok',
      // The detail that opened this screen closes with it.
      done: () => (this.isShowing() ? this.navigation.pop(2) : this.close()),
    });
  }
}
