import type { DesignProject } from '@services/records/design/design-project';
import { holdsLead } from '@services/records/documents/document-rights';
import type { LeadInfo, Stage } from '@services/records/leads/lead';
import { describe, expect, it } from 'vitest';
import type { DesignAction } from './design-host';
import { designRefusals, type Situation } from './design-refusals';
import { mayAddDesign, seesAllDesigns } from './design-rights';

const viewer = (designation: string) => ({
  DESIGNATION: () => designation,
  ISADMIN: () => designation === 'ADMIN',
  ISDNO: () => false,
});

describe('the rights on a lead’s designs', () => {
  // prettier-ignore
  it.each<[string, Stage, string, string]>([
    ['DC_DESIGNER', 'DESIGN', 'DESIGNER', 'holds all first more'],
    ['DESIGNER', 'DESIGN', 'DC', 'all first more'],
    ['DESIGNER', 'BOOK_KITCHEN', 'DESIGNER', 'holds all first more'],
    ['DESIGNER', 'HO_TECH_CHECK', 'TC', 'all first'],
    ['DESIGNER', 'DISPATCH', 'RM', ''],
    ['SUPERVISOR', 'DESIGN', 'DESIGNER', 'all'],
    ['SUPERVISOR', 'BOOK_KITCHEN', 'RM', 'holds'],
    ['ZOREZ_CVT', 'LEAD_CREATION', 'DESIGNER', ''],
    ['ADMIN', 'ORDER_LOGGING', 'OL', 'holds first'],
    ['ADMIN', 'DISPATCH', 'DESIGNER', 'holds'],
  ])('%s in %s, held by %s: "%s"', (designation, CURRENT_STAGE, OWNER_GROUP, expected) => {
    const lead = { CURRENT_STAGE, OWNER_GROUP } as LeadInfo;
    const user = viewer(designation);
    const rights = [
      holdsLead(lead, user) && 'holds',
      seesAllDesigns(lead, user) && 'all',
      mayAddDesign(lead, user, false) && 'first',
      mayAddDesign(lead, user, true) && 'more',
    ];
    expect(rights.filter(Boolean).join(' ')).toBe(expected);
  });
});

describe('the refusals', () => {
  const supervisor = { viewer: viewer('SUPERVISOR') };
  const fullHome = { isFullHomeDesign: true };
  const withDc = { lead: { CURRENT_STAGE: 'DESIGN', OWNER_GROUP: 'DC' } as LeadInfo };

  // prettier-ignore
  it.each<[DesignAction, Partial<Situation>, Partial<DesignProject>, string | undefined]>([
    ['finalizeProject', { ...supervisor, ...withDc, ...fullHome }, {}, 'authorization to finalize'],
    ['finalizeProject', { ...withDc, ...fullHome }, {}, 'pending with DC'],
    ['deleteProject', { ...supervisor, ...withDc, ...fullHome }, {}, 'Full Home'],
    ['deleteProject', { ...supervisor, ...withDc }, {}, 'cannot Delete the project now'],
    ['deleteProject', supervisor, { isFinalized: true }, 'authorization to delete'],
    ['deleteProject', {}, { isLocked: true }, undefined],
    ['copyProject', { ...supervisor, ...fullHome }, {}, 'authorization to copy'],
    ['downloadQuotation', fullHome, {}, 'Full Home'],
    ['downloadQuotation', { ...supervisor, ...withDc, ...fullHome }, {}, undefined],
    ['openPlanner', { ...withDc, ...fullHome }, {}, 'Full Home'],
    ['openPlanner', { ...supervisor, ...withDc, ...fullHome }, {}, 'pending with DC'],
    ['lockProject', {}, {}, 'already in locked'],
    ['unlockProject', {}, {}, 'already unlocked'],
  ])('%s with %j on %j', async (action, given, project, expected) => {
    const usual = { viewer: viewer('DESIGNER'), lead: { CURRENT_STAGE: 'BOOK_KITCHEN' } as LeadInfo };
    const refusal = await designRefusals(() => ({ ...usual, ...given }))?.[action]?.(project as DesignProject);
    expect(refusal).toEqual(expected && expect.stringContaining(expected));
  });
});
