import { type DeskFact, ifApplicable } from '@components/desks/detail/desk-facts';
import { BRAND } from '@services/records/design/design-project';
import type { DeskSiteRow } from '@services/records/desks/desk-site';
import { rupees } from '@services/values/amounts';
import { dayText } from '@services/values/dates';

export function orderFacts(site: DeskSiteRow): DeskFact[][] {
  const unitType = { heading: 'Zorez Unit Type', value: ifApplicable(site.ZOREZ_UNIT_TYPE) };
  return [
    [
      { heading: 'Customer Name', value: site.CUSTOMER_NAME },
      { heading: 'SQ Name', value: site.SQ_NAME },
      { heading: 'Site Id', value: site.SITE_ID },
      { heading: 'CRM Id', value: site.CRM_LEAD_NUMBER },
      { heading: 'SOURCE OF LEAD', value: site.SOURCE_OF_LEAD },
      { heading: 'Project Type', value: site.PROJECT_TYPE },
      { heading: 'Expected Ready Date', value: dayText(site.KITCHEN_READY_DATE_FORMATED, 'name') || '-' },
    ],
    [
      { heading: 'ETO Order Type', value: ifApplicable(site.ETO_ORDER_TYPE) },
      ...(site.SOURCE_OF_LEAD === BRAND ? [unitType] : []),
    ],
  ];
}

/** What the dealer has paid the company, in whole rupees. */
export function paymentFacts(site: DeskSiteRow): DeskFact[] {
  const advanceAmount = parseInt(String(site.ADVANCE_AMOUNT_RECEIVED), 10);
  return [
    { heading: 'UTR/CHEQUE NO/CASH', value: site.UTR_NUMBER || '-' },
    { heading: 'BANK NAME', value: site.BANK_NAME || '-' },
    { heading: 'PAYMENT DATE', value: dayText(site.PAYMENT_DATE) || '-' },
    { heading: 'AMOUNT', value: advanceAmount > 0 ? rupees(advanceAmount) : '-' },
  ];
}
