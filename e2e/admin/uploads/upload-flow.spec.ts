import { format } from 'date-fns';
import { keysOf, listedFiles, sentComments, upload } from '../../support/admin-uploads.ts';
import type { App } from '../../support/app.ts';
import type { Backend } from '../../support/backend.ts';
import { linkOpenedBy, pictureFile } from '../../support/files.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';

inAdminBuild();

async function openClosureImages(app: App, backend: Backend) {
  const site = backend.addSite({ CURRENT_STAGE: 'SITE_CLOSURE', OWNER: 'DL002' });
  await app.signInAsAdmin();
  await app.open('SiteClosureUploadImagePage', { param1: site });
  await app.idle();
  return site;
}

/** Uploads files of these sizes. They are made in the page, since passing them there would take too long. */
function uploadSized(app: App, ...files: [name: string, bytes: number][]): Promise<void> {
  return app.screen.locator('input[type=file]').evaluate((input: HTMLInputElement, wanted) => {
    const choice = new DataTransfer();
    for (const [name, bytes] of wanted) choice.items.add(new File([new Uint8Array(bytes)], name));
    input.files = choice.files;
    input.dispatchEvent(new Event('change'));
  }, files);
}

inBothForms((isPhone) => {
  test('a file is stored, recorded, logged and listed', async ({ app, backend }) => {
    const site = await openClosureImages(app, backend);
    await app.tab('Outside').click();
    await app.idle();
    await upload(app, [pictureFile('Front view.png')], { from: isPhone && 'Use Camera' });
    await app.expectToast(`${isPhone ? 'Image' : 'Document'} uploaded successfully !`);

    const name = isPhone ? 'photo' : 'Front_view';
    expect((await backend.lastSent('files')).body).toMatchObject({
      fileLoc: expect.stringMatching(
        `^zivav/(test/)?${format(new Date(), 'yyyy/MM')}/${site.SITE_ID}/${name}_\\d{14}$`,
      ),
    });
    expect((await backend.lastSent('VazuzIruzoz')).body).toMatchObject({
      APP_VERSION: '2.2.1',
      INPUT: name,
      API: 'DOCUMENT_UPLOAD',
      LOGGER_LEVEL: 'SUCCESS',
    });
    const [comment] = sentComments(backend);
    expect(comment).toMatchObject({
      BLOCK_ID: site.SITE_ID,
      COMMENT_TITLE: 'SITE_CLOSURE_IMAGES',
      COMMENT_BODY: 'OUTSIDE',
      COMMENT_TYPE: 'SITE_CLOSURE',
      PAGE_TITLE: 'SiteClosureUploadImagePage',
      COMMNENTED_BY: 'DL002',
      COMMENT_TAG: ['#SITE_CLOSURE', `#${site.SITE_TYPE}`, '#OUTSIDE'],
      PEOPLE_TAG: ['DL002', site.CUST_ID, site.CUSTOMER_NAME],
    });
    expect(keysOf(comment)).toEqual([
      `CUST_ID=${site.CUST_ID}`,
      `SITE_ID=${site.SITE_ID}`,
      'UPLOADED_BY=DL002',
      'STATUS=PENDING',
      `IMAGE_TYPE=${site.SITE_TYPE}`,
    ]);

    await expect(listedFiles(app)).toContainText([`Uploaded By DL002Type : ${site.SITE_TYPE}`]);
    await app.idle();
    expect(await linkOpenedBy(app.button(`Open ${name}.png`))).toMatch(
      new RegExp(`${name}_\\d{14}\\.png\\?apikey=local-gateway-key$`),
    );
  });
});

test('a file has a warning and three attempts', async ({ app, backend }) => {
  await openClosureImages(app, backend);
  await uploadSized(app, ['big.pdf', 10 * 2 ** 20 + 1], ['limit.pdf', 10 * 2 ** 20]);
  await app.answer('a file name as: bigof size 10MB', 'No');
  await expect(listedFiles(app)).toContainText(['limit.pdf']);
  expect(backend.sent('files')).toHaveLength(1);

  for (let failures = 0; failures < 3; failures++) backend.answerNext('files', {}, 405);
  await uploadSized(app, ['plan.pdf', 3 * 2 ** 20]);
  const question = (attempt: number, seconds: number) =>
    `Attempt #${attempt}!Image not uploaded due to time-out (${seconds}secs)Do you want to upload document name as: plan again of size 3mb ?`;
  await app.answer(question(1, 20), 'Re-upload');
  await app.answer(question(2, 60), 'Re-upload');
  await app.answer(question(3, 60), 'Re-upload');
  await app.answer('Something Went Wrong..!!', 'Ok');

  expect(backend.sent('files')).toHaveLength(4);
  expect(backend.sent('VazuzIruzoz').filter(({ body }) => body['LOGGER_LEVEL'] === 'ERROR')).toHaveLength(3);
  expect(sentComments(backend)).toHaveLength(1);
});

