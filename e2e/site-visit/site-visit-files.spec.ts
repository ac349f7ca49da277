import { seedVisitFiles } from '../../backend/areas/site-visit/site-visits.ts';
import { day } from '../../backend/dates.ts';
import { readImageList } from '../../backend/store/image-lists.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { documentFile, pictureFile, PictureList } from '../support/files.ts';
import { expect, test } from '../support/test.ts';
import { addVisit } from './visit.ts';

const REPAIR = 'Click NO to raise the issue with zivav team separately';

/** Opens a visit that has one file in each list. */
async function openWithFiles(app: App, backend: Backend, stray = '') {
  const lead = addVisit(backend);
  seedVisitFiles(backend.store, lead, stray);
  await app.signIn('DESIGNER');
  await app.openLead('SiteVisitDetailPage', lead);
  const listOf = (heading: string, eventType: string) =>
    Object.assign(new PictureList(app, heading), {
      /** The names of the stored files, taken from their captions. */
      stored: () =>
        readImageList(backend.store, lead.SITE_ID, eventType).map(
          (entry) => entry.IMAGE_CAPTION.split('-')[1],
        ),
    });
  return {
    kitchen: listOf('Kitchen Measurement', 'SITE_VISIT_KITCHEN_MEASUREMENT'),
    site: listOf('Site Condition', 'SITE_VISIT_SITE_CONDITION'),
    krf: listOf('KRF', 'SITE_VISIT_KRF'),
  };
}

test('a list whose read failed is read again before a file is added to it', async ({ app, backend }) => {
  // All three reads fail, since the lists are read at the same time and in any order.
  for (let list = 1; list <= 3; list++) backend.failNext('PUT image_uploaded');
  const { kitchen } = await openWithFiles(app, backend);
  await expect(app.screen.getByText('This list could not be read.')).toHaveCount(3);

  backend.failNext('PUT image_uploaded', 'The store is busy');
  await kitchen.choose(documentFile('wall.pdf'));
  await app.expectToast('The store is busy');
  expect(backend.sent('POST image_uploaded')).toEqual([]);

  await kitchen.choose(documentFile('wall.pdf'));
  await expect.poll(kitchen.stored).toEqual(['floor', 'wall']);
});

test('a damaged list is asked about until it is repaired, and loses no file', async ({ app, backend }) => {
  const { krf } = await openWithFiles(app, backend, '{"IMAGE_DATA":[]}');
  await app.answer(REPAIR, 'NO');
  await expect(krf.tiles).toHaveCount(0);

  await krf.choose(documentFile('signed.pdf'));
  await app.answer(REPAIR, 'YES');
  await expect.poll(krf.stored).toEqual(['requirements', 'signed']);
});

test('the files of a batch that arrive are written once, whatever the others do', async ({
  app,
  backend,
}) => {
  const { site } = await openWithFiles(app, backend);

  backend.failNext('files');
  await site.choose(
    ...['a', 'b', 'c'].map((name) => pictureFile(`${name}.png`)),
    documentFile('d.png', 'image/png'),
  );

  await expect.poll(site.stored).toHaveLength(3);
  await app.settle();
  expect(backend.sent('POST image_uploaded')).toHaveLength(1);
});

test('documents are deleted on their tile, pictures of the site only in the viewer', async ({
  app,
  backend,
}) => {
  const { kitchen, site, krf } = await openWithFiles(app, backend);
  await kitchen.choose(documentFile('wall.pdf'));
  await expect.poll(kitchen.stored).toHaveLength(2);

  await kitchen.remove('floor-plan');
  await app.answer('Are you sure you want to delete the Kitchen Measurement file?', 'YES');
  await app.expectToast('Kitchen Measurement Document Deleted Successfully.');

  await expect(site.card.getByRole('button', { name: /^Remove/ })).toHaveCount(0);
  await site.tile('bare-room').click();
  await app.button('Delete', app.overlay).click();
  await app.answer('Are you sure you want to delete the image?', 'YES');
  await expect(site.tiles).toHaveCount(0);
  expect([kitchen.stored(), site.stored(), krf.stored()]).toEqual([['wall'], [], ['requirements']]);
});

test.describe('on iOS', () => {
  test.use({ platform: 'ios' });

  test("a document goes unshrunk into the user's folder", async ({ app, backend }) => {
    const { kitchen } = await openWithFiles(app, backend);
    await kitchen.choose(pictureFile('sketch.png', 1000, 300));

    await expect(kitchen.tile('sketch').locator('img')).toHaveJSProperty('naturalWidth', 1000);
    expect((await backend.lastSent('files')).body.fileLoc).toMatch(`P1001/${day()}/`);
  });
});
