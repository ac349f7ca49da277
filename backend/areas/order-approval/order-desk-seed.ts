import { BRAND } from '../../../src/services/records/design/design-project.ts';
import type { OlDeskRow } from '../../../src/services/records/desks/ol-order.ts';
import { moment, stamp } from '../../dates.ts';
import { samplePdf } from '../../sample-pdf.ts';
import { seedDocument } from '../../seed/comments.ts';
import { seedLead } from '../../seed/leads.ts';
import { seedFile } from '../../seed/pictures.ts';
import type { Store } from '../../store/store.ts';
import { seedSeventyPercent } from '../book-kitchen/payment-details.ts';
import { addProject } from '../design/design-projects.ts';
import { assign, complete, furnish } from '../desks/seed.ts';
import { salesOrderOf } from './erp.ts';

const [EXECUTIVE, SENIOR_EXECUTIVE, TECH_CHECKER] = ['P1012', 'P1013', 'P1018'];

/** Adds an order at the order-logging desk: paid, with a finalized and locked design. */
export function seedOrder(store: Store, given: Partial<OlDeskRow> = {}) {
  const lead: OlDeskRow = seedLead(store, {
    CURRENT_STAGE: 'ORDER_LOGGING',
    PROJECT_TYPE: 'Modular Kitchen',
    ...given,
  });
  seedSeventyPercent(store, lead);
  return { lead, design: addProject(store, lead, { isFinalized: true, isLocked: true }) };
}

/** Gives an order its quotation, sales order and document, so that only its initiation is left to do. */
export function seedSalesOrder(store: Store, lead: OlDeskRow): void {
  Object.assign(lead, { SAP_B1_QUOTATION_NO: `5${lead.SITE_ID}`, B1_QUOTATION_SUBMISSION_STATUS: true });
  lead.SO_NUMBER = salesOrderOf(lead.SITE_ID);
  const bytes = samplePdf([`Sales order ${lead.SO_NUMBER}`, `Site ${lead.SITE_ID}, ${lead.CUSTOMER_NAME}`]);
  const filed = {
    PAGE_TITLE: 'OL_PAGE',
    COMMENT_TAG: ['#ORDER_LOGGING', '#KITCHEN', '#SO_DOCUMENTS'],
    ATTACHMENT_URL: [seedFile(store, lead, { name: 'sales-order.pdf', bytes })],
  };
  seedDocument(store, lead, 'OTHER_DOCUMENTS', filed, { STATUS: 'SO Document' });
}

function describe(store: Store, lead: OlDeskRow, index: number): void {
  complete(lead, index);
  lead.ORDER_RECEIVED_DATE = moment(-Math.floor(index / 2));
  lead.SCHEME_1 = index % 2 ? 'No Scheme' : 'Festive Offer';
  if (lead.SOURCE_OF_LEAD === BRAND) {
    const ZOREZ_MRP = Number(lead.TOTAL_SITE_VALUE);
    Object.assign(lead, { ZOREZ_UNIT_TYPE: '3 BHK', ZOREZ_MRP, ZOREZ_SO_DISCOUNT: 10 });
    lead.ZOREZ_SO_FINAL_AMOUNT = Math.round(ZOREZ_MRP * 0.9);
  } else lead.VERTICAL = index % 4 === 3 ? 'RETAIL' : 'DEALER';
  store.history.push({
    ...lead,
    CURRENT_STAGE: 'HO_TECH_CHECK',
    LAST_UPDATE_ACTIVITY: 'HO_TECHCHECK_REQUEST_APPROVED',
    LAST_UPDATED_BY: TECH_CHECKER,
    UPDATION_DATE: lead.ORDER_RECEIVED_DATE,
  });
}

export function seedOrderDesk(store: Store): void {
  const { lead: ready } = seedOrder(store);
  const { lead: furnished } = seedOrder(store);
  store.leads
    .filter(({ OWNER_GROUP }) => OWNER_GROUP === 'OL')
    .forEach((lead, index) => {
      describe(store, lead, index);
      if (index < 2 || index % 3 === 0) assign(store, lead, EXECUTIVE);
      else if (index % 3 === 1) assign(store, lead, SENIOR_EXECUTIVE);
    });

  seedSalesOrder(store, ready);
  furnish(store, furnished, 'ORDER_LOGGING_EXECUTIVE');
  seedDocument(store, furnished, 'OTHER_DOCUMENTS', {
    PAGE_TITLE: 'Site videos',
    WEB_URL: 'https://drive.example.com/site-videos',
    CREATE_TIMESTAMP: stamp(-1),
  });

  const { lead: handedBack, design } = seedOrder(store);
  assign(store, handedBack, EXECUTIVE);
  Object.assign(handedBack, {
    OWNER: handedBack.AGENT_CODE,
    OWNER_GROUP: 'DESIGNER',
    LAST_UPDATE_ACTIVITY: 'LOG_ORDER_REQUEST_REJECTED',
    OL_REJECTED_REASON: 'The quotation leaves out the tall unit.',
  });
  store.history.push({ ...handedBack });
  design.isLocked = false;
}
