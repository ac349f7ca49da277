import type { LeadInfo, Stage } from '../../../src/services/records/leads/lead.ts';
import { type Area, filterOf, type Handler, ok } from '../../area.ts';
import { samplePdf } from '../../sample-pdf.ts';
import { seedFile } from '../../seed/pictures.ts';
import { isDispatched } from '../../store/factory.ts';
import { findLead } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';

/** The stages, by their names in the history. Screens read the reply by position, so keep this order. */
export const STAGES_BY_NAME: Record<string, Stage[]> = {
  LEAD_CREATION: ['LEAD_CREATION'],
  SITE_VISIT: ['SITE_VISIT'],
  DESIGN: ['DESIGN'],
  BOOK_KITCHEN: ['BOOK_KITCHEN'],
  ORDER_LOGGING: ['ORDER_LOGGING'],
  MANUFACTURE: ['ORDER_LOG'],
  DISPATCH: ['DISPATCH'],
  INSTALLATION: ['INSTALLATION', 'INSTALLATION_PHASE_1', 'INSTALLATION_PHASE_2'],
  SITE_CLOSURE: ['SITE_CLOSURE', 'CLOSED'],
  COMPLAINTS: ['IN_SERVICE', 'CLOSED_SERVICE'],
  HO_TECH_CHECK: ['HO_TECH_CHECK'],
  'D&O_APPROVAL': ['D&O_APPROVAL'],
};

const siteHistory: Handler = ({ store, body }) => {
  const { SITE_ID } = filterOf(body as object);
  const steps = store.history.filter((step) => step.SITE_ID === SITE_ID);
  return ok(
    Object.entries(STAGES_BY_NAME).map(([name, stages]) => ({
      [name]: steps.filter((step) => stages.includes(step.CURRENT_STAGE)),
    })),
  );
};

export function packingDocument(store: Store, lead: LeadInfo, soNumber: string, items: string[]) {
  const bytes = samplePdf(['Packing list', `Site ${lead.SITE_ID}, ${lead.CUSTOMER_NAME}`, '', ...items]);
  const pdfLink = seedFile(store, lead, { name: `packing-list-${soNumber || 'site'}.pdf`, bytes });
  return { soNumber, siteID: lead.SITE_ID, pdfLink };
}

/** From its dispatch on, a lead has a packing list for each sales order, and one for the fittings. */
const packingLists: Handler = ({ store, body }) => {
  const lead = findLead(store, (body as { SITE_APP_ID: string }).SITE_APP_ID);
  if (!lead?.SO_NUMBER || !isDispatched(lead)) return ok('', { DATA: [] });
  const units = ['7 base units', '4 wall units', '1 tall unit'];
  const DATA = [
    ...lead.SO_NUMBER.split('|').map((soNumber) => packingDocument(store, lead, soNumber, units)),
    packingDocument(store, lead, '', ['Handles and hinges', 'Skirting']),
  ];
  return ok('', { DATA });
};

export const history: Area = {
  operations: {
    'POST /api/main/site_history': siteHistory,
    'POST /api/main/get_delivery_doc': packingLists,
  },
};
