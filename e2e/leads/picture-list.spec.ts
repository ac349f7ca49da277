import { day } from '../../backend/dates.ts';
import { seedImageList } from '../../backend/seed/pictures.ts';
import { readImageList } from '../../backend/store/image-lists.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { documentFile, linkOpenedBy, pictureFile, PictureList } from '../support/files.ts';
import { withoutReply } from '../support/lost-reply.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const REPAIR = 'Invalid image data found !';

/** Adds a colleague's lead with three pictures. */
function leadWithPictures(app: App, backend: Backend, stray = '') {
  const lead = backend.addLead({ CREATED_BY: 'P1019' });
  const drawings = ['green-kitchen', 'bare-room', 'floor-plan'] as const;
  const entries = seedImageList(backend.store, lead, 'LEAD_CREATION', [...drawings], stray);
  return {
    lead,
    entries,
    list: new PictureList(app, 'Reference Images'),
    stored: () => readImageList(backend.store, lead.SITE_ID, 'LEAD_CREATION'),
    open: async (designation = 'DESIGNER') => {
      await app.signIn(designation);
      await app.openLead('LeadCaptureDetailPage', lead);
    },
  };
}

inBothForms(() => {
  test('chosen pictures are shrunk, photos are not, and each batch is written once', async ({
    app,
    backend,
  }) => {
    const { lead, entries, list, stored, open } = leadWithPictures(app, backend);
    await open();

    await list.choose(pictureFile('IMG.2024.png', 1000, 333), pictureFile('sink.png'));
    await expect.poll(stored).toHaveLength(5);
    await expect(list.tile('-IMG-').locator('img')).toHaveJSProperty('naturalHeight', 170);
    expect(backend.sent('files').map(({ body }) => body.fileLoc)).toContainEqual(
      expect.stringMatching(`^${day()}/${lead.SITE_ID}-IMG-\\d\\d-\\d\\d-\\d{4} \\d{6}$`),
    );
    await expect(list.tile('-IMG-')).toHaveText(/\d{6}\.2024\s*\d\d-\d\d-\d{4} \| \d+:\d\d[AP]M/);

    await list.takePhoto(pictureFile('any.png', 1000, 333));
    await expect.poll(stored).toHaveLength(6);
    await list.tile('-photo-').scrollIntoViewIfNeeded();
    await expect(list.tile('-photo-').locator('img')).toHaveJSProperty('naturalWidth', 1000);
    expect((await backend.lastSent('files')).body.fileLoc).toMatch(`P1001/${day()}/${lead.SITE_ID}-photo-`);

    expect(stored().slice(0, 3)).toEqual(entries);
    expect(new Set(backend.sent('PUT image_uploaded').map(({ body }) => body.USER_ID))).toEqual(
      new Set(['P1019']),
    );
    expect(backend.sent('POST image_uploaded').map(({ body }) => body.USER_ID)).toEqual(['P1001', 'P1001']);
  });

  test('a refused deletion can be tried again, and takes only the picture shown', async ({
    app,
    backend,
  }) => {
    const { entries, list, stored, open } = leadWithPictures(app, backend);
    await open();
    await list.tile('bare-room').click();
    await expect(app.overlay.getByRole('heading', { name: '2 / 3' })).toBeVisible();
    expect(await linkOpenedBy(app.button('Download', app.overlay))).toMatch(
      /zivav_blob_url.*bare-room.png\?apikey=/,
    );

    backend.refuseNext('POST image_uploaded', 'The site is locked');
    for (const toast of ['The site is locked', 'Image Deleted Successfully.']) {
      await expect(list.tiles).toHaveCount(3);
      await app.button('Delete', app.overlay).click();
      await app.answer('Are you sure you want to delete the image?', 'YES');
      await app.expectToast(toast);
    }
    await expect(list.tiles).toHaveCount(2);
    expect(stored()).toEqual([entries[0], entries[2]]);
  });
});

