import type { DispatchInstruction } from '@services/records/dispatch/dispatch-instruction';
import type { LeadInfo } from '@services/records/leads/lead';
import { rupees } from '@services/values/amounts';
import { dayText } from '@services/values/dates';
import type { NamedValue } from '../ui/cards/value-list.component';

const NONE = 'N/A';

/** The facts about an order. `SO_NO` is the value of the sales orders, despite its name. */
export function orderValues(lead: LeadInfo): NamedValue[] {
  const values: NamedValue[] = [
    ['Sales Order Number', lead.SO_NUMBER?.replaceAll('|', ',')],
    ['Purchase Order Number', lead.PO_NUMBER?.replaceAll(',', ', ').replaceAll('|', ',')],
    ['Actual Ready Date', dayText(lead.ACTUAL_READY_DATE)],
    ['Expected Ready Date', dayText(lead.EXPECTED_READY_DATE)],
    ['SO Value', rupees(lead.SO_NO)],
  ];
  return values.map(([label, value]) => [label, value || NONE]);
}

/** The facts about a dispatch. The factory's system writes the word "null" for what it doesn't know. */
export function dispatchValues(lead: LeadInfo): NamedValue[] {
  const text = (value?: string) => (value == null || value === 'null' ? NONE : value);
  const date = (value?: string) => dayText(value) || NONE;
  return [
    ['Invoice Date', date(lead.INVOICE_DATE)],
    ['Invoice Number', text(lead.INVOICE_NUMBER)],
    ['Dispatch Date', date(lead.DISPATCH_DATE_FORMATED)],
    ['Docket Number', text(lead.DOCKET_NUMBER)],
    ['Courier Name', text(lead.COURIER_NAME)],
    ['Delivery Date', date(lead.DC_DELIVERY_DATE)],
  ];
}

/** The facts about a dispatch instruction. A field that the record lacks stays blank. */
export function instructionValues(stored: Partial<DispatchInstruction> = {}): NamedValue[] {
  const text = (value?: string) => (value === '' ? NONE : value);
  return [
    ['Dispatch Date', dayText(stored.PLANNED_DISPATCH_DATE) || NONE],
    ['Address Details', text(stored.ADDRESS)],
    ['Mode Of Dispatch', text(stored.MODE_OF_DISPATCH)],
    ['Lift Avilability', text(stored.LIFT_AVAILABILITY)],
    ['Alter Mobile Number', text(stored.ALTERNATE_CONTACT_NUMBER)],
    ['Remarks', text(stored.REMARKS)],
  ];
}
