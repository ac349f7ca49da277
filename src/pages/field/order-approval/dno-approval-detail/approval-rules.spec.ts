import type { LeadInfo } from '@services/records/leads/lead';
import { describe, expect, it } from 'vitest';
import { missingOf } from '@services/values/needs';
import { needsForTechCheck } from './approval-rules';

describe('passing a lead to the tech check', () => {
  it.each<[string, Partial<LeadInfo>, unknown, boolean]>([
    ['sent to planning', {}, 1, true],
    ['not sent', {}, 0, false],
    ['not sent, as a text', {}, '0', false],
    ['no word of planning', {}, undefined, true],
    ['a small order', { PROJECT_TYPE: 'Small Order' }, 0, true],
    ['engineered to order', { ETO_ORDER_TYPE: 'ETO_ORDER_FROM_2020' }, 0, true],
    ['an ETO type of N/A', { ETO_ORDER_TYPE: 'N/A' }, 0, false],
    ['with its designer', { OWNER_GROUP: 'DESIGNER' }, 1, false],
    ["the brand's order is open", { SOURCE_OF_LEAD: 'ZOREZ', LOG_ZOREZ_ORDER_FLAG: 0 }, 1, false],
    ["no word of the brand's order", { SOURCE_OF_LEAD: 'ZOREZ' }, 1, true],
    ['an order flag on any other lead', { LOG_ZOREZ_ORDER_FLAG: 0 }, 1, true],
  ])('%s', (_, fields, sent, expected) => {
    const lead = { OWNER_GROUP: 'D&O', PROJECT_TYPE: 'Modular Kitchen', ...fields } as LeadInfo;
    expect(missingOf(needsForTechCheck(lead, 'Cheque', sent)).length === 0).toBe(expected);
    expect(missingOf(needsForTechCheck(lead, '', sent))).toContain('collection type');
  });
});
