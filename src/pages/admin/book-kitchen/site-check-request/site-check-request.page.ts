import { Component, computed, inject, input } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { siteCheckStep } from '@services/admin/book-kitchen/booking-steps';
import { type Notice, NotificationSender } from '@services/admin/notifications/notification-sender';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { HistoryPart } from '@services/admin/sites/site-history';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
import { backEndDate } from '@services/values/dates';

const NOT_OWNER =
  'Hi, this site is pending with site Tech Check team. You cannot make any changes to this site.';

const PROPOSED: Notice = {
  from: 'DESIGNER',
  to: 'SUPERVISOR',
  type: 'Focused',
  stage: 'BOOK_KITCHEN',
  text: 'Designer has proposed a tech site check date',
};

@Component({
  selector: 'page-site-check-request',
  imports: [DateStepComponent],
  template: `
    <app-date-step
      heading="Site Check"
      question="When do you want the supervisor to go for the site check ?"
      label="Site check date"
      missingText="Please, select tech site check date !"
      submitText="Request Site Technical Check"
      [subheading]="param1().CUSTOMER_NAME"
      [day]="proposed()"
      [enterSubmits]="true"
      (picked)="Request($event)"
    />
  `,
})
export class SiteCheckRequestPage {
  readonly param1 = input.required<SiteRecord>();
  /** The book-kitchen history, which this screen doesn't need. */
  readonly param2 = input<HistoryPart>();
  /** The day that was proposed last, perhaps with a time, or "Not yet proposed". */
  readonly param3 = input<string>();

  private readonly sites = inject(Sites);
  private readonly user = inject(AdminUser);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationSender);
  private readonly submit = olderSubmitter();
  private readonly giveWayTo = screenReplacer();

  protected readonly proposed = computed(() => backEndDate(this.param3()));

  protected Request(day: string): void {
    const site = this.param1();
    if (this.user.USERID() !== (site.OWNER ?? '')) return void this.dialogs.notice(NOT_OWNER);
    const tell = () => this.notifications.announce(site, PROPOSED);
    void this.submit({
      send: () => this.sites.update(site, (now) => ({ ...siteCheckStep(now, day, this.proposed()), tell })),
      done: () => this.giveWayTo('BookkitchendetailPage', { param1: site }),
    });
  }
}
