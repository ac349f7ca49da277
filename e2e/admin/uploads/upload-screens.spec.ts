import { seedComment } from '../../../backend/seed/comments.ts';
import { keysOf, listedFiles, sentComments, upload } from '../../support/admin-uploads.ts';
import { chooseFiles, documentFile, pictureFile } from '../../support/files.ts';
import { withoutReply } from '../../support/lost-reply.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';

inAdminBuild();

inBothForms((isPhone) => {
  test("a site's picture sets are kept apart, and only shown from the task history", async ({
    app,
    backend,
  }) => {
    const param1 = backend.addSite({ CURRENT_STAGE: 'SITE_VISIT' });
    const tiles = app.screen.locator('app-document-tile');
    await app.signInAsAdmin();
    await app.open('SiteImagesPage', { param1, param2: 'Reference Images', param3: 'SitevisitdetailPage' });
    await expect(app.button('Camera')).toHaveCount(isPhone ? 1 : 0);
    await chooseFiles(app.button(isPhone ? 'Gallery' : 'Upload'), pictureFile('a.png'), pictureFile('b.png'));
    await expect(tiles).toHaveCount(2);
    expect(sentComments(backend)[0]).toMatchObject({
      COMMENT_TITLE: 'IMAGE_UPLOAD',
      COMMENT_BODY: 'Image Uploaded',
      COMMENT_TYPE: 'LEAD_CAPTURE',
      PAGE_TITLE: 'Reference Images',
      COMMNENTED_BY: '',
      KEYS: [{ TYPE: 'CUST_ID' }, { TYPE: 'SITE_ID' }],
      COMMENT_TAG: ['#SITE_VISIT', `#${param1.SITE_TYPE}`],
    });
    expect((await backend.lastSent('VazuzIruzoz')).body['API']).toBe(
      isPhone ? 'DOCUMENT_UPLOAD' : 'IMAGE_UPLOAD',
    );
    await app.idle();

    await app.open('SiteImagesPage', { param1, param2: 'Upload Site Measurement Images' });
    await expect(app.screen).toContainText('Nothing has been uploaded yet.');
    await app.open('SiteImagesPage', { param1, param2: 'Reference Images', param3: 'TaskHistoryPage' });
    await expect(app.button(isPhone ? 'Gallery' : 'Upload')).toHaveCount(0);
    await tiles.last().getByRole('button').click();
    await expect(app.overlay).toContainText('2 / 2');
  });
});

test('the second picture screen files under its own title and deals its pictures', async ({
  app,
  backend,
}) => {
  const param1 = backend.addSite();
  const title = 'CAPTURE_REFERENCE_IMAGE';
  for (const name of ['one', 'two', 'three'])
    seedComment(backend.store, backend.lead(param1.SITE_ID)!, {
      COMMENT_TITLE: 'IMAGE_UPLOAD',
      PAGE_TITLE: title,
      COMMNENTED_BY: '',
      ATTACHMENT_URL: [`/${name}.pdf`],
    });
  await app.signInAsAdmin();
  await app.open('SiteUploadPage', { param1, param2: title });
  await chooseFiles(app.button('Gallery'), pictureFile('a.png'));
  await app.expectToast('Image uploaded successfully !');
  await expect(app.screen.locator('app-document-tile')).toContainText(['one', 'photo', 'two', 'three']);
});

test('design documents are filed by tab, the others with their type', async ({ app, backend }) => {
  const param1 = backend.addSite({ CURRENT_STAGE: 'DESIGN' });
  await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
  await app.open('DcDocumentsPage', { param1, param3: 'DesigndetailviewPage' });
  await upload(app, [documentFile('kitchen.kit')]);
  await expect(listedFiles(app)).toContainText(['Doc Type : MAIN_DESIGN_KIT_FILE']);
  await app.tab('Other Documents').click();
  await app.idle();
  await app.field('Choose One').selectOption('Info Sheet');
  await upload(app, [documentFile('sheet.pdf')]);
  await expect(listedFiles(app)).toHaveText([/sheet.pdf.*Uploaded By P1010.*Doc Type : Info Sheet/]);

  const [kit, other] = sentComments(backend);
  expect(kit).toMatchObject({
    COMMENT_TITLE: 'DC_DOCUMENTS',
    COMMENT_TYPE: 'DESIGN',
    PAGE_TITLE: 'DesigndetailviewPage',
  });
  expect([kit, other].map((comment) => keysOf(comment)?.slice(3))).toEqual([
    ['STATUS=PENDING'],
    ['STATUS=PENDING', 'DOCUMENT_TYPE_OTHER=Info Sheet'],
  ]);
  expect(backend.sent('createNotification')).toEqual([]);

  await app.open('DcDocumentsPage', { param1: { ...param1, CURRENT_STAGE: 'CLOSED' } });
  await expect(listedFiles(app)).toHaveCount(1);
  await expect(app.button('Upload')).toHaveCount(0);
});

