import { expect, it } from 'vitest';
import { firstFailure } from '../../writes/submitter';
import { expectedDateExist } from '../closure/closure-date';
import { siteUpdate } from '../sites/site-update';
import { stageMove } from '../sites/stage-mover';
import { deliveryChecks, emptyEntries } from './take-delivery';

it.each([
  ['DISPATCH', 'INITIATE_DISPATCH', 'null'],
  ['INSTALLATION', 'INITIATE_INSTALLATION', ''],
  ['SITE_CLOSURE', 'INITIATE_SITE_CLOSURE', ''],
  ['CLOSED', 'SITE_CLOSED', ''],
] as const)('the move to %s keeps the types and the lost reason', (stage, activity, closureDate) => {
  const site = {
    SITE_ID: '7',
    AGENT_CODE: 'DL002',
    OWNER: 'DL001',
    TOTAL_SITE_VALUE: 5000,
    LOST_REASON: 'Price',
    EXPECTED_CLOSURE_DATE: 'null',
    BOOK_KITCHEN_DATE: 'null',
    FOLLOWUP_DATE: 'null',
  };
  const body = siteUpdate(site, { PCode: 'P1', USERID: 'DL009' }, stageMove(stage));
  expect(body).toMatchObject({
    CURRENT_STAGE: stage,
    LAST_UPDATE_ACTIVITY: activity,
    AGENT_CODE: 'DL001',
    TOTAL_SITE_VALUE: 5000,
    EXPECTED_CLOSURE_DATE: closureDate,
    BOOK_KITCHEN_DATE: 'null',
    FOLLOWUP_DATE: '',
    LOST_REASON: 'Price',
    OWNER_GROUP: 'DESIGNER',
    PCODE: 'P1',
    CREATED_BY: '',
  });
  expect(body).not.toHaveProperty('SQ_NAME');
});

const setIn = (CURRENT_STAGE: string, LAST_UPDATE_ACTIVITY = 'EXPECTED_CLOSURE_DATE_UPDATE') => ({
  SITE_ID: '7',
  CURRENT_STAGE,
  LAST_UPDATE_ACTIVITY,
  EXPECTED_CLOSURE_DATE: '2024-03-05',
});

it.each([
  [[], false],
  [[setIn('DISPATCH', 'INITIATE_DISPATCH')], false],
  [[setIn('DISPATCH'), setIn('INSTALLATION', 'INITIATE_INSTALLATION')], true],
  [[setIn('DISPATCH'), setIn('INSTALLATION')], false],
  [[{ ...setIn('DISPATCH'), EXPECTED_CLOSURE_DATE: 'null' }], false],
])('only the last closure date counts, and only in its own stage: %j', (steps, counts) => {
  expect(expectedDateExist(steps, { SITE_ID: '7', CURRENT_STAGE: 'DISPATCH' })).toBe(counts);
});

it.each([
  [{ redBox: '2.5', blackBox: 'x' }, /Red Boxes/],
  [{ greenBox: '-1' }, /Green Boxes/],
  [{ redBox: '0' }, /cannot be 0/],
  [{ yellowBox: '3' }, /Remarks/],
  [{ yellowBox: '3', remarks: ' ' }, /Image Upload/],
])('names the first fault of a delivery: %j', (typed, message) => {
  expect(firstFailure(deliveryChecks({ ...emptyEntries(), ...typed }, false))).toMatch(message);
});
