import { expect, it } from 'vitest';
import { TestApp } from '../../../testing/test-app';
import { failureText } from '../../requests/replies';
import { SAVED_BEFORE } from '../../writes/only-one';
import { Leads } from './leads';

it('takes an empty reply for a stored step only where the lead has what the step leaves', async () => {
  const app = await TestApp.signedIn();
  const leads = app.get(Leads);
  const { SITE_ID, AGENT_CODE } = app.addDesign().lead;
  const seen = await leads.requireLead(SITE_ID, AGENT_CODE);
  const save = (KITCHEN_SIZE: string) =>
    leads.step(seen, (lead) => ({ ...lead, KITCHEN_SIZE, LAST_UPDATE_ACTIVITY: 'KITCHEN_SIZE_SUBMITTED' }));

  app.answerNext('update_site', null);
  await expect(save('110')).rejects.toThrow('Empty reply');
  app.traffic.interceptNext('update_site', async (proceed) => {
    await proceed();
    return Response.json(null);
  });
  expect(await save('120')).toMatchObject({ KITCHEN_SIZE: '120' });

  app.answerNext('update_zivav_lead', null);
  const assigned = leads.updateDetails(seen, 'UPDATE_CUST_ID', () => ({ CUST_ID: '9820000009' }));
  await expect(assigned).rejects.toThrow('Request failed');
});

it.each([
  'KITCHEN_SIZE',
  // A member that is never read back.
  'SERVICE_CLOSED_REMARKS',
])('says that the first try is stored, where whoever corrects its %s has moved the lead', async (entry) => {
  const app = await TestApp.signedIn();
  const leads = app.get(Leads);
  const { SITE_ID, AGENT_CODE } = app.addDesign().lead;
  const seen = await leads.requireLead(SITE_ID, AGENT_CODE);
  const book = (typed: string) =>
    leads
      .step(seen, (lead) => ({
        ...lead,
        [entry]: typed,
        CURRENT_STAGE: 'BOOK_KITCHEN',
        LAST_UPDATE_ACTIVITY: 'INITIATE_BOOK_KITCHEN',
      }))
      .catch(failureText);

  app.loseReply('update_site', 'get_site');
  expect(await book('110')).toContain('It may have been saved');
  expect(await leads.mayHaveGone(seen)).toBe(true);
  expect(await book('120')).toContain(SAVED_BEFORE);
  // A write that precedes the step says the same, if it names the step's activity.
  const preceding = (activity?: string) => leads.stillWhere(seen, undefined, activity).catch(failureText);
  expect(await preceding('INITIATE_BOOK_KITCHEN')).toContain(SAVED_BEFORE);
  expect(await preceding()).toContain('Your entry was not saved.');
  expect(await leads.requireLead(SITE_ID, AGENT_CODE)).toMatchObject({ [entry]: '110' });
});

it('makes a step from the lead as it is stored by then, and turns it down where something else bars it', async () => {
  const app = await TestApp.signedIn();
  const leads = app.get(Leads);
  const { lead } = app.addDesign();
  const seen = await leads.requireLead(lead.SITE_ID, lead.AGENT_CODE);
  const save = (KITCHEN_SIZE: string, bar?: string) =>
    leads
      .step(seen, (now) => ({ ...now, KITCHEN_SIZE, LAST_UPDATE_ACTIVITY: 'KITCHEN_SIZE_SUBMITTED' }), {
        barredBy: () => Promise.resolve(bar),
      })
      .catch(failureText);

  lead.FINISH_TYPE = "a colleague's";
  await save('110');
  expect(await save('120', 'Its design is locked.')).toBe('Its design is locked.');
  expect(lead).toMatchObject({ FINISH_TYPE: "a colleague's", KITCHEN_SIZE: '110' });

  lead.CURRENT_STAGE = 'BOOK_KITCHEN';
  // All the user's own tries were answered, so somebody else has moved the lead.
  expect(await leads.mayHaveGone(seen).catch(failureText)).toContain('This lead has moved on.');
});