test('files that were picked together share their questions', async ({ app, backend }) => {
  await openClosureImages(app, backend);
  const large = 11 * 2 ** 20;
  await uploadSized(app, ['a.pdf', large], ['b.pdf', large], ['c.pdf', 10]);
  await app.answer('You are trying to upload 2 files of size 22MB', 'No');
  await expect(listedFiles(app)).toContainText(['c.pdf']);

  for (let failures = 0; failures < 9; failures++) backend.answerNext('files', {}, 405);
  await upload(
    app,
    Array.from({ length: 10 }, (_, index) => pictureFile(`${index}.png`)),
  );
  await app.answer('Do you want to upload 9 files again', 'Cancel');
  await expect(app.dialog).toHaveCount(0);
  await expect(app.screen).toContainText('9 files were not sent.');
  await expect(listedFiles(app)).toHaveCount(2);

  const arrive = backend.holdNext('files');
  await app.button('Try again to send').click();
  await backend.lastSent('files', 12);
  await app.pressBack();
  await app.button('Menu').or(app.button('Back')).first().click();
  arrive();
  await expect.poll(() => sentComments(backend).length).toBe(11);
});

test('nothing is called uploaded that is not recorded, and nothing is lost', async ({ app, backend }) => {
  const { SITE_ID } = await openClosureImages(app, backend);
  backend.answerNext('files', { status: 'success' });
  backend.failNext('VazuzIruzoz');
  await upload(app, [pictureFile('a.png')]);
  await app.answer(/Document upload failed !\s*Something went wrong. Please try again./, 'OK');
  expect(sentComments(backend)).toEqual([]);

  backend.refuseNext('ADD_COMMENT2', 'Locked');
  await upload(app, [pictureFile('a.png')]);
  await expect(app.dialog).toContainText(/Comments sending failed !.*Locked/);
  await expect(app.toasts).toBeEmpty();
  await app.answer('Locked', 'OK');

  await app.page.context().setOffline(true);
  await upload(app, [pictureFile('a.png')]);
  await app.answer('Document upload failed !No connection.', 'OK');
  await app.tab('Inside').click();
  await app.answer('Images fetching failed !No connection.', 'OK');
  await app.page.context().setOffline(false);
  await app.button('Try again').click();
  await expect(app.screen).toContainText('Nothing has been uploaded yet.');

  await expect(app.screen).toContainText('3 files were not sent.');
  backend.traffic.interceptNext('ADD_COMMENT2', async (proceed) => {
    await proceed();
    return new Response('Bad gateway', { status: 502 });
  });
  await app.button('Try again to send').click();
  await expect(app.screen).not.toContainText('not sent.');
  const recorded = () =>
    backend.store.comments.filter(({ COMMENT_DETAILS }) => COMMENT_DETAILS.BLOCK_ID === SITE_ID);
  await expect.poll(() => recorded().length).toBe(3);
  // One of the files had been uploaded, and only its record was missing, so that file isn't sent again.
  expect(backend.sent('files')).toHaveLength(4);
});

test('a file keeps the tab on which it was picked, and a late list changes nothing', async ({
  app,
  backend,
}) => {
  await openClosureImages(app, backend);
  const store = backend.holdNext('files');
  await upload(app, [pictureFile('hob.png')]);
  await backend.lastSent('files');
  await app.pressBack();
  await app.tab('Outside').click();
  await backend.lastSent('GET_COMMENT2', 2);
  store();
  await backend.lastSent('GET_COMMENT2', 3);
  await app.idle();
  expect(sentComments(backend)).toMatchObject([{ COMMENT_BODY: 'INSIDE' }]);

  const answer = backend.holdNext('GET_COMMENT2');
  await app.tab('Inside').click();
  await backend.lastSent('GET_COMMENT2', 4);
  await app.tab('Warranty Card').dispatchEvent('click');
  await expect(app.screen).toContainText('Nothing has been uploaded yet.');
  answer();
  await app.idle();
  await expect(listedFiles(app)).toHaveCount(0);
});

test('a file that outlives its screen reaches the screen that shows by then', async ({ app, backend }) => {
  const param1 = backend.addSite({ CURRENT_STAGE: 'SITE_VISIT' });
  const row = app.step('Capture site condition Images');
  await app.signInAsAdmin();
  await app.open('SitevisitdetailPage', { param1 });

  async function leaveUploading(count: number) {
    await app.idle();
    await row.click();
    const store = backend.holdNext('files');
    await upload(app, [pictureFile('wall.png')], { label: 'Upload' });
    await backend.lastSent('files', count);
    // The first tap on Back only closes the loader.
    await app.button('Back').dispatchEvent('click');
    await app.button('Back').click();
    await app.expectScreen('SitevisitdetailPage');
    await expect(row).toBeVisible();
    return store;
  }

  const storeFirst = await leaveUploading(1);
  await expect(row).toContainText('Pending');
  storeFirst();
  await expect(row).toContainText('Completed');

  const storeSecond = await leaveUploading(2);
  await row.dispatchEvent('click');
  await expect(app.screen.locator('app-document-tile')).toHaveCount(1);
  storeSecond();
  await expect(app.screen.locator('app-document-tile')).toHaveCount(2);
});