test('a picture is gone also when the viewer was left during its deletion', async ({
  app,
  backend,
  page,
}) => {
  const { list, open } = leadWithPictures(app, backend);
  await open();
  await list.tile('bare-room').click();
  const release = backend.holdNext('POST image_uploaded');
  await app.button('Delete', app.overlay).click();
  await app.answer('Are you sure you want to delete the image?', 'YES');
  await backend.lastSent('POST image_uploaded');
  // The first Escape only closes the loader, and the second one closes the viewer.
  await page.keyboard.press('Escape');
  await expect(app.loader).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(app.overlay).toHaveCount(0);
  release();

  await expect(list.tiles).toHaveText([/green-kitchen/, /floor-plan/]);
});

test('files that fail do not cost the rest of their batch', async ({ app, backend }) => {
  const { list, stored, open } = leadWithPictures(app, backend);
  await open();

  backend.failNext('files');
  backend.answerNext('files', { status: 'failed' });
  const release = backend.holdNext('files');
  await list.choose(
    ...['a', 'b', 'c'].map((name) => pictureFile(`${name}.png`)),
    documentFile('d.png', 'image/png'),
  );
  await backend.lastSent('files', 3);
  await expect(app.loader).toBeVisible();
  release();

  await expect.poll(stored).toHaveLength(4);
  await app.settle();
});

test("an iPhone's photo that the browser can't draw is sent as it was taken", async ({ app, backend }) => {
  const { list, stored, open } = leadWithPictures(app, backend);
  await open();
  await list.choose(documentFile('IMG_7.HEIC', 'image/heic'));
  await expect.poll(stored).toHaveLength(4);
  expect((await backend.lastSent('files')).body.fileData).toMatchObject({ name: 'IMG_7.HEIC' });
});

test('a list that could not be read is never overwritten', async ({ app, backend }) => {
  const { list, stored, open } = leadWithPictures(app, backend);
  backend.failNext('PUT image_uploaded');
  await open();
  await expect(list.card).toContainText('This list could not be read.');

  backend.answerNext('PUT image_uploaded', { SUCCESS: 1, USER_DATA: '{"IMAGE_DATA":[' });
  await list.choose(pictureFile('sink.png'));
  await app.expectToast('Invalid images uploaded.Please contact zivav team!');
  expect(backend.sent('files')).toEqual([]);

  await list.choose(pictureFile('sink.png'));
  await expect.poll(stored).toHaveLength(4);
});

test('a damaged list takes no upload until it is repaired', async ({ app, backend }) => {
  const { entries, list, stored, open } = leadWithPictures(app, backend, '{"IMAGE_DATA":[]}');
  await open();
  await app.answer(REPAIR, 'NO');
  await list.choose(pictureFile('sink.png'));
  await app.answer(REPAIR, 'NO');
  await app.expectToast('Invalid images uploaded.');
  expect(backend.sent('POST image_uploaded')).toEqual([]);

  await list.choose(pictureFile('sink.png'));
  await app.answer(REPAIR, 'YES');
  await expect.poll(stored).toHaveLength(4);
  expect(backend.sent('POST image_uploaded')[0]?.body.IMAGE_DATA).toEqual(entries);
});

test('a D&O user can look and zoom, but neither add nor delete', async ({ app, backend, page }) => {
  const { list, open } = leadWithPictures(app, backend);
  await open('DNO');
  await expect(app.button('Choose pictures')).toBeDisabled();
  await expect(app.button('Take a photo')).toBeDisabled();

  await list.tile('floor-plan').click();
  const picture = app.overlay.getByRole('img');
  await picture.hover();
  await expect(app.button('Delete', app.overlay)).toHaveCount(0);
  await page.mouse.wheel(0, -300);
  await expect(picture).toHaveAttribute('style', /scale\(2\)/);
  await app.button('Close', app.overlay).click();
  await expect(app.overlay).toHaveCount(0);
});

