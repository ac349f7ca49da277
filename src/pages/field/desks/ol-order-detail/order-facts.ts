import { type DeskFact, ifApplicable } from '@components/desks/detail/desk-facts';
import { BRAND } from '@services/records/design/design-project';
import type { OlDeskRow } from '@services/records/desks/ol-order';
import type { Amount } from '@services/records/leads/lead';
import { DESK_MEMBERS, isOneOf } from '@services/session/designations';
import { rupees } from '@services/values/amounts';
import { dayText } from '@services/values/dates';

const percent = (amount: Amount | undefined) => ((amount ?? '') === '' ? '-' : `${amount}%`);

function approver(order: OlDeskRow): string | undefined {
  if (!isOneOf(order.APPROVED_BY_DESIGNATION, DESK_MEMBERS.TC)) return undefined;
  const name = [order.HO_TECH_FIRST_NAME, order.HO_TECH_LAST_NAME].filter(Boolean).join(' ');
  return `${order.HO_TECH_APPROVED_BY ?? ''}${name && `\n(${name})`}`;
}

const brandFacts = (order: OlDeskRow): DeskFact[] => [
  { heading: 'Zorez Unit Type', value: ifApplicable(order.ZOREZ_UNIT_TYPE) },
  { heading: 'Zorez Crm Id', value: order.CRM_LEAD_NUMBER || '-' },
  { heading: 'Zorez SO Discount', value: percent(order.ZOREZ_SO_DISCOUNT) },
  { heading: 'Zorez SO Final Amount', value: rupees(order.ZOREZ_SO_FINAL_AMOUNT) || '-' },
  { heading: 'Zorez MRP', value: rupees(order.ZOREZ_MRP) || '-' },
];

export function orderFacts(order: OlDeskRow): DeskFact[][] {
  return [
    [
      { heading: 'Customer Name', value: order.CUSTOMER_NAME },
      { heading: 'SQ Name', value: order.SQ_NAME },
      { heading: 'Site Id', value: order.SITE_ID },
      { heading: 'Crm Id', value: order.CRM_LEAD_NUMBER },
      { heading: 'Source Of Lead', value: order.SOURCE_OF_LEAD },
      { heading: 'Kitchen Ready Date', value: dayText(order.KITCHEN_READY_DATE_FORMATED, 'name') || '-' },
    ],
    [
      { heading: 'Catalogue', value: order.TYPE_OF_CATALOUGE || '-' },
      { heading: 'ETO Order Type', value: ifApplicable(order.ETO_ORDER_TYPE) },
      { heading: 'Type Of Order', value: order.STD_NONSTD || '-' },
      { heading: 'Approved By', value: approver(order) },
      { heading: 'Scheme 1', value: order.SCHEME_1 || '-' },
      { heading: 'Scheme 2', value: order.SCHEME_2 || '-' },
      { heading: 'S4 SQ NO', value: order.S4_SQ_NO || '-' },
    ],
    ...(order.SOURCE_OF_LEAD === BRAND ? [brandFacts(order)] : []),
  ];
}