test("a supervisor's RORI drawings notify once, and are listed although that fails", async ({
  app,
  backend,
}) => {
  const param1 = backend.addSite({ CURRENT_STAGE: 'BOOK_KITCHEN' });
  await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
  await app.open('DcDocumentsPage', { param1, param3: 'bookkitchendetailPage' });
  await expect(app.screen.getByRole('tab')).toHaveText(['RORI drawing']);
  backend.refuseNext('createNotification', 'Down');
  await upload(app, [pictureFile('north.png')]);
  await app.expectToast('Notification Sending failed !');
  await expect(listedFiles(app)).toHaveCount(1);
  await upload(app, [pictureFile('south.png')]);
  await expect(listedFiles(app)).toHaveCount(2);

  expect(sentComments(backend)[0]).toMatchObject({
    COMMENT_BODY: 'RORI_DRAWING',
    COMMNENTED_BY_DESIGNATION: 'SUPERVISOR',
  });
  expect(backend.sent('createNotification')).toMatchObject([
    { body: { NOTIFICATION_SENT_TO_DESIGNATION: 'DESIGNER', NOTIFICATION_TYPE: 'Focused' } },
  ]);
});

test('a drawing that was stored without an answer notifies all the same, and is not offered again', async ({
  app,
  backend,
}) => {
  const param1 = backend.addSite({ CURRENT_STAGE: 'BOOK_KITCHEN' });
  await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
  await app.open('DcDocumentsPage', { param1, param3: 'bookkitchendetailPage' });
  await app.idle();
  await app.page.clock.install();
  await withoutReply(app, backend, 'ADD_COMMENT2', () => upload(app, [pictureFile('north.png')]));
  await app.answer('Comments sending failed !', 'OK');
  await expect(app.screen).toContainText('north.png was not sent.');
  await app.page.clock.fastForward(20_000);
  await app.expectToast('has been saved after all');
  await expect(app.screen).not.toContainText('not sent.');
  await expect(listedFiles(app)).toHaveCount(1);
  expect(backend.sent('createNotification')).toHaveLength(1);
});

test('closure documents take the chosen type, and the task history only shows them', async ({
  app,
  backend,
}) => {
  const param1 = backend.addSite({ CURRENT_STAGE: 'SITE_CLOSURE' });
  await app.signInAsAdmin();
  await app.open('SiteClosureUploadDocumentPage', { param1 });
  await expect(app.screen).toContainText('Still needed: the type of the document.');
  await expect(app.button('Upload file')).toBeDisabled();
  await app.field('Choose One').selectOption('QC checklist');
  await upload(app, [documentFile('qc.pdf')]);
  await expect(listedFiles(app)).toContainText(['Type : QC checklist']);
  expect(sentComments(backend)[0]).toMatchObject({
    COMMENT_TITLE: 'SITE_CLOSURE_DOCUMENTS',
    COMMENT_BODY: 'QC checklist',
  });

  for (const screen of ['SiteClosureUploadImagePage', 'SiteClosureUploadDocumentPage']) {
    await app.open(screen, { param1, param3: 'TaskHistoryPage' });
    await expect(app.screen.locator('footer')).toBeHidden();
  }
  await expect(listedFiles(app)).toHaveCount(1);
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test("only a supervisor adds readiness evidence, and the camera's is not logged", async ({
    app,
    backend,
  }) => {
    const param1 = backend.addSite({ CURRENT_STAGE: 'ORDER_LOG' });
    seedComment(backend.store, backend.lead(param1.SITE_ID)!, {
      COMMENT_TITLE: 'SITE_READINESS_DOCUMENT',
      COMMENT_BODY: 'Modular',
      ATTACHMENT_URL: ['undefined'],
    });
    await app.signInAsAdmin();
    await app.open('SitereadinessformPage', { param1, param2: 'Modular' });
    await expect(app.button('Upload file')).toBeHidden();

    await app.store({ DESIGNATION: 'SUPERVISOR' });
    await upload(app, [pictureFile('wall.png')], { from: 'Use Camera' });
    await expect(listedFiles(app)).toHaveText([/Uploaded By P1010.*Doc Type : Modular/]);
    expect(backend.sent('VazuzIruzoz')).toEqual([]);
    await upload(app, [pictureFile('a.png'), pictureFile('b.png')], { from: 'Load from library' });
    await expect(listedFiles(app)).toHaveCount(3);
    await backend.lastSent('VazuzIruzoz', 2);
    expect(sentComments(backend)[0]).toMatchObject({
      COMMENT_TYPE: 'ORDER_LOG',
      PAGE_TITLE: 'SitereadinessformPage',
    });
  });
});
