import type { LeadInfo, Stage } from '../../../src/services/records/leads/lead.ts';
import { seedLead } from '../../seed/leads.ts';
import type { Store } from '../../store/store.ts';
import { addProject } from '../design/design-projects.ts';
import { type SeedQuery, seedQueries } from './seed.ts';

/** A team's question to the designer, by the stage in which that team works. */
const QUESTIONS: [stage: Stage, from: string, text: string][] = [
  [
    'DESIGN',
    'DC_DESIGNER',
    'The window sill is at 900 mm, and the counter at 860. Is there room for the tap?',
  ],
  ['D&O_APPROVAL', 'DNO', 'The discount on the shutters is above the scheme. Who has agreed to it?'],
  [
    'HO_TECH_CHECK',
    'TECH_CHECK_EXECUTIVE',
    'The tall unit opens against the beam. Please confirm the clear height.',
  ],
  [
    'ORDER_LOGGING',
    'ORDER_LOGGING_EXECUTIVE',
    'The hob cut-out differs from the drawing. Which model is it?',
  ],
];

const SETTLED: SeedQuery[] = [
  {
    from: 'TECH_CHECK_EXECUTIVE',
    to: 'DESIGNER',
    text: 'Where does the gas pipe enter? The drawing shows none.',
  },
  {
    from: 'DESIGNER',
    to: 'TC',
    text: 'Behind the corner unit, 150 mm above the floor. I have left a gap in the back panel.',
    pictures: ['bare-room', 'green-kitchen'],
  },
  { from: 'ORDER_LOGGING_EXECUTIVE', to: 'DESIGNER', text: 'Are the handles black or brushed steel?' },
  { from: 'DESIGNER', to: 'OL', text: 'Brushed steel, 160 mm, as in the quotation.' },
];

const LATER_STAGES: Stage[] = ['ORDER_LOG', 'DISPATCH', 'INSTALLATION', 'SITE_CLOSURE', 'IN_SERVICE'];

/** Adds a lead that a team has handed back to the designer with a question. Its design is unlocked. */
export function seedQueriedLead(store: Store, given: Partial<LeadInfo>, { finalized = true } = {}): LeadInfo {
  const handedBack = { OWNER: 'DL001', OWNER_GROUP: 'DESIGNER', LAST_UPDATE_ACTIVITY: 'QUERIES' };
  const lead = seedLead(store, { ...handedBack, ...given });
  addProject(store, lead, { isFinalized: finalized });
  const thread = QUESTIONS.filter(([stage]) => stage === lead.CURRENT_STAGE);
  seedQueries(
    store,
    lead,
    thread.map(([, from, text]) => ({ from, text, to: 'DESIGNER', isNew: true })),
  );
  return lead;
}

/** Adds a desk's re-assignments to these members to the history, right before the lead's last step. */
export function seedReassignments(store: Store, lead: LeadInfo, desk: string, members: string[]): void {
  const LAST_UPDATE_ACTIVITY = `${desk}_RE-ASSIGNMENT`;
  const rows = members.map((OWNER) => ({ ...lead, OWNER, OWNER_GROUP: desk, LAST_UPDATE_ACTIVITY }));
  store.history.splice(
    store.history.findLastIndex(({ SITE_ID }) => SITE_ID === lead.SITE_ID),
    0,
    ...rows,
  );
}

export function seedThreads(store: Store): void {
  for (const stage of LATER_STAGES) {
    const lead = store.leads.find((one) => one.CURRENT_STAGE === stage && one.CREATED_BY === 'P1001');
    if (lead) seedQueries(store, lead, stage === 'DISPATCH' ? SETTLED.slice(2) : SETTLED);
  }

  seedQueriedLead(store, { CURRENT_STAGE: 'DESIGN' }, { finalized: false });
  seedReassignments(store, seedQueriedLead(store, { CURRENT_STAGE: 'DESIGN' }), 'DC', ['P1015', 'P1016']);
  for (const [CURRENT_STAGE] of QUESTIONS) seedQueriedLead(store, { CURRENT_STAGE });

  const withDno = seedLead(store, { CURRENT_STAGE: 'D&O_APPROVAL', LAST_UPDATE_ACTIVITY: 'QUERIES' });
  addProject(store, withDno, { isFinalized: true, isLocked: true });
  const text = 'The customer wants to pay the balance in two parts. May we go ahead?';
  seedQueries(store, withDno, [{ from: 'DESIGNER', to: 'D&O', text, isNew: true }]);
}
