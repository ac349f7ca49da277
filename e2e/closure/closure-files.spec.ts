import { seedClosableSite, seedInstalledSite } from '../../backend/areas/closure/seed.ts';
import type { CommentDetails } from '../../src/services/records/documents/comment.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { chooseFiles, documentFile, pictureFile } from '../support/files.ts';
import { expect, test } from '../support/test.ts';

const WORKING = { comingFrom: 'site-closure-page' };
const QUESTION = 'Are you sure you want to delete the image?';

const tiles = (app: App) => app.screen.locator('app-document-tile');
const recorded = (backend: Backend) =>
  backend.sent('ADD_COMMENT2').map(({ body }) => body.COMMENT_DETAILS as CommentDetails);

test.use({ platform: 'android' });

test('pictures are filed under the tab on which they were chosen, and deleted one by one', async ({
  app,
  backend,
}) => {
  const lead = seedInstalledSite(backend.store);
  await app.signIn('SUPERVISOR');
  await app.openLead('ClosureImagesPage', lead, WORKING);
  await app.swipe('left');
  const release = backend.holdNext('POST files');
  await chooseFiles(app.button('Choose files'), pictureFile('door.png'), pictureFile('wall.png'));
  await backend.lastSent('ADD_COMMENT2');
  await app.pressBack();
  await app.tab('WARRANTY CARD').click();
  release();
  await app.expectToast('Document Added Successfully.');
  await expect(app.screen).toContainText('No images yet.');

  expect(
    recorded(backend)
      .map(({ CREATE_TIMESTAMP }) => CREATE_TIMESTAMP.slice(14))
      .sort(),
  ).toEqual(['1', '2']);
  expect(recorded(backend)[1]).toMatchObject({
    BLOCK_ID: lead.SITE_ID,
    COMMENT_TITLE: 'SITE_CLOSURE_IMAGES',
    PAGE_TITLE: 'SiteClosureUploadImagePage',
    COMMENT_BODY: 'OUTSIDE',
    COMMENT_TAG: ['#SITE_CLOSURE', '#KITCHEN', '#OUTSIDE'],
    KEYS: [{}, {}, { ID: 'DL001' }, { ID: 'PENDING' }, { ID: 'KITCHEN', TYPE: 'IMAGE_TYPE' }],
  });

  await app.tab('OUTSIDE').click();
  await app.screen.getByRole('button', { name: /^Remove.*door/ }).click();
  await app.answer(QUESTION, 'YES');
  await app.expectToast('Document Deleted Successfully.');
  await expect(tiles(app)).toHaveText([/wall/]);
  await app.screen.getByRole('button', { name: /^Open/ }).click();
  await app.button('Delete', app.overlay).click();
  await app.answer(QUESTION, 'YES');
  await app.expectToast('Image Deleted Successfully.');
  await expect(app.screen).toContainText('No images yet.');
});

test('documents wait for the lead, and show although one of the batch failed', async ({ app, backend }) => {
  const lead = seedInstalledSite(backend.store);
  await app.signIn('SUPERVISOR');
  backend.failNext('get_site');
  await app.openLead('ClosureDocumentsPage', lead, WORKING);
  await expect(app.button('Try again')).toBeVisible();
  await expect(app.button('Choose files')).toHaveCount(0);
  await app.button('Try again').click();

  backend.refuseNext('ADD_COMMENT2', 'Too large');
  await chooseFiles(app.button('Choose files'), documentFile('one.pdf'), documentFile('two.pdf'));
  await app.expectToast('1 of 2 files could not be uploaded. Too large');
  await expect(tiles(app)).toHaveText([/Type : Document_Type_1/]);

  await app.field('Select Type Of Documents').selectOption('Cleaning Form');
  await chooseFiles(app.button('Take a photo'), pictureFile('photo.png'));
  await expect(tiles(app)).toHaveCount(2);
  expect(recorded(backend).at(-1)).toMatchObject({
    COMMENT_TITLE: 'SITE_CLOSURE_DOCUMENTS',
    PAGE_TITLE: 'SiteClosureUploadDocumentPage',
    CREATE_TIMESTAMP: expect.stringMatching(/^\d{14}10$/),
    KEYS: expect.arrayContaining([{ ID: 'Cleaning Form', TYPE: 'DOCUMENT_TYPE' }]),
  });
});

test('from the site history, the documents are only listed', async ({ app, backend }) => {
  const lead = seedClosableSite(backend.store);
  await app.signIn('SUPERVISOR');
  await app.openLead('ClosureDocumentsPage', lead, { comingFrom: 'HISTORY1' });
  await expect(app.screen.getByRole('banner')).toContainText(lead.SQ_NAME ?? '');
  await expect(tiles(app)).toHaveText([/qc-checklist.pdf.*Type : QC checklist/]);
  await expect(app.screen.getByRole('combobox')).toHaveCount(0);
  await expect(app.screen.getByRole('button')).toHaveCount(2);
});
