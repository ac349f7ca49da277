import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import type { Area } from '../../area.ts';
import { samplePdf } from '../../sample-pdf.ts';
import { seedImageList } from '../../seed/pictures.ts';
import type { Store } from '../../store/store.ts';

/** Gives a lead the three file lists of a finished visit. `stray` characters damage the KRF list. */
export function seedVisitFiles(store: Store, lead: LeadInfo, stray = ''): void {
  const form = samplePdf([
    'Kitchen Requirement Form',
    `${lead.CUSTOMER_NAME}, site ${lead.SITE_ID}`,
    'L-shaped, with a tall unit, a four-burner hob and a chimney.',
  ]);
  seedImageList(store, lead, 'SITE_VISIT_KITCHEN_MEASUREMENT', ['floor-plan']);
  seedImageList(store, lead, 'SITE_VISIT_SITE_CONDITION', ['bare-room']);
  seedImageList(store, lead, 'SITE_VISIT_KRF', [{ name: 'requirements.pdf', bytes: form }], stray);
}

const SMALL_ORDER_ROW = 4;
/** The row of the lead with a damaged list. It is low enough that people open sound leads first. */
const DAMAGED_ROW = 9;

export const siteVisits: Area = {
  seed: (store) => {
    const visiting = store.leads.filter(({ CURRENT_STAGE }) => CURRENT_STAGE === 'SITE_VISIT');
    visiting.forEach((lead, row) => {
      if (row === SMALL_ORDER_ROW)
        Object.assign(lead, { PROJECT_TYPE: 'Small Order', SQ_NAME: `${lead.CUSTOMER_NAME}-Small Order` });
      else if (row === DAMAGED_ROW) seedVisitFiles(store, lead, '{"IMAGE_DATA":[]}');
      else if (row % 2) seedVisitFiles(store, lead);
    });
    for (const lead of store.leads) {
      if (!['LEAD_CREATION', 'SITE_VISIT'].includes(lead.CURRENT_STAGE)) seedVisitFiles(store, lead);
    }
  },
};
