import type { VisitPlanRow } from '@services/admin/planner/visit-plan-record';
import { expect, it } from 'vitest';
import { ongoingCarpenter, ongoingSites } from './planner-lines';

const done = (...days: string[]) => days.map((day) => ({ NAME: `on ${day}`, VISIT_DATE: `2026-05-${day}` }));

it('a site shows its first visit, and the last later one as the next', () => {
  const visit = (SITE_ID: string | number, ...days: string[]) =>
    ({ SITE_ID, SUPERVISIOR_VISIT_DONE: done(...days) }) as VisitPlanRow;
  const lines = ongoingSites([
    visit('7', '02', '20'),
    visit(8, '05'),
    visit(7, '03', '10', '01'),
    visit(7, '02'),
    visit(9),
  ]);
  expect(lines.map(({ last, next }) => [last?.NAME, next?.NAME])).toEqual([
    ['on 02', 'on 10'],
    ['on 05', undefined],
    [undefined, undefined],
  ]);
});

it('only running carpenter visits show, one for each site', () => {
  const visit = (SITE_ID: number, VISIT_DATE_TO: string, ...days: string[]) =>
    ({ SITE_ID: String(SITE_ID), VISIT_DATE_TO, CARPENTER_VISIT_DONE: done(...days) }) as VisitPlanRow;
  const visits = [
    visit(1, '2026-05-19', '01'),
    visit(2, '2026-05-20', '02', '03'),
    visit(3, '2026-05-21', '04'),
    visit(3, '2026-06-05', '05', '06'),
    visit(3, '2026-06-09'),
  ];
  expect(
    ongoingCarpenter(visits, '2026-05-20').map((line) => [line.VISIT_DATE_TO, line.activity?.NAME]),
  ).toEqual([
    ['2026-05-20', 'on 02'],
    ['2026-06-05', 'on 06'],
  ]);
});