test('a reply without a list is a failed read, and an unrecorded file is not shown', async ({
  app,
  backend,
}) => {
  const { list, open } = leadWithPictures(app, backend);
  backend.answerNext('PUT image_uploaded', { SUCCESS: 1 });
  await open();
  await expect(list.card).toContainText('This list could not be read.');

  backend.refuseNext('POST image_uploaded', 'The site is locked');
  await list.choose(pictureFile('sink.png'));
  await app.expectToast('The site is locked');
  await expect(list.tiles).toHaveCount(3);
});

test.describe('on a phone, where Back closes the loader', () => {
  test.use({ platform: 'android' });

  test('a second deletion does not bring back the picture of a slow first one', async ({ app, backend }) => {
    const { entries, list, stored, open } = leadWithPictures(app, backend);
    await open();
    const release = backend.holdNext('POST image_uploaded');
    await list.tile('bare-room').click();
    await app.button('Delete', app.overlay).click();
    await app.answer('Are you sure you want to delete the image?', 'YES');
    await expect(app.loader).toBeVisible();
    await app.pressBack();
    await expect(app.loader).toBeHidden();
    await app.pressBack();
    await expect(app.overlay).toHaveCount(0);

    // The question about the second picture waits until the first deletion has ended.
    await list.tile('floor-plan').click();
    await app.button('Delete', app.overlay).click();
    release();
    await app.answer('Are you sure you want to delete the image?', 'YES');
    await expect.poll(stored).toEqual([entries[0]]);
  });
});

test('a null caption hides no picture', async ({ app, backend }) => {
  const { entries, list, open } = leadWithPictures(app, backend);
  const IMAGE_DATA = [{ ...entries[0], IMAGE_CAPTION: null }, null, entries[1]];
  backend.answerNext('PUT image_uploaded', { SUCCESS: 1, USER_DATA: JSON.stringify({ IMAGE_DATA }) });
  await open();
  await expect(list.tiles).toHaveCount(2);
});

test('a photo that could not be sent stays, also when its screen was left', async ({ app, backend }) => {
  const { lead, list, stored, open } = leadWithPictures(app, backend);
  await open();
  await expect(list.tiles).toHaveCount(3);
  // Only the upload fails: without any network, a browser could not download the app's part for the camera.
  await app.page.route(/\/files$/, (route) => route.abort());
  await list.takePhoto();
  await app.expectToast('No connection');
  await app.button('Back').click();
  await app.page.unroute(/\/files$/);
  backend.refuseNext('POST image_uploaded', 'The site is locked');
  await expect(app.screen).toContainText('photo.png was not sent.');
  await app.button('Try again to send').click();
  await app.expectToast('The site is locked');

  await app.openLead('LeadCaptureDetailPage', lead);
  await app.button('Try again to send').click();
  await expect(list.tiles).toHaveCount(4);
  await expect(app.button('Try again to send')).toHaveCount(0);
  expect(stored()).toHaveLength(4);
  expect(backend.sent('files')).toHaveLength(1);
});

test('a picture that was stored without an answer is not offered again', async ({ app, backend }) => {
  const { lead, list, open } = leadWithPictures(app, backend);
  await open();
  await app.page.clock.install();
  const choose = (name: string) =>
    withoutReply(app, backend, 'POST image_uploaded', () => list.choose(pictureFile(name)));
  await choose('sink.png');
  await expect(app.screen).toContainText('sink.png was not sent.');
  await app.page.clock.fastForward(20_000);
  await app.expectToast('has been saved after all');
  await expect(app.screen).not.toContainText('not sent.');

  await choose('hob.png');
  await expect(app.screen).toContainText('hob.png was not sent.');
  await app.openLead('LeadCaptureDetailPage', lead);
  await expect(list.tiles).toHaveCount(5);
  await expect(app.screen).not.toContainText('not sent.');
});
