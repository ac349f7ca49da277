import { inject, Injectable, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { MiscDeskRow } from '@services/records/misc-orders/misc-desk-row';
import type { MiscOrderEditLine, MiscOrderRow } from '@services/records/misc-orders/misc-order';
import { MiscOrders } from '@services/records/misc-orders/misc-orders';
import { Notifications } from '@services/records/home/notifications';

export interface Notice {
  LAST_ACTION_PERFORMED: string;
  /** With a reason, even an empty one, the supervisor's notice is a focused one. */
  reason?: string;
}

interface IssueLogStep {
  row: MiscDeskRow;
  order: MiscOrderRow;
  lines: MiscOrderEditLine[];
  notice?: Notice;
  /** The designation of the lead's designer. */
  designer: () => string;
  success: string;
  /** Runs after a failure has been told. */
  failed?: () => unknown;
}

/** Stores the logger's steps. The screen provides it, since the issue log goes with its tab and a reply can be late. */
@Injectable()
export class IssueLogSteps {
  private readonly orders = inject(MiscOrders);
  private readonly notifications = inject(Notifications);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly submit = submitter();
  private readonly back = screenCloser();

  /** The order was edited since its row was read. A step from that row would undo the edit. */
  readonly isOutdated = signal(false);
  /** A step of this screen is on its way or stored, and will close it. */
  readonly isClosing = signal(false);

  async miscOrderSubmit({
    row,
    order,
    lines,
    notice,
    designer,
    success,
    failed,
  }: IssueLogStep): Promise<void> {
    if (this.isOutdated()) return;
    this.isClosing.set(true);
    await this.submit({
      send: () => this.orders.edit(row.SITE_ID, order, lines),
      failed: (failure) => {
        this.isClosing.set(false);
        this.toasts.showFailure(failure);
        // By then the screen has heard whether somebody has edited the order.
        if (failed) setTimeout(() => this.isOutdated() || failed());
      },
      done: async () => {
        if (notice) void this.createNotification(row, notice, designer());
        await this.dialogs.notice('Success!', success);
        await this.back();
      },
    });
  }

  private createNotification(row: MiscDeskRow, { LAST_ACTION_PERFORMED, reason }: Notice, designer: string) {
    const notice = {
      LAST_ACTION_PERFORMED,
      APP_NAME: 'ZIVAV',
      NOTIFICATION_REMARK: reason ?? '',
      NOTIFICATION_SENT_FROM_DESIGNATION: 'MISC_ORDER_LOGGER',
      NOTIFICATION_SENT_FROM_NAME: row.SUPERVISOR_NAME ?? '',
      NOTIFICATON_SENT_TO: row.DEALER_CODE ?? '',
    };
    const forInformation = {
      ...notice,
      CREATED_BY: row.CREATED_BY ?? '',
      NOTIFICATION_TYPE: 'Others',
    } as const;
    return this.notifications.announce(
      row,
      { ...forInformation, NOTIFICATION_SENT_TO_DESIGNATION: designer },
      { ...forInformation, NOTIFICATION_SENT_TO_DESIGNATION: 'DNO' },
      {
        ...notice,
        NOTIFICATION_SENT_TO_DESIGNATION: 'SUPERVISOR',
        NOTIFICATION_TYPE: reason === undefined ? 'Others' : 'Focused',
      },
    );
  }
}
