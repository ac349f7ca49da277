import type { App } from '../../support/app.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';

inAdminBuild();

async function openSection(app: App, heading: string) {
  const title = app.page.getByRole('heading', { name: heading, exact: true, level: 2 });
  const section = app.screen.locator('details', { has: title });
  await section.locator('summary').click();
  return section;
}

inBothForms(() => {
  test('a site in service shows its history, its files and its PDF', async ({ app, backend }) => {
    const site = backend.addSite({ CURRENT_STAGE: 'IN_SERVICE' });
    await app.signInAsAdmin();
    backend.refuseNext('SITE_HISTORY', 'Busy');
    await app.open('ServicesandfeedbackPage', { param1: site });
    await app.answer(/Site history fetching failed !.*Busy/, 'OK');
    await app.button('Try again').click();
    await app.step('Services Abd FeedbackForm').click();
    await app.field('U/w Services').check();
    await app.field('Acm Services').check();
    await expect(app.field('U/w Services')).toBeChecked();
    await app.pressBack();

    await app.button('View').click();
    await app.expectScreen('TaskHistoryPage');
    await app.idle();
    expect(backend.sent('SITE_HISTORY')).toHaveLength(2);
    await expect(await openSection(app, 'Book Kitchen')).toContainText(/Kitchen Booking.*Log Order/);
    await expect(await openSection(app, 'Dispatch')).toContainText(/Ordered : \d\d-\w{3}-\d{4}/);
    await expect(await openSection(app, 'Installation')).toContainText('Pending');
    await expect(await openSection(app, 'Misc Orders')).toContainText('No Past Miscellaneous Orders');

    backend.answerNext('DOWNLOAD_SITE_HISTORY', { RESPONSE_MESSAGE: 'OK' });
    await app.button('Download PDF').click();
    await app.answer('PDF generation failed !', 'OK');
    const opened = app.page
      .context()
      .waitForEvent('response', (reply) => reply.url().includes('site-history.pdf'));
    await app.button('Download PDF').click();
    expect((await opened).ok()).toBe(true);

    await app.button('Measurement Images').click();
    await app.expectScreen('SiteImagesPage');
  });
});

test('what could not be read does not count as empty, and absent parts do no harm', async ({
  app,
  backend,
}) => {
  await app.signInAsAdmin();
  backend.failNext('getSiteWorkMaster');
  await app.open('TaskHistoryPage', {
    param1: 'Anybody',
    param6: backend.addSite({ CURRENT_STAGE: 'INSTALLATION' }),
  });
  await expect(await openSection(app, 'Design')).toContainText('No steps have been recorded yet.');
  const installation = await openSection(app, 'Installation');
  await expect(installation).toContainText(/could not be loaded.*No visit has been planned/);
  const orders = await openSection(app, 'Misc Orders');
  await expect(orders).not.toContainText('No Past Miscellaneous Orders');

  await app.button('Try again', orders).click();
  await expect(orders).toContainText('No Past Miscellaneous Orders');
  await expect(installation).toContainText('Pending');
});
