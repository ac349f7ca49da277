import { expect, test } from '../support/test.ts';

test('a screen that is opened before the tokens have come waits for them', async ({ app, backend }) => {
  const lead = backend.addLead({ CREATED_BY: 'P1006', PROJECT_TYPE: 'Full Home' });
  const release = backend.holdNext('platform/login');
  await app.signIn('ZOREZ_DESIGNER');
  await app.openLead('LeadQuotationDetailPage', lead);
  await expect(app.button('Book Now')).toBeVisible();

  release();
  expect((await backend.lastSent('api/projects')).headers.authorization).toMatch(/^Bearer .+/);
});
