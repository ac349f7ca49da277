import type { NamedValue } from '@components/ui/cards/value-list.component';
import {
  hasInstruction,
  hasPayment,
  plannedDispatchDate,
  type ThirtyPercentRecord,
} from '@services/admin/dispatch/thirty-percent-record';
import { THIRTY_PERCENT_KINDS } from '@services/records/book-kitchen/payment-details';
import { rupees } from '@services/values/amounts';
import { shownDay } from '@services/values/dates';
import { textOf } from '@services/values/held';

/**
 * What is shown of a record. A view of one entry says "N/A" until that entry is saved. A view of the `whole`
 * record shows everything that the record holds.
 */
interface View {
  whole: boolean;
}

export function paymentValues(record: ThirtyPercentRecord, { whole }: View): NamedValue[] {
  if (!record || !(whole || hasPayment(record))) return [['Payment Type', 'N/A']];
  const [type, amount] = [textOf(record.TYPE_OF_PAYMENT), rupees(record.AMOUNT)];
  if (type === THIRTY_PERCENT_KINDS.dealer)
    return Object.entries({ 'Payment Type': type, 'Amount Debit from Dealer': amount });
  return [
    ['Payment Type', type],
    [whole ? 'UTR/Cheque No.' : 'UTR/Cheque No./Cash', textOf(record.UTR_NUMBER)],
    ['Bank Name', textOf(record.BANK_NAME)],
    ['Payment Date', shownDay(record.CHEQUE_DATE)],
    ['Amount', amount],
  ];
}

export function instructionValues(record: ThirtyPercentRecord, { whole }: View): NamedValue[] {
  const shown = (value?: string) => (record && (whole || hasInstruction(record)) ? textOf(value) : 'N/A');
  const mobile: NamedValue = ['Alternate Mobile Number', shown(record?.ALTERNATE_CONTACT_NUMBER)];
  const delivery: NamedValue[] = [
    ['Dispatch Date', plannedDispatchDate(record)],
    ['Address Details', shown(record?.ADDRESS)],
    ['Mode of dispatch', shown(record?.MODE_OF_DISPATCH)],
    ['Lift Availability', shown(record?.LIFT_AVAILABILITY)],
  ];
  return [...(whole ? [mobile, ...delivery] : [...delivery, mobile]), ['Remarks', shown(record?.REMARKS)]];
}
