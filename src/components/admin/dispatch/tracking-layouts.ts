import type { FoldedMiscOrder } from '@services/admin/misc-orders/misc-order-query';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { dayText } from '@services/values/dates';
import { textOf } from '@services/values/held';
import type { NamedValue } from '../../ui/cards/value-list.component';

/** What one of the tracking screens shows. */
export interface TrackingLayout {
  title: string;
  menu?: readonly { label: string; opens: 'MainOrderDispatchListPage' | 'MiscOrderDispatchListPage' }[];
  /** Lists the site's dispatches. A tap on one opens this screen. */
  dispatchesOpen?: 'TrackkitchenPage' | 'TrackmiscPage';
  cards?: readonly { heading: string; facts: readonly NamedValue[] }[];
}

const invoice = (site: SiteRecord): NamedValue[] => [
  ['Invoice date', dayText(site.INVOICE_DATE, 'name')],
  ['Invoice number', textOf(site.INVOICE_NUMBER)],
];
const docket = (site: SiteRecord): NamedValue[] => [
  ['Dispatch date', dayText(site.DISPATCH_DATE_FORMATED, 'name')],
  ['Docket number', textOf(site.DOCKET_NUMBER)],
  ['Courier name', textOf(site.COURIER_NAME)],
];
const memo = (site: SiteRecord): NamedValue[] => [
  ['Memo Id', textOf(site.MEMO_NUMBER)],
  ['Memo Date', dayText(site.MEMO_DATE, 'name')],
];
const packaging = (site: SiteRecord): NamedValue[] => [['Packing list', textOf(site.PACKING_LIST)]];

/** The facts about how a site's order has left the factory. */
export const shipmentFacts = (site: SiteRecord) => [...invoice(site), ...docket(site)];

export const mainOrder = (site: SiteRecord): TrackingLayout => ({
  title: 'Main Order',
  cards: [
    { heading: 'Delivery Partner Detail', facts: docket(site) },
    { heading: 'Packet Detail', facts: packaging(site) },
    { heading: 'Dispatch Detail', facts: [...memo(site), ...invoice(site)] },
  ],
});

export const miscOrder = (order: FoldedMiscOrder): TrackingLayout => ({
  title: 'Track Miscellenous Orders',
  cards: [
    {
      heading: 'Delivery Detail',
      facts: [
        ['Ordered', dayText(order.ORDERED_DATE, 'name')],
        ['Dispatched', dayText(order.DISPATCHED_DATE, 'name')],
        ['Received', dayText(order.RECEIVED_DATE, 'name')],
      ],
    },
    {
      heading: 'Packet Detail',
      facts: [
        ['Misc order', String(order.MISC_ORDER_ID)],
        ['Products', order.PRODUCTS],
      ],
    },
  ],
});

export const docketAndPackaging = (site: SiteRecord): TrackingLayout => ({
  title: 'Dispatch Details',
  cards: [
    { heading: 'Dispatch Instructions', facts: memo(site) },
    { heading: 'Docket Details', facts: docket(site) },
    { heading: 'Packaging Instructions', facts: packaging(site) },
  ],
});
