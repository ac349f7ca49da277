import type { LeadInfo, Stage } from '@services/records/leads/lead';
import { describe, expect, it } from 'vitest';
import { leadPart } from './lead-reader';
import { stageBadge, stagesExcept } from './stage-names';

describe('the stage badge', () => {
  it.each<[Stage, string | null | undefined, string]>([
    ['ORDER_LOG', '', 'Manufacturing'],
    ['SITE_CLOSURE', 'INSTALLATION_PHASE_2', 'Site Closure'],
    ['INSTALLATION', '', 'Installation Phase 1'],
    ['INSTALLATION', 'INSTALLATION_PHASE_1', 'Installation Phase 1'],
    ['INSTALLATION', 'INSTALLATION_PHASE_2', 'Installation Phase 2'],
    ['INSTALLATION', null, 'Installation Phase 1'],
    ['INSTALLATION', undefined, ''],
    ['INSTALLATION_PHASE_2', 'INSTALLATION_PHASE_2', ''],
    ['CLOSED_SERVICE', '', ''],
  ])('of %s in phase %j, in a list without closed services', (CURRENT_STAGE, INSTALLATION_PHASE, text) => {
    const row = { CURRENT_STAGE, ...(INSTALLATION_PHASE !== undefined && { INSTALLATION_PHASE }) };
    expect(stageBadge(leadPart.read(row) as LeadInfo, stagesExcept('CLOSED_SERVICE'))).toBe(text);
  });
});
