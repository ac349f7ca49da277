import type { PlannedVisitRow } from '@services/records/planner/visit-plan';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { cardsOf } from './planner-cards';
import { searchRows, type SiteRow, type VisitCard } from './planner-rows';

const SLOTS = { 1: '09-11', 2: '11-13', 3: '14-16', 4: '16-18' };
const [PHASE_1, PHASE_2] = ['Installation Phase 1', 'Installation Phase 2'];
const BOTH = 'Installation Phase 1 & Phase 2';

function visit(hours: string, more: Partial<PlannedVisitRow> = {}): PlannedVisitRow {
  return {
    SITE_ID: '42',
    VISIT_TYPE: 'SELF_VISIT',
    SUPERVISOR_ID: 'P1',
    CREATED_BY: 'P1',
    VISIT_DATE_FROM: '2024-03-05',
    VISIT_DATE_TO: '2024-03-05',
    VISIT_TIME_FROM: `${hours.slice(0, 2)}:00:00`,
    VISIT_TIME_TO: `${hours.slice(3)}:00:00`,
    ...more,
  };
}

function slot(
  when: keyof typeof SLOTS | `${string}-${string}`,
  reason?: string,
  more?: Partial<PlannedVisitRow>,
) {
  const CARPENTER_VISIT_DONE = reason ? [{ NAME: reason }] : [];
  const hours = typeof when === 'number' ? SLOTS[when] : when;
  return visit(hours, { VISIT_TYPE: 'CARPENTER_VISIT', CARPENTER_ID: 7, CARPENTER_VISIT_DONE, ...more });
}

const allDay = (...reasons: string[]) =>
  ([1, 2, 3, 4] as const).map((n) => slot(n, reasons[n % reasons.length]));

// prettier-ignore
it.each<[string, PlannedVisitRow[], string[]]>([
  ['four slots of one reason', allDay('Service'), ['Full Day, Service']],
  ['four slots of two phases', allDay(PHASE_1, PHASE_2), [`Full Day, ${BOTH}`]],
  ['two slots of one phase', [slot(1, PHASE_1), slot(2, PHASE_1)], [`Slot 1 & 2, ${PHASE_1}`]],
  ['two slots of two phases', [slot(3, PHASE_1), slot(4, PHASE_2)], [`Slot 3 & 4, ${BOTH}`]],
  ['slots out of order, of an unknown reason', [slot(3, 'Polish'), slot(1, 'Polish'), slot(4, 'Polish')], ['Slot 3 & 1 & 4, Polish']],
  ['odd times among slots', [slot('10-12', 'Service'), slot(4, 'Service')], ['Slot 4, Service']],
  ['two reasons', [slot(1, 'Service'), slot(2, 'Miscelleneous'), slot(3, 'Service')], ['Slot 1 & 3, Service', 'Slot 2, Miscelleneous']],
  ['two carpenters', [slot(1, 'Service'), slot(2, 'Service', { CARPENTER_ID: 8 })], ['Slot 1, Service', 'Slot 2, Service']],
  ['two sites', [slot(1, 'Service'), slot(2, 'Service', { SITE_ID: '43' })], ['Slot 1, Service', 'Slot 2, Service']],
  ['two days', [slot(1, 'Service'), slot(1, 'Service', { VISIT_DATE_FROM: '2024-03-06' })], ['Slot 1, Service', 'Slot 1, Service']],
  ['slots without a reason', [slot(1), slot(2)], ['Slot 1, ', 'Slot 2, ']],
  ['single rows', [slot('09-18', 'Service'), slot('10-12', 'Polish')], ['Full Day, Service', ', ']],
  ['a visit of the administrator build', [slot('10-12', 'Kitchen / Wardrobe Installation')], [', Kitchen / Wardrobe Installation']],
  ["a supervisor's visits, which come first", [slot(1, 'Service'), visit('14-18'), visit('09-13'), visit('09-11')], ['Second Half, ', 'First Half, ', ', ', 'Slot 1, Service']],
])('the cards of %s', (_, rows, cards) => {
  const shown = (cardsOf(rows) as VisitCard[]).map((card) => [card.visitTime, card.InstallationPhase].join(', '));
  expect(shown).toEqual(cards);
});

describe('the search', () => {
  afterEach(() => vi.useRealTimers());

  const rows = [
    { SITE_ID: '10', SQ_NAME: 'Rao-Kitchen', CUSTOMER_NAME: 'Meera Shah', VISIT_TYPE: '' } as SiteRow,
    visit('09-13', { SITE_ID: '11', SQ_NAME: 'Shah-Vanity', VISIT_DATE_FROM: '2024-03-04' }),
    visit('09-13', { SITE_ID: '12', CUSTOMER_NAME: 'Asha Rao', VISIT_DATE_FROM: '2024-03-05T00:00:00Z' }),
  ];

  it.each([
    ['stops at the SQ names', 'RAO', ['10']],
    ['goes on to the customers when those are past', 'shah', ['10']],
    ["goes on to the site ids, and keeps today's visits", '1', ['10', '12']],
    ['may find nothing', 'vanity', []],
  ])('%s', (_, text, siteIds) => {
    vi.setSystemTime(new Date(2024, 2, 5, 23));
    expect(searchRows(rows, text).map((row) => row.SITE_ID)).toEqual(siteIds);
  });
});
