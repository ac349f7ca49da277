import { firstFailure } from '@services/writes/submitter';
import { expect, it } from 'vitest';
import { designGates, type VisitTasks } from './design-gate';

const steps = (...activities: string[]) =>
  activities.map((LAST_UPDATE_ACTIVITY) => ({ SITE_ID: '1', LAST_UPDATE_ACTIVITY }));
const site = { SITE_ID: '1', PROJECT_TYPE: 'Wardrobe' };
const ALL_DONE: VisitTasks = {
  site: { SITE_ID: '1', PROJECT_TYPE: 'Modular' },
  steps: steps('FOLLOWUP_DATE_UPDATE', 'COLLECT_SITE_VISIT_CHARGES'),
  isFormFilled: true,
  hasMeasurements: true,
  hasConditionImages: true,
};

it.each<[Partial<VisitTasks>, string | undefined]>([
  [{}, undefined],
  [{ site, isFormFilled: false }, undefined],
  [{ site, steps: [] }, 'Hi, Please update the follow-up date !'],
  [
    { steps: [], isFormFilled: false },
    'Follow up date should be updated either with same date or select a new follow up date !',
  ],
  [{ steps: steps('FOLLOWUP_DATE_UPDATE'), isFormFilled: false }, 'KRF is mandatory !'],
  [{ steps: steps('FOLLOWUP_DATE_UPDATE'), hasMeasurements: false }, 'Site Visit Charges are mandatory !'],
  [{ hasMeasurements: false, hasConditionImages: false }, 'Upload Site Measurement Images are mandatory !'],
  [{ hasConditionImages: false }, 'Capturing Site Condition Images are mandatory !'],
])('names the first open task of %j', (open, message) => {
  expect(firstFailure(designGates({ ...ALL_DONE, ...open }))).toBe(message);
});
