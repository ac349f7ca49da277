import { nameOf } from '@services/admin/sites/site-owner';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { describe, expect, it } from 'vitest';
import { type CardLook, cellsOf, toneOf } from './card-look';
import { sitesContaining, sortedSites } from './site-order';

const look: CardLook = { greyCards: true, thirdCell: 'crmCell', sqName: true, canBeLost: true };
const ids = (sites: readonly SiteRecord[]) => sites.map(({ SITE_ID }) => SITE_ID).join();

const SITES: SiteRecord[] = [
  {
    SITE_ID: '512',
    CUSTOMER_NAME: 'meera Iyer',
    CURRENT_STAGE: 'DISPATCH',
    CREATION_DATE: '2024-03-01 09:00:00',
  },
  { SITE_ID: '7', CUSTOMER_NAME: 'Zoya', CURRENT_STAGE: 'ORDER_LOG', MOBILE_NUMBER_PRIMARY: '9812000000' },
  { SITE_ID: '8', CUSTOMER_NAME: 'Amit', CURRENT_STAGE: 'SITE_VISIT', CREATION_DATE: '2024-03-01 18:00:00' },
  {
    SITE_ID: '9',
    CUSTOMER_NAME: null,
    CURRENT_STAGE: 'LEAD_CREATION',
    SQ_NAME: 'null',
    CRM_LEAD_NUMBER: 'CRM4',
  },
];

describe('a list of sites', () => {
  it.each([
    ['12', '512,7'],
    ['MEERA', '512'],
    [' iyer', '512'],
    ['amit ', ''],
    ['crm4', '9'],
    ['null', ''],
    ['  ', '512,7,8,9'],
  ])('searched for "%s" keeps %s', (text, kept) => expect(ids(sitesContaining(SITES, text))).toBe(kept));

  it.each([
    ['Name', '9,8,512,7'],
    ['Date', '8,512,7,9'],
    ['Stage', '9,8,7,512'],
  ] as const)('sorted by %s is %s', (order, sorted) => expect(ids(sortedSites(SITES, order))).toBe(sorted));
});

describe("a site's card", () => {
  it.each([[' '], [null], ['null'], [undefined]])('has a name where the customer is %j', (CUSTOMER_NAME) =>
    expect(nameOf({ SITE_ID: '7', CUSTOMER_NAME })).toBe('Site 7'),
  );

  it.each([
    ['DESIGNER', 'RED', 'DESIGNER', true, 'red'],
    ['DESIGNER', 'red', 'DESIGNER', true, undefined],
    ['DESIGNER', 'RED', 'D&O', true, 'grey'],
    ['OL', 'GREEN', 'DESIGNER', false, undefined],
    ['OL', 'GREEN', undefined, true, undefined],
  ])('of %s in %s, seen by %s (grey cards: %s), is %s', (OWNER_GROUP, COLOR_CODE, viewer, greyCards, tone) =>
    expect(toneOf({ SITE_ID: '1', OWNER_GROUP, COLOR_CODE }, viewer, { ...look, greyCards })).toBe(tone),
  );

  it('says that the CRM number is not uploaded only when it is the empty text', () => {
    const third = (CRM_LEAD_NUMBER?: string) => cellsOf({ SITE_ID: '1', CRM_LEAD_NUMBER }, 'white', look)[2];
    expect([third('CRM4'), third(''), third()]).toEqual([
      ['CRM_ID', 'CRM4'],
      ['', 'CRM_ID Not Uploaded'],
      ['CRM_ID', ''],
    ]);
  });

  it('has the follow-up date when grey, and an IB number where there is one', () => {
    const site = { SITE_ID: '1', FOLLOWUP_DATE_FORMATED: '2024-03-05' };
    const cells = (IBNUMBER: string) => Object.fromEntries(cellsOf({ ...site, IBNUMBER }, 'grey', look));
    expect(cells('IB-7')).toMatchObject({ 'Follow up date': '05-Mar-2024', 'IB-NUMBER': 'IB-7' });
    expect(cells('')).not.toHaveProperty('IB-NUMBER');
  });
});
