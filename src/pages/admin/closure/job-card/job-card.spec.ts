import { siteUpdate } from '@services/admin/sites/site-update';
import { workItems } from '@services/records/installation/site-work';
import type { StoredUser } from '@services/session/admin-user';
import { firstFailure } from '@services/writes/submitter';
import { expect, it } from 'vitest';
import { EMPTY_CARD, jobCardChecks, jobCardRecord, jobCardStep, withWorkDates } from './job-card';

const user = { PCode: 'P1', USERID: '', FIRST_NAME: 'Asha', LAST_NAME: '', DEALER_DATA: '' } as StoredUser;
const site = {
  SITE_ID: '7',
  AGENT_CODE: 'DL2',
  BOOK_KITCHEN_DATE: 'null',
  KITCHEN_READY_DATE_FORMATED: '2024-03-05',
};

it('asks for the entries in the order of the screen', () => {
  const card = { ...EMPTY_CARD };
  for (const [entry, message] of [
    ['installerCode', 'Please Specify Installer Code..!!'],
    ['counterTop', 'Please Select Counter Top..!!'],
    ['counterTopCode', 'Please Specify Counter Top Code..!!'],
    ['installationDate', 'Select Installation Date..!!'],
    ['installationCheckDate', 'Select Installation Check Date..!!'],
    ['jobCompletionDate', 'Select Job Completion Date..!!'],
    ['jfcDate', 'Select JCF Date..!!'],
    ['usableDate', 'Select Usable Date..!!'],
  ] as const) {
    expect(firstFailure(jobCardChecks(card))).toBe(message);
    card[entry] = 'filled';
  }
  expect(firstFailure(jobCardChecks(card))).toBeUndefined();
});

it('takes the latest day of a work, but not over one that was picked', () => {
  const done = ['Material Checking Done', 'Kitchen Usable', 'Kitchen Usable'].map((WORK_DONE, index) => ({
    POSITION_OF_WORK: index,
    WORK_DONE,
    WORK_DATE: `day ${index}`,
  }));
  expect(withWorkDates({ ...EMPTY_CARD, installationDate: 'picked' }, done)).toMatchObject({
    installationDate: 'picked',
    usableDate: 'day 2',
  });
});

it('sends the day of a work as the service spells it', () => {
  const WORK_DATE = '2026/12/19 10:44:48';
  const done = workItems.read([{ POSITION_OF_WORK: 1, WORK_DONE: 'Kitchen Usable', WORK_DATE }]);
  expect(withWorkDates(EMPTY_CARD, done!).usableDate).toBe(WORK_DATE);
});

it.each([
  ['', ''],
  ['{"DEALER_CODE":"DL2"}', ''],
  ['[{"DEALER_CODE":"DL1","DEALER_NAME":"One"}]', ''],
  ['[{"DEALER_CODE":"DL1","DEALER_NAME":"One"},{"DEALER_CODE":"DL2","DEALER_NAME":"Two"}]', 'Two'],
])('with the dealer list %j the store is %j', (DEALER_DATA, STORE_NAME) => {
  expect(jobCardRecord(site, EMPTY_CARD, { ...user, DEALER_DATA })).toMatchObject({
    STORE_NAME,
    SUPERVISOR_NAME: 'Asha',
    BOOKING_DATE: '',
  });
});

it('sends the booking date back as it came, and the ready date from its companion', () => {
  expect(siteUpdate(site, user, jobCardStep(site))).toMatchObject({
    BOOK_KITCHEN_DATE: 'null',
    KITCHEN_READY_DATE: '2024-03-05',
  });
});
