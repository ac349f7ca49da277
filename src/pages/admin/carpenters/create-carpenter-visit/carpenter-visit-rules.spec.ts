import type { VisitPlanRow } from '@services/admin/planner/visit-plan-record';
import type { CarpenterRecord } from '@services/records/carpenters/carpenter';
import { firstFailure } from '@services/writes/submitter';
import { expect, it } from 'vitest';
import { type CarpenterVisit, showVisits, visitChecks } from './carpenter-visit-rules';

const may = (day: string) => day && `2026-05-${day}`;

const planned = (
  [
    [1, '12', '14'],
    [2, '01', '20'],
    [2, '01', '20'],
    [3, '08', '10'],
    [4, '25', ''],
  ] as const
).map(
  ([VISIT_ID, from, to]) =>
    ({ VISIT_ID, VISIT_DATE_FROM: may(from), VISIT_DATE_TO: may(to) }) as VisitPlanRow,
);

it.each([
  ['', '14', []],
  ['13', '', [1, 2, 2, 4]],
  ['10', '12', [2, 3, 1]],
  ['21', '24', []],
  ['21', '25', [4]],
  ['14', '12', []],
])('from "%s" to "%s" the visits %j are planned already', (from, to, ids) => {
  expect(showVisits(planned, may(from), may(to)).map(({ VISIT_ID }) => VISIT_ID)).toEqual(ids);
});

it.each<[Partial<CarpenterVisit>, string | undefined]>([
  [{}, undefined],
  [{ carpenter: undefined, helpers: [] }, 'Select Carpenter to be assigned..!!'],
  [{ helpers: [], visitReason: '' }, 'Select atleast one Helper..!!'],
  [{ visitReason: '', fromDate: '' }, 'Select atleast one reason of visit..!!'],
  [{ fromDate: '', toDate: '' }, 'From Date is mandatory'],
  [{ toDate: '', fromTime: '' }, 'To Date is mandatory'],
  [{ fromTime: '', toTime: '' }, 'Select your Start Time..!!'],
  [{ toTime: '', toDate: may('01') }, 'Select your End Time..!!'],
  [{ toDate: may('01') }, 'From Date canot be after To Date'],
])('a visit with %j gives %s', (changes, message) => {
  const visit = {
    carpenter: {} as CarpenterRecord,
    helpers: [''],
    visitReason: 'Installation',
    fromDate: may('02'),
    toDate: may('02'),
    fromTime: '15:00',
    toTime: '09:00',
  };
  expect(firstFailure(visitChecks({ ...visit, ...changes }))).toBe(message);
});
