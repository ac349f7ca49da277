import { Component, computed, input } from '@angular/core';
import type { PaymentDetailsRecord } from '@services/records/book-kitchen/payment-details';
import { dayText } from '@services/values/dates';
import type { NamedValue } from '../ui/cards/value-list.component';

const PENDING = 'Pending';

/** Shows a 30% payment's dispatch memo and planned day, in the row that opens its dispatch instruction. */
@Component({
  selector: 'app-dispatch-memo',
  template: `
    @for (row of values(); track row[0]) {
      <span>
        <small class="muted">{{ row[0] }}</small>
        <strong>{{ row[1] }}</strong>
      </span>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-5);
      margin-top: var(--space-1);
    }

    span {
      display: grid;
      align-content: start;
    }

    small {
      font-size: var(--text-small);
    }
  `,
})
export class DispatchMemoComponent {
  readonly payment = input.required<PaymentDetailsRecord | undefined>();
  readonly showsMemoDate = input(true);

  protected readonly values = computed((): NamedValue[] => {
    const {
      DISPATCH_MEMO_NUMBER: id,
      DISPATCH_MEMO_DATE: date,
      PLANNED_DISPATCH_DATE: day,
    } = this.payment() ?? {};
    const memoDate: NamedValue = ['Memo Date', date === '' ? PENDING : dayText(date)];
    return [
      ['Memo Id', id === '' ? PENDING : id],
      ...(this.showsMemoDate() ? [memoDate] : []),
      ['Planned Dispatch Date', day === '' ? PENDING : dayText(day)],
    ].filter((row): row is NamedValue => !!row[1]);
  });
}
