import type { SiteHistoryBundle } from '@services/admin/sites/site-record';
import { describe, expect, it } from 'vitest';
import { mustLogOrderFirst, queryRule } from './query-rules';

/** The three stages that a query looks into all have the same rows. Each row is given as "activity owner". */
function context(OWNER_GROUP: string, ...steps: string[]) {
  const rows = steps
    .map((step) => step.split(' '))
    .map(([LAST_UPDATE_ACTIVITY, OWNER = '']) => ({ SITE_ID: '1', LAST_UPDATE_ACTIVITY, OWNER }));
  const history: SiteHistoryBundle = [
    {},
    {},
    { DESIGN: rows },
    { BOOK_KITCHEN: rows },
    { ORDER_LOGGING: rows },
  ];
  return { site: { SITE_ID: '1', AGENT_CODE: 'DL002', OWNER_GROUP }, history, USERID: 'DL001' };
}

describe('a query', () => {
  it.each([
    ['DesigndetailviewPage', 'DESIGNER', ['A P1015', 'B P1016', 'C DL001'], 'DC USERID P1016 DC'],
    ['DesigndetailviewPage', 'DESIGNER', ['A P1016', 'B'], 'DC USERID DC DC'],
    ['DesigndetailviewPage', 'DESIGNER', ['A P1016', 'QUERIES DL002'], 'DC USERID P1016 DC'],
    ['BookkitchendetailPage', 'DESIGNER', [], 'TC USERID TC TC'],
    ['BookkitchendetailPage', 'DESIGNER', ['A P1018', 'LOG_ORDER DL001'], 'TC USERID P1018 TC'],
    ['BookkitchendetailPage', 'DESIGNER', ['A P1018', 'QUERIES DL002'], 'TC USERID P1018 TC'],
    [
      'BookkitchendetailPage',
      'DESIGNER',
      ['BY_PASS_HO_TECH_CHECK DL001', 'LOG_ORDER P1012'],
      'TC USERID P1012 OL',
    ],
    ['DnoSitesPage', 'DESIGNER', [], 'DNO USERID D&O D&O'],
    ['DnoSiteDetailPage', 'D&O', [], 'DESIGNER PCode DL002 DESIGNER'],
    ['DnoSiteDetailPage', 'OL', [], 'DESIGNER USERID DL002 DESIGNER'],
    ['OlSitesPage', 'DESIGNER', ['A P1012'], 'OL USERID OL OL'],
    [
      'OlSitesPage',
      'DESIGNER',
      ['OL_RE-ASSIGNMENT P1012', 'OL_RE-ASSIGNMENT P1013', 'A P1'],
      'OL USERID P1013 OL',
    ],
    ['OlSiteDetailPage', 'OL', [], 'DESIGNER PCode DL002 DESIGNER'],
  ])('from %s on a site of %s after %j', (caller, group, steps, expected) => {
    const given = context(group, ...steps);
    const { to, author, holder } = queryRule(caller, given.site)!;
    expect([to, author, holder(given).OWNER, holder(given).OWNER_GROUP].join(' ')).toBe(expected);
  });

  it.each([
    [['HO_TECHCHECK_REQUEST_APPROVED DL001', 'A DL001'], true],
    [['HO_TECHCHECK_REQUEST_APPROVED DL002', 'A DL002'], true],
    [['BY_PASS_HO_TECH_CHECK DL001', 'LOG_ORDER DL001'], true],
    [['BY_PASS_HO_TECH_CHECK DL001', 'LOG_ORDER OL'], false],
    [['HO_TECHCHECK_REQUEST TC'], false],
  ])('on a booked kitchen after %j waits for the order: %s', (steps, waits) => {
    expect(mustLogOrderFirst(context('DESIGNER', ...steps))).toBe(waits);
  });
});
