import { expireTokens } from '../../backend/areas/design/platform-tokens.ts';
import { openFrame } from '../support/planner.ts';
import { expect, test } from '../support/test.ts';
import { leadWithPlans, openDesigns } from './lead-designs.ts';

test('a screen that is opened before the tokens have come waits for them', async ({ app, backend }) => {
  const lead = backend.addLead({ CREATED_BY: 'P1006', PROJECT_TYPE: 'Full Home' });
  const release = backend.holdNext('platform/login');
  await app.signIn('ZOREZ_DESIGNER');
  await app.openLead('LeadQuotationDetailPage', lead);
  await expect(app.button('Book Now')).toBeVisible();

  release();
  expect((await backend.lastSent('api/projects')).headers.authorization).toMatch(/^Bearer .+/);
});

test('a drawing outlives a changed password, for which the user signs in again', async ({ app, backend }) => {
  const planner = await openFrame(app, backend.addLead({ CURRENT_STAGE: 'DESIGN' }));
  await backend.lastSent('platform/login');
  backend.user('DESIGNER').password = 'another';
  expireTokens(backend.store, 'access');
  expireTokens(backend.store, 'refresh');
  await planner.press('Save');
  await app.field('Password', app.dialog).fill('another');
  await app.button('Login', app.dialog).click();
  await expect(planner.status).toHaveText('Saved');
  expect(await app.toasts.innerText()).toBe('');
});

test('tokens that could not be had at the sign-in are fetched when they are needed', async ({
  app,
  backend,
}) => {
  backend.failNext('platform/login');
  const cards = await openDesigns(app, leadWithPlans(backend, 1));
  await app.expectToast('Access token refreshed,Please try again!');
  await app.button('Try again').click();
  await cards.press('Plan 1', 'Delete design');
  await app.answer('Design Name - Plan 1', 'YES');
  await app.expectToast('Design Plan 1 deleted successfully.');
});
