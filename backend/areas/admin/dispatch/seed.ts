import { day } from '../../../dates.ts';
import { samplePdf } from '../../../sample-pdf.ts';
import { seedComment } from '../../../seed/comments.ts';
import { seedFile } from '../../../seed/pictures.ts';
import type { Store } from '../../../store/store.ts';
import { seedSeventyPercent } from '../../book-kitchen/payment-details.ts';
import { ORDER_STEPS, type OrderStep } from '../../dispatch/seed.ts';
import type { StoredSite } from '../sites/rows.ts';
import { seedNotification, seedSite } from '../sites/seed.ts';

const PACKING_LISTS = {
  'Packing list of the cabinets.pdf': ['7 base units', '4 wall units', '1 tall unit'],
  'fittings.pdf': ['Handles and hinges', 'Skirting'],
};

function withSteps(store: Store, site: StoredSite, steps: OrderStep[]): StoredSite {
  seedSeventyPercent(store, site);
  for (const step of steps) ORDER_STEPS[step](store, site);
  return site;
}

/** Adds a site in manufacturing, for which these steps are done. */
export function seedManufacture(store: Store, steps: OrderStep[] = [], fields: Partial<StoredSite> = {}) {
  return withSteps(store, seedSite(store, { CURRENT_STAGE: 'ORDER_LOG', ...fields }), steps);
}

/** Adds a dispatched site with its instruction and packing lists, for which these further steps are done. */
export function seedDispatch(
  store: Store,
  steps: (OrderStep | 'closureDate')[] = [],
  fields: Partial<StoredSite> = {},
): StoredSite {
  const closure = steps.includes('closureDate') ? { EXPECTED_CLOSURE_DATE: day(25) } : undefined;
  const site = seedSite(store, { CURRENT_STAGE: 'DISPATCH', ...closure, ...fields }, [
    'INITIATE_DISPATCH',
    ...(closure ? ['EXPECTED_CLOSURE_DATE_UPDATE'] : []),
    ...(steps.includes('delivery') ? ['TAKE_DELIVERY_FORM_SUBMITTED'] : []),
  ]);
  for (const [name, items] of Object.entries(PACKING_LISTS)) {
    const bytes = samplePdf(['Packing list', `Site ${site.SITE_ID}, ${site.CUSTOMER_NAME}`, '', ...items]);
    seedComment(store, site, {
      COMMENT_TITLE: 'PACKING_LIST_DOCUMENTS',
      COMMENT_BODY: 'PACKING_LIST',
      PAGE_TITLE: 'PACKING_LIST',
      COMMNENTED_BY: 'FACTORY',
      ATTACHMENT_URL: [seedFile(store, site, { name, bytes })],
    });
  }
  return withSteps(store, site, [
    'instruction',
    'readiness',
    ...steps.filter((step) => step !== 'closureDate'),
  ]);
}

/** Each new site goes to the top of its list, so the one on which all steps can be tried is added last. */
export function seedOrders(store: Store): void {
  seedManufacture(store, ['instruction', 'readiness']);
  seedManufacture(store);
  const inManufacture = seedManufacture(store, ['readiness']);
  seedDispatch(store);
  const dispatched = seedDispatch(store, ['closureDate', 'carpenter']);

  for (const site of [inManufacture, dispatched])
    for (const to of ['DESIGNER', 'SUPERVISOR']) seedNotification(store, site, to);
}
