import { Component, input, output } from '@angular/core';
import { FactComponent } from '@components/ui/cards/fact.component';
import type { NotificationRow } from '@services/admin/notifications/notification-lookups';
import { shownDay } from '@services/values/dates';
import { textOf } from '@services/values/held';

@Component({
  selector: 'app-notification-card',
  imports: [FactComponent],
  templateUrl: './notification-card.component.html',
  styleUrl: './notification-card.component.css',
  host: {
    class: 'card',
    role: 'article',
    '[attr.aria-label]': 'row().CUSTOMER_NAME',
    '[class.unread]': 'row().NOTIFICATION_STATUS === "New"',
  },
})
export class NotificationCardComponent {
  readonly row = input.required<NotificationRow>();
  readonly opens = input.required<boolean>();
  readonly opened = output();

  protected readonly textOf = textOf;
  protected readonly shownDay = shownDay;
}
