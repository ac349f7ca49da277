import type { LeadInfo } from '../../../../src/services/records/leads/lead.ts';
import type { Area } from '../../../area.ts';
import { day, moment } from '../../../dates.ts';
import { samplePdf } from '../../../sample-pdf.ts';
import { seedDocument } from '../../../seed/comments.ts';
import { type SeedFile, seedFile } from '../../../seed/pictures.ts';
import type { Store } from '../../../store/store.ts';
import type { StoredSite } from '../sites/rows.ts';
import { seedNotification, seedSite, type SeedStep } from '../sites/seed.ts';
import { seedKrf } from './krf.ts';

const FILES = {
  MAIN_DESIGN_KIT_FILE: { name: 'main-design.pdf', bytes: samplePdf(['Main design', 'L-shaped, 11 units']) },
  RORI_DRAWING: 'floor-plan',
  '3D_RENDERING': 'walnut-kitchen',
} satisfies Record<string, SeedFile>;

type DocumentType = keyof typeof FILES;

/** Gives a site a design document of each of these types: by default all three that a booking needs. */
export function seedDesignDocuments(
  store: Store,
  site: LeadInfo,
  types = Object.keys(FILES) as DocumentType[],
): void {
  for (const type of types)
    seedDocument(store, site, type, {
      COMMNENTED_BY_DESIGNATION: 'DESIGNER',
      ATTACHMENT_URL: [seedFile(store, site, FILES[type])],
    });
}

const AT_DC = { OWNER: 'DC', OWNER_GROUP: 'DC' };
const FIRST_STEPS = ['FOLLOWUP_DATE_UPDATE', 'FINISH_TYPE_SUBMITTED'];
const SUBMITTED: SeedStep[] = [...FIRST_STEPS, { LAST_UPDATE_ACTIVITY: 'DC_VALIDATION', ...AT_DC }];

function seedDesign(store: Store, fields: Partial<StoredSite>, steps: SeedStep[]): StoredSite {
  const dates = { FOLLOWUP_DATE: day(3), KITCHEN_READY_DATE: day(60) };
  return seedSite(store, { CURRENT_STAGE: 'DESIGN', FINISH_TYPE: 'Acrylic', ...dates, ...fields }, steps);
}

/** Adds a site on which all six design steps are done, so that "Book Kitchen" opens the booking. */
export function seedBookableSite(store: Store, fields: Partial<StoredSite> = {}): StoredSite {
  const amounts = { BOOKING_AMOUNT: 342000, INSTALLATION_AMOUNT: 18000, TOTAL_SITE_VALUE: 360000 };
  const steps = [...FIRST_STEPS, 'BY_PASS_DC', 'CUSTOMER_APPROVAL_WITH_OTP', 'QUOTATION_COLLECTED'];
  const site = seedDesign(store, { ...amounts, ...fields }, steps);
  seedDesignDocuments(store, site);
  seedKrf(store, site);
  return site;
}

export const adminDesignSeed: Area = {
  seed(store) {
    const held = seedDesign(store, { ...AT_DC, RECEIVED_DATE_TIME: moment() }, SUBMITTED);
    seedDesignDocuments(store, held, ['RORI_DRAWING']);

    seedBookableSite(store);

    const wardrobe = { PROJECT_TYPE: 'Wardrobe', FINISH_TYPE: 'Zivav Sliding' };
    const referredBack = seedDesign(store, wardrobe, [...SUBMITTED, 'DC_REFER_BACK']);
    seedDesignDocuments(store, referredBack, ['MAIN_DESIGN_KIT_FILE', 'RORI_DRAWING']);

    seedNotification(store, seedSite(store, { CURRENT_STAGE: 'DESIGN' }));
  },
};
