import type { Stage } from '@services/records/leads/lead';
import { describe, expect, it } from 'vitest';
import { stageBadge, stagesExcept } from './stage-names';

describe('the stage badge', () => {
  it.each<[Stage, string | undefined, string]>([
    ['ORDER_LOG', '', 'Manufacturing'],
    ['SITE_CLOSURE', 'INSTALLATION_PHASE_2', 'Site Closure'],
    ['INSTALLATION', '', 'Installation Phase 1'],
    ['INSTALLATION', 'INSTALLATION_PHASE_1', 'Installation Phase 1'],
    ['INSTALLATION', 'INSTALLATION_PHASE_2', 'Installation Phase 2'],
    ['INSTALLATION', undefined, ''],
    ['INSTALLATION_PHASE_2', 'INSTALLATION_PHASE_2', ''],
    ['CLOSED_SERVICE', '', ''],
  ])('of %s in phase %j, in a list without closed services', (CURRENT_STAGE, INSTALLATION_PHASE, text) => {
    expect(stageBadge({ CURRENT_STAGE, INSTALLATION_PHASE }, stagesExcept('CLOSED_SERVICE'))).toBe(text);
  });
});
