import type { Download } from '@playwright/test';
import { unzipSync } from 'fflate';
import { readFile } from 'node:fs/promises';
import { seedOtherDocument } from '../../backend/areas/desks/seed.ts';
import { day } from '../../backend/dates.ts';
import { seedImageList } from '../../backend/seed/pictures.ts';
import type { CommentDetails } from '../../src/services/records/documents/comment.ts';
import type { Backend } from '../support/backend.ts';
import { chooseFiles, documentFile, linkOpenedBy } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { openSite, orderAtTc, siteAtDc } from './desk.ts';

const filed = (backend: Backend) =>
  backend.sent('ADD_COMMENT2').map(({ body }) => body.COMMENT_DETAILS as CommentDetails);
const keys = (uploader: string) => [
  {},
  {},
  { ID: uploader, TYPE: 'UPLOADED_BY' },
  { ID: 'PENDING', TYPE: 'STATUS' },
  {},
];

inBothForms(() => {
  test('the design centre looks at pictures and uploads documents', async ({ app, backend }) => {
    const lead = siteAtDc(backend);
    const tiles = app.screen.locator('app-document-tile');
    seedImageList(backend.store, lead, 'SITE_VISIT_KITCHEN_MEASUREMENT', ['floor-plan'], 'stray');
    await openSite(app, 'DC_MANAGER', lead);
    await app.tab('Project Documents').click();
    await expect(app.screen).toContainText('No Data Found.');
    await app.tab('Site measurement images').click();
    await expect(tiles.locator('img.picture')).toHaveJSProperty('naturalWidth', 512);
    expect((await backend.lastSent('image_uploaded')).body).toMatchObject({ USER_ID: 'P1001' });
    expect(backend.sent('POST image_uploaded')).toEqual([]);

    await app.tab('other documents').click();
    await chooseFiles(
      app.button('Upload Document'),
      documentFile('plan.final.pdf'),
      documentFile('wall.dwg'),
    );
    await app.expectToast('Document Added Successfully.');
    await expect(tiles).toHaveCount(2);
    await expect(tiles.locator('img'), 'an unknown kind has no face').toHaveCount(1);
    await expect(app.screen).not.toContainText('Doc Type');
    expect(backend.sent('api/files').map(({ body }) => body)).toContainEqual(
      expect.objectContaining({ fileLoc: expect.stringMatching(`^P1015/${day()}/plan_\\d{14}$`) }),
    );
    expect(filed(backend)).toMatchObject([{ KEYS: keys('P1016') }, { KEYS: keys('P1016') }]);
    expect(new Set(filed(backend).map(({ CREATE_TIMESTAMP }) => CREATE_TIMESTAMP)).size).toBe(2);
  });
});

test('the tech check files a document and a drive link, and is warned of an old kit', async ({
  app,
  backend,
}) => {
  const { lead } = orderAtTc(backend);
  seedOtherDocument(backend.store, lead, 'first.kit', 3);
  const newest = seedOtherDocument(backend.store, lead, 'second.kit', 2);
  await openSite(app, 'TECH_CHECK_MANAGER', lead);
  await app.tab('Project Documents').click();
  await app.tab('OL documents').click();

  await chooseFiles(app.button('Choose files'), documentFile('checked.pdf'));
  await expect(app.screen.getByRole('group', { name: /checked/ })).toContainText('Doc Type : PENDING');
  await app.button('Drive link').click();
  await app.dialog.getByLabel('Drive link').fill('https://drive.example.com/kitchen');
  await app.dialog.getByLabel('Name').fill('Site videos');
  await app.answer('Please input valid drive link', 'Submit');
  await expect(app.screen.getByRole('group', { name: 'Site videos' })).toContainText('Doc Type : DRIVE LINK');
  expect(filed(backend)).toMatchObject([
    { KEYS: keys('P1017') },
    { KEYS: keys('P1017'), ATTACHMENT_URL: [] },
  ]);

  expect(await linkOpenedBy(app.button('Download second.kit'))).toContain(
    `${newest.split('/store/')[1]}?apikey=local`,
  );
  await app.button('Download first.kit').click();
  await app.answer('You are downloading the old kit file.', 'NO');
});

test("a late reply stays out of another tab's list", async ({ app, backend }) => {
  const { lead } = orderAtTc(backend);
  seedImageList(backend.store, lead, 'SITE_VISIT_KRF', ['floor-plan']);
  seedImageList(backend.store, lead, 'SITE_VISIT_SITE_CONDITION', ['bare-room']);
  await openSite(app, 'TECH_CHECK_EXECUTIVE', lead);
  const release = backend.holdNext('image_uploaded');
  await app.tab('Project Documents').click();
  await backend.lastSent('image_uploaded');
  await app.pressBack();
  await app.tab('Site condition images').click();
  await expect(app.screen.locator('app-document-tile')).toContainText(['bare-room']);

  const answered = app.page.waitForResponse(/image_uploaded/);
  release();
  await (await answered).finished();
  await expect(app.screen.locator('app-document-tile')).toHaveText([/bare-room/]);
});

test('the archive waits for a slow source, tells a failed one, keeps equal names and is made anew', async ({
  app,
  backend,
}) => {
  const { lead } = orderAtTc(backend);
  seedImageList(backend.store, lead, 'SITE_VISIT_SITE_CONDITION', ['bare-room']);
  seedOtherDocument(backend.store, lead, 'plan.pdf', 2);
  seedOtherDocument(backend.store, lead, 'plan.pdf', 1);
  await openSite(app, 'TECH_CHECK_EXECUTIVE', lead);
  const release = backend.holdNext('GET_COMMENT2');
  await app.page.route(/media/, (route) => route.abort());
  await app.tab('Documents Zip').click();

  const download = async () => {
    const saving = app.page.waitForEvent('download');
    await app.button('Download All Documents As Zip').click();
    return saving;
  };
  const namesIn = async (zip: Download) => Object.keys(unzipSync(await readFile(await zip.path()))).sort();
  const saving = download();
  await app.expectToast('Zip will not contain project media files');
  await expect(app.loader).toBeVisible();
  release();
  const zip = await saving;
  expect(zip.suggestedFilename()).toBe(`SiteID-${lead.SITE_ID}-Documents.zip`);
  expect(await namesIn(zip)).toEqual(['bare-room.png', expect.stringMatching(/^plan.+\.pdf$/), 'plan.pdf']);

  seedOtherDocument(backend.store, lead, 'filed since.pdf', 0);
  expect(await namesIn(await download())).toContain('filed since.pdf');
});
