import { Component, computed, input } from '@angular/core';
import { type FoldedMiscOrder, reasonOf } from '@services/admin/misc-orders/misc-order-query';
import { shownDay } from '@services/values/dates';
import { IconComponent } from '../../ui/icon/icon.component';

/** A past order, which a tap opens: `<button [appMiscOrderCard]="order" (click)="…">`. */
@Component({
  selector: 'button[appMiscOrderCard]',
  imports: [IconComponent],
  host: { class: 'card', type: 'button' },
  template: `
    @let order = appMiscOrderCard();
    <span class="texts">
      <strong>{{ idLabel() }} {{ order.MISC_ORDER_ID }}</strong>
      <span><span class="muted">Products:</span> {{ order.PRODUCTS }}</span>
      <span
        ><span class="muted">Status:</span> {{ order.CURRENT_STATUS
        }}{{ since() && ' (' + since() + ')' }}</span
      >
      @if (reason()) {
        <span class="reason">Reason: {{ reason() }}</span>
      }
    </span>
    <app-icon name="next" />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--space-2);
    }

    @media (hover: hover) {
      :host(:hover) {
        border-color: var(--accent);
      }
    }

    .texts {
      display: grid;
      flex: 1;
      align-self: start;
      gap: var(--space-1);
      overflow-wrap: anywhere;
    }

    strong {
      font-size: var(--text-large);
      font-weight: 600;
    }

    .reason {
      color: var(--counter-text);
    }
  `,
})
export class MiscOrderCardComponent {
  readonly appMiscOrderCard = input.required<FoldedMiscOrder>();
  readonly idLabel = input('ID:');

  protected readonly reason = computed(() => reasonOf(this.appMiscOrderCard()));
  protected readonly since = computed(() => shownDay(this.appMiscOrderCard().CURRENT_STATUS_DATE));
}
