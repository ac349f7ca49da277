import { seedClosableSite } from '../../backend/areas/closure/seed.ts';
import { chooseFiles, pictureFile } from '../support/files.ts';
import { expect, test } from '../support/test.ts';

test('a question that waited for a photo is not asked over the next site', async ({ app, backend }) => {
  const lead = seedClosableSite(backend.store);
  const next = seedClosableSite(backend.store);
  await app.signIn('SUPERVISOR');
  await app.openLead('SiteClosureDetailPage', lead);
  await app.step('Upload Other Site Closure Documents').click();
  const release = backend.holdNext('ADD_COMMENT2');
  await chooseFiles(app.button('Take a photo'), pictureFile('photo.png'));
  await backend.lastSent('ADD_COMMENT2');
  await app.pressBack();
  await app.button('Back').click();
  await app.button('Close Site').click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.openLead('SiteClosureDetailPage', next);
  release();
  await expect(app.toasts).toContainText(`(${lead.SITE_ID})`);
  await expect(app.toasts).toContainText('Do you want to close this site?');
  await expect(app.dialog).toHaveCount(0);
  await app.page.screenshot({ path: '/tmp/w57b-1.png' });
  expect(backend.lead(lead.SITE_ID)?.CURRENT_STAGE).toBe('SITE_CLOSURE');
});
