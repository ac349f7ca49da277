import { asItCame } from '../../requests/reader';
import type { StoredUser } from '../../session/admin-user';
import { dayText, shownDay, slashedDate } from '../../values/dates';
import { isAbsent, textOf } from '../../values/held';
import { emptyPayment, type AdminPayment, paymentRecord } from '../book-kitchen/admin-payment';
import type { SiteRecord } from '../sites/site-record';

/**
 * The one record that holds a site's 30% payment, dispatch instruction and planned dispatch date; nothing
 * until one of them is saved. Each of the three is sent with the record's `ID` and without the others, which
 * leaves those unchanged.
 */
export type ThirtyPercentRecord = AdminPayment | undefined;

export const hasPayment = (record: ThirtyPercentRecord) => !isAbsent(record?.TYPE_OF_PAYMENT);

export const hasInstruction = (record: ThirtyPercentRecord) => !isAbsent(record?.ADDRESS);

/** "05-Mar-2024", or empty. */
export const plannedDispatchDate = (record: ThirtyPercentRecord) => shownDay(record?.PLANNED_DISPATCH_DATE);

/** The three lines below "Dispatch Instruction" on a detail. */
export function memoLines(record: ThirtyPercentRecord): string {
  return Object.entries({
    'Memo Id': textOf(record?.DISPATCH_MEMO_NUMBER),
    'Memo Date': dayText(record?.DISPATCH_MEMO_DATE, 'name'),
    'Planned Dispatch Date': plannedDispatchDate(record),
  })
    .map(([label, value]) => `${label}: ${value || 'Pending'}`)
    .join('\n');
}

/** The body that writes the payment or the instruction. */
export function entryRecord(
  site: SiteRecord,
  user: StoredUser,
  stored: ThirtyPercentRecord,
  entry: Partial<Omit<AdminPayment, 'PAYMENT_VALUE'>>,
): AdminPayment {
  const { MEMO_NUMBER, MEMO_DATE } = asItCame(site);
  return paymentRecord(site, user, {
    ID: stored?.ID ?? 0,
    PAYMENT_VALUE: '30%',
    DISPATCH_MEMO_NUMBER: MEMO_NUMBER ?? '',
    DISPATCH_MEMO_DATE: MEMO_DATE ?? '',
    REMARKS: '',
    ...entry,
  });
}

/** The body that writes the planned dispatch date. */
export function plannedDateRecord(
  site: SiteRecord,
  UPDATED_BY: string,
  stored: ThirtyPercentRecord,
  day: string,
): AdminPayment {
  return emptyPayment(site, {
    ID: Number(stored?.ID ?? 0),
    PAYMENT_VALUE: '30%',
    DISPATCH_MEMO_TIME: '00:00:00',
    REMARKS: '',
    UPDATED_BY,
    PLANNED_DISPATCH_DATE: slashedDate(day),
  });
}
