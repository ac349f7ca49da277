import type { LeadInfo } from '@services/records/leads/lead';
import { missingOf } from '@services/values/needs';
import { describe, expect, it } from 'vitest';
import { needsForTechCheck } from './approval-rules';

describe('passing a lead to the tech check', () => {
  it.each<[string, Partial<LeadInfo>, boolean | undefined, boolean]>([
    ['sent to planning', {}, true, true],
    ['not sent', {}, false, false],
    ['no word of planning', {}, undefined, true],
    ['a small order', { PROJECT_TYPE: 'Small Order' }, false, true],
    ['engineered to order', { ETO_ORDER_TYPE: 'ETO_ORDER_FROM_2020' }, false, true],
    ['an ETO type of N/A', { ETO_ORDER_TYPE: 'N/A' }, false, false],
    ['with its designer', { OWNER_GROUP: 'DESIGNER' }, true, false],
    ["the brand's order is open", { SOURCE_OF_LEAD: 'ZOREZ', LOG_ZOREZ_ORDER_FLAG: 0 }, true, false],
    ["no word of the brand's order", { SOURCE_OF_LEAD: 'ZOREZ' }, true, true],
    ['an order flag on any other lead', { LOG_ZOREZ_ORDER_FLAG: 0 }, true, true],
  ])('%s', (_, fields, sent, expected) => {
    const lead = { OWNER_GROUP: 'D&O', PROJECT_TYPE: 'Modular Kitchen', ...fields } as LeadInfo;
    expect(missingOf(needsForTechCheck(lead, 'Cheque', sent)).length === 0).toBe(expected);
    expect(missingOf(needsForTechCheck(lead, '', sent))).toContain('collection type');
  });
});
