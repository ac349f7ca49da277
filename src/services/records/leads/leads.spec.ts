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
});

it.each([
  'KITCHEN_SIZE',
  // No reader knows it.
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
        ...{ [entry]: typed, CURRENT_STAGE: 'BOOK_KITCHEN', LAST_UPDATE_ACTIVITY: 'INITIATE_BOOK_KITCHEN' },
      }))
      .catch(failureText);

  app.loseReply('update_site', 'get_site');
  expect(await book('110')).toContain('It may have been saved');
  expect(await book('120')).toContain(SAVED_BEFORE);
  expect(await leads.requireLead(SITE_ID, AGENT_CODE)).toMatchObject({ [entry]: '110' });
});
