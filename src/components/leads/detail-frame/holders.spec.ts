import { signal } from '@angular/core';
import { expect, it } from 'vitest';
import { whyReadOnly } from './holders';

const LOOK = 'You can look at this lead, but not change it.';

it.each<[designation: string, group: string | undefined, told: string, stage?: string]>([
  ['DESIGNER', 'DC', 'This lead is with the design centre. You can go on once it comes back.'],
  ['DNO', 'DESIGNER', 'This lead is with its designer. You can look at it, but not change it.'],
  ['DNO', 'TC', 'This lead is with the tech-check desk. You can look at it, but not change it.'],
  ['SUPERVISOR', 'DESIGNER', 'This lead is with its designer. You can look at it, but not change it.'],
  ['OLD_ZAZA_DESIGNER', 'DESIGNER', LOOK],
  ['DNO', 'D&O', LOOK],
  ['TECH_CHECK_MANAGER', 'TC', LOOK],
  ['DESIGNER', undefined, LOOK],
  [
    'DESIGNER',
    'DESIGNER',
    'This lead is with its supervisor. You can look at it, but not change it.',
    'DISPATCH',
  ],
  ['SUPERVISOR', 'DESIGNER', LOOK, 'INSTALLATION_PHASE_2'],
])(
  'tells a %s who has a lead of the group %s',
  (designation, OWNER_GROUP, expected, CURRENT_STAGE = 'DESIGN') => {
    const user = { DESIGNATION: signal(designation), ISDNO: signal(designation === 'DNO') };
    expect(whyReadOnly({ OWNER_GROUP, CURRENT_STAGE }, user)).toBe(expected);
  },
);
