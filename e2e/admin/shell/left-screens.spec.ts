import { upload } from '../../support/admin-uploads.ts';
import { pictureFile } from '../../support/files.ts';
import { expect, inAdminBuild, test } from '../../support/test.ts';

inAdminBuild();

const WITH_APPROVER = { CURRENT_STAGE: 'D&O_APPROVAL', OWNER: 'D&O', OWNER_GROUP: 'D&O' } as const;

for (const [isRefused, told] of [
  [false, 'Your Order is logged'],
  [true, 'Site is locked'],
] as const)
  test(`"${told}" names its site above another one`, async ({ app, backend }) => {
    const [site, next] = [backend.addSite(WITH_APPROVER), backend.addSite(WITH_APPROVER)];
    await app.signInAsAdmin({ DESIGNATION: 'DNO' });
    await app.open('DnoSiteDetailPage', { param1: site });
    if (isRefused) backend.refuseNext('UPDATE_SITE', told);
    const release = backend.holdNext('getSite');
    await app.button('Log Order').click();
    await app.answer('Send site for Order logging?', 'Yes');
    await expect(app.loader).toBeVisible();
    await app.pressBack();
    await app.open('DnoSiteDetailPage', { param1: next });
    release();
    await expect(app.dialog).toContainText(`${site.CUSTOMER_NAME} (${site.SITE_ID})`);
    await app.answer(told, isRefused ? 'OK' : 'Ok');
    await app.expectScreen('DnoSiteDetailPage', { param1: next });
  });

test('who leaves a step on its way, and takes it again, reads that it worked, and was sent once', async ({
  app,
  backend,
}) => {
  const site = backend.addSite(WITH_APPROVER);
  const release = backend.holdNext('UPDATE_SITE');
  await app.signInAsAdmin({ DESIGNATION: 'DNO' });
  await app.open('DnoSiteDetailPage', { param1: site });
  await app.button('Log Order').click();
  await app.answer('Send site for Order logging?', 'Yes');
  await backend.lastSent('UPDATE_SITE');
  await app.pressBack();
  await app.open('DnoSiteDetailPage', { param1: site });
  await app.button('Log Order').click();
  await expect(app.loader).toBeVisible();
  await app.acceptWhenever('Your Order is logged');
  release();
  await app.answer('Your last step has just moved this lead on.', 'OK');
  await app.idle();
  expect(backend.sent('UPDATE_SITE')).toHaveLength(1);
});

test('a choice stays until it is made, whatever else is stored about the site', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DESIGN' });
  await app.signInAsAdmin();
  await app.open('DcDocumentsPage', { param1: site });
  const release = backend.holdNext('ADD_COMMENT2');
  await upload(app, [pictureFile('plan.png')]);
  await backend.lastSent('ADD_COMMENT2');
  await app.pressBack();
  await app.open('DcChoicePage', { param1: site });
  release();
  await app.idle();
  await app.expectScreen('DcChoicePage');
  await expect(app.step('Bypass DC')).toBeVisible();
});
