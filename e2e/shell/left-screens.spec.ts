import { seedClosableSite } from '../../backend/areas/closure/seed.ts';
import { ProductCard } from '../support/product-card.ts';
import { expect, test } from '../support/test.ts';
import { WRITES } from '../whole-app/writes.ts';

const NOT_SENT = 'This step was not sent, as you had left before it asked:';

test('a question that waited for a note is not asked over the next site', async ({ app, backend }) => {
  const [lead, next] = [seedClosableSite(backend.store), seedClosableSite(backend.store)];
  await app.signIn('SUPERVISOR');
  await app.openLead('SiteClosureDetailPage', lead);
  await app.tab('Add Note').click();
  await app.button('Write a note').click();
  await app.field('Note').fill('Called');
  const release = backend.holdNext('ADD_COMMENT2');
  await app.button('Send').click();
  await backend.lastSent('ADD_COMMENT2');
  await app.pressBack();
  await app.tab('TO DO').click();
  await app.button('Close Site').click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.openLead('SiteClosureDetailPage', next);

  release();
  const name = `${lead.CUSTOMER_NAME} (${lead.SITE_ID})`;
  await app.expectToast(`${name} ${NOT_SENT} Do you want to close this site?`);
  await app.expectToast(`${name} Notes Added Successfully`);
  await expect(app.dialog).toHaveCount(0);

  // Once the screen is on top again, the step asks its question there, without the name of the site.
  await app.button('Back').click();
  await expect(app.screen).toHaveAttribute('data-params', new RegExp(lead.SITE_ID));
  await app.button('Close Site').click();
  await expect(app.dialog).not.toContainText(lead.SITE_ID);
  await app.answer('Do you want to close this site?', 'YES');
  await app.answer('The lead has been closed successfully.', 'OK');
  expect(backend.lead(lead.SITE_ID)?.CURRENT_STAGE).toBe('CLOSED');
  expect(backend.lead(next.SITE_ID)?.CURRENT_STAGE).toBe('SITE_CLOSURE');
});

test('a question in the middle of a write is asked for its own site only', async ({ app, backend }) => {
  const [lead, next] = [1, 2].map(() => backend.addLead({ CURRENT_STAGE: 'INSTALLATION' }));
  await app.signIn('SUPERVISOR');
  await app.openLead('CreateMiscOrderPage', lead!);
  const product = new ProductCard(app, 1);
  await product.fill('Shutter');
  await product.attach('gap.png');
  await app.field('Dealer').check();
  await app.button('Submit').click();
  await app.answer('Misc Order Details Captured Successfully !', 'OK');

  await app.openLead('CreateMiscOrderPage', lead!);
  await product.fill('Shutter');
  await product.attach('gap.png');
  await app.field('Dealer').check();
  const release = backend.holdNext('get_site');
  await app.button('Submit').click();
  await backend.lastSent('get_site');
  await app.pressBack();
  await app.openLead('InstallationStageDetailPage', next!);
  release();
  await app.expectToast(`(${lead!.SITE_ID}) ${NOT_SENT}`);
  await app.expectToast('Do you want to order them again?');
  await expect(app.dialog).toHaveCount(0);
  expect(backend.sent('add_miscorderdetails')).toHaveLength(1);
});

test('who leaves a move on its way, and makes it again, reads that it worked, and was sent once', async ({
  app,
  backend,
}) => {
  const { lead, tap } = await WRITES['the move to design']!.make(app, backend);
  const release = backend.holdNext('update_site');
  await tap();
  await backend.lastSent('update_site');
  await app.pressBack();
  await app.openLead('SiteVisitDetailPage', lead);
  await app.button('Initiate Design').click();
  await expect(app.loader).toBeVisible();
  release();
  await expect(app.dialog).toContainText('The lead has been moved to design stage.');
  await app.expectToast('Your last step has just moved this lead on.');
  await app.button('OK', app.dialog).click();
  await app.idle();
  await expect(app.dialog).toHaveCount(0);
  expect(backend.sent('update_site')).toHaveLength(1);
});

test('a success that is told over another site names its own', async ({ app, backend }) => {
  const [lead, next] = [seedClosableSite(backend.store), seedClosableSite(backend.store)];
  await app.signIn('SUPERVISOR');
  await app.openLead('SiteClosureDetailPage', lead);
  const release = backend.holdNext('update_site');
  await app.button('Close Site').click();
  await app.answer('Do you want to close this site?', 'YES');
  await backend.lastSent('update_site');
  await app.pressBack();
  await app.openLead('SiteClosureDetailPage', next);
  release();
  await expect(app.dialog).toContainText(`${lead.CUSTOMER_NAME} (${lead.SITE_ID})`);
  await app.answer('The lead has been closed successfully.', 'OK');
  await app.expectScreen('SiteClosureDetailPage', { leadId: next.SITE_ID, dealerCode: next.AGENT_CODE });
});
