import { expect, it } from 'vitest';
import { ANY_PLACE, type Place, whyMoved, WHOLE_PLACE } from './place';

/** What a write rests on: a step on the lead, a record of one stage, and a record beside the lead. */
const GROUNDS = { place: WHOLE_PLACE, stage: ['stage'], life: ANY_PLACE } as const;

const DESIGN = { CURRENT_STAGE: 'DESIGN', OWNER_GROUP: 'DESIGNER', OWNER: 'DL001', AGENT_CODE: 'DL001' };
const ON_DESK = { CURRENT_STAGE: 'DESIGN', OWNER_GROUP: 'DC', OWNER: 'P1016' };
const PHASE_1 = { CURRENT_STAGE: 'INSTALLATION', INSTALLATION_PHASE: '' };
const PHASE_2 = { CURRENT_STAGE: 'INSTALLATION', INSTALLATION_PHASE: 'INSTALLATION_PHASE_2' };

it.each<[string, Place, Place, Record<keyof typeof GROUNDS, string | undefined>]>([
  ['has stayed', DESIGN, { ...DESIGN }, { place: undefined, stage: undefined, life: undefined }],
  [
    'is in another stage',
    DESIGN,
    { ...DESIGN, CURRENT_STAGE: 'BOOK_KITCHEN' },
    { place: 'It is in "Book Kitchen" now.', stage: 'It is in "Book Kitchen" now.', life: undefined },
  ],
  [
    'is in the installation, by a row that names no phase',
    DESIGN,
    { ...DESIGN, CURRENT_STAGE: 'INSTALLATION' },
    { place: 'It is in "Installation" now.', stage: 'It is in "Installation" now.', life: undefined },
  ],
  [
    'is in the next phase',
    PHASE_1,
    PHASE_2,
    { place: 'It is in "Installation Phase 2" now.', stage: undefined, life: undefined },
  ],
  [
    'shows its first phase as a stage',
    { CURRENT_STAGE: 'INSTALLATION_PHASE_1' },
    PHASE_1,
    { place: undefined, stage: undefined, life: undefined },
  ],
  [
    'is with a desk',
    DESIGN,
    ON_DESK,
    { place: 'It is with the design centre now.', stage: undefined, life: undefined },
  ],
  [
    "was an RM user's, and a step has written the designers' group",
    { ...DESIGN, OWNER_GROUP: 'RM' },
    DESIGN,
    { place: undefined, stage: undefined, life: undefined },
  ],
  [
    'is with its designer again',
    ON_DESK,
    DESIGN,
    { place: 'It is with its designer now.', stage: undefined, life: undefined },
  ],
  [
    'is with a group that has no name',
    DESIGN,
    { ...DESIGN, OWNER_GROUP: 'STORE', OWNER: 'P1030' },
    { place: 'It is with P1030 now.', stage: undefined, life: undefined },
  ],
  [
    'was given to somebody else of the desk',
    ON_DESK,
    { ...ON_DESK, OWNER: 'P1017' },
    { place: undefined, stage: undefined, life: undefined },
  ],
  [
    'was taken from the user',
    { ...ON_DESK, OWNER: 'me' },
    ON_DESK,
    { place: 'It is with P1016 now.', stage: undefined, life: undefined },
  ],
  [
    'went back to the whole desk',
    { ...ON_DESK, OWNER: 'me' },
    { ...ON_DESK, OWNER: 'DC' },
    { place: 'It is with the design centre now.', stage: undefined, life: undefined },
  ],
  [
    'has been lost',
    DESIGN,
    { ...DESIGN, STATUS: 'LOST' },
    {
      place: 'This lead has been lost.',
      stage: 'This lead has been lost.',
      life: 'This lead has been lost.',
    },
  ],
  [
    'has been closed',
    PHASE_2,
    { CURRENT_STAGE: 'CLOSED' },
    { place: 'It is in "Closed" now.', stage: 'It is in "Closed" now.', life: 'It is in "Closed" now.' },
  ],
  [
    'was closed before',
    { CURRENT_STAGE: 'CLOSED' },
    { CURRENT_STAGE: 'CLOSED' },
    { place: undefined, stage: undefined, life: undefined },
  ],
  [
    'is with a desk, though its supervisor sees it through',
    { CURRENT_STAGE: 'DISPATCH', OWNER_GROUP: 'DESIGNER', OWNER: 'DL001' },
    { CURRENT_STAGE: 'DISPATCH', OWNER_GROUP: 'DC', OWNER: 'DC' },
    { place: 'It is with the design centre now.', stage: undefined, life: undefined },
  ],
  [
    'is read from a row that says little',
    {},
    DESIGN,
    { place: undefined, stage: undefined, life: undefined },
  ],
])('tells what matters to a write of a lead that %s', (_, seen, now, expected) => {
  for (const [name, reason] of Object.entries(expected)) {
    const told = whyMoved(seen, now, 'me', GROUNDS[name as keyof typeof GROUNDS]);
    expect(told, name).toEqual(reason && expect.stringContaining(reason));
  }
});
