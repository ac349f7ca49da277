import { Component, inject, input } from '@angular/core';
import {
  type AmountScreen,
  AmountScreenComponent,
} from '@components/admin/book-kitchen/amount-screen.component';
import { bookingStep } from '@services/admin/book-kitchen/booking-steps';
import { type Notice, NotificationSender } from '@services/admin/notifications/notification-sender';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';

const BOOKED: Notice = {
  from: 'DESIGNER',
  to: 'DNO',
  type: 'Others',
  stage: 'BOOK_KITCHEN',
  text: 'Designer has Booked Kitchen',
};

@Component({
  selector: 'page-book-kitchen-advance',
  imports: [AmountScreenComponent],
  template: `<app-amount-screen [site]="param1()" [screen]="screen" />`,
})
export class BookKitchenAdvancePage {
  readonly param1 = input.required<SiteRecord>();

  private readonly user = inject(AdminUser);
  private readonly notifications = inject(NotificationSender);
  private readonly giveWayTo = screenReplacer();

  protected readonly screen: AmountScreen = {
    heading: 'Book Kitchen',
    fields: [{ prompt: 'Please enter the advance amount collected from customer' }],
    submitText: 'Book',
    step: (advance) => ({
      ...bookingStep(advance, this.user.PCode()),
      tell: (site) => this.notifications.announce(site, BOOKED),
    }),
    done: () => this.giveWayTo('BookkitchenPage'),
  };
}
