import { BRAND } from '../../../src/services/records/design/design-project.ts';
import { type Area, ok } from '../../area.ts';
import { moment } from '../../dates.ts';
import { seedLead } from '../../seed/leads.ts';
import type { Store } from '../../store/store.ts';
import { seedDocuments } from '../documents/documents.ts';
import { addProject } from './design-projects.ts';

const DESIGNING_OPTIONS: Record<string, string[]> = {
  DL001: ['Zivav Modular', 'Zivav Kavi Modular'],
  DL002: ['Zivav Kavi Modular'],
};

const LAYOUTS = ['L-shaped', 'U-shaped', 'Parallel', 'Island', 'Straight'];
const FINISHES = ['laminate', 'acrylic', 'veneer'];

function seed(store: Store): void {
  const inDesign = { CURRENT_STAGE: 'DESIGN', PROJECT_TYPE: 'Modular Kitchen' } as const;

  const undecided = seedLead(store, { ...inDesign, CUSTOMER_NAME: 'Revati Karnik' });
  seedDocuments(store, undecided);
  const names = FINISHES.flatMap((finish) => LAYOUTS.map((layout) => `${layout} in ${finish}`));
  names.forEach((name, index) =>
    addProject(store, undecided, {
      name,
      createdOn: new Date(moment(index - names.length)).toISOString(),
      isLocked: index === 12,
      ...(index === 10 && { imageUrl: undefined }),
    }),
  );

  const ofBrand = seedLead(store, {
    ...inDesign,
    CUSTOMER_NAME: 'Omkar Limaye',
    CREATED_BY: 'P1006',
    SOURCE_OF_LEAD: BRAND,
  });
  addProject(store, ofBrand, { lob: 'ZIVAV' });
  addProject(store, ofBrand, { lob: 'ZIVAV' });
}

export const leadDesigns: Area = {
  masterLists: {
    // This list consists of plain texts, while all other lists have rows.
    DEALER_DESIGNING_OPTIONS: ({ query }) => ok(DESIGNING_OPTIONS[query.value ?? ''] ?? []),
  },

  leadServices: {
    CHECK_IF_DOVR_STORE_USER: ({ user }) =>
      ok('', { RESPONSE_MESSAGE: user.DESIGNATION.startsWith(BRAND) ? 'TRUE' : 'FALSE' }),
  },

  seed,
};
