import { seedDocuments } from '../../backend/areas/documents/documents.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import { chooseFiles, documentFile, pictureFile } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';

async function open(app: App, lead: LeadInfo) {
  await app.signIn();
  await app.open('LeadDocumentsPage', { param: lead.SITE_ID, param1: 'DESIGN', param2: lead.AGENT_CODE });
  return app.screen.locator('app-document-tile');
}

inBothForms(() => {
  test('the kit tab stores and shows the kit files of a mixed batch', async ({ app, backend }) => {
    const tiles = await open(app, backend.addLead({ CURRENT_STAGE: 'DESIGN' }));
    await chooseFiles(app.button('Choose files'), documentFile('plan.kit'), documentFile('notes.pdf'));
    await app.answer(/You can upload .kit file only/, 'OK');
    await expect(tiles).toHaveText([/plan/]);
  });

  test('a typed drive link is filed and deleted, but no script', async ({ app, backend, page }) => {
    const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
    seedDocuments(backend.store, lead);
    const tiles = await open(app, lead);
    await app.tab('OL Document').click();
    await app.field('Document Type').selectOption('Info Sheet');
    await app.button('Drive link').click();
    for (const [link, name, toast] of [
      ['javascript:alert(1)', 'Bulk', 'Please upload a valid drive link!'],
      ['https://drive.example/a.png', ' ', 'Please Enter a valid name!'],
      ['https://drive.example/a.png', 'Bulk', 'Document Added Successfully.'],
    ] as const) {
      await page.getByPlaceholder('drivelink').fill(link);
      await page.getByPlaceholder('Please enter a name').fill(name);
      await app.button('Submit', app.dialog).click();
      await app.expectToast(toast);
    }
    await expect(tiles.filter({ hasText: 'Bulk' })).toHaveText([/Info Sheet/]);
    await app.button('Remove Bulk').click();
    await app.answer(/delete the image/, 'YES');
    await expect(tiles).toHaveCount(4);
  });
});

test('a second deletion waits for the first, and is not swallowed', async ({ app, backend }) => {
  const tiles = await open(app, backend.addLead({ CURRENT_STAGE: 'DESIGN' }));
  await app.tab('RORI Drawing').click();
  await chooseFiles(app.button('Choose files'), documentFile('one.pdf'), documentFile('two.pdf'));
  await expect(tiles).toHaveCount(2);
  await app.idle();
  const remove = app.screen.getByRole('button', { name: /^Remove/ });
  const release = backend.holdNext('delete_document');
  await remove.first().click();
  await app.answer(/delete the image/, 'YES');
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await remove.last().click();
  await expect(app.loader).toBeVisible();
  release();
  await app.answer(/delete the image/, 'YES');
  await expect(tiles).toHaveCount(0);
});

test('a photo is refused on the kit tab, and filed under the tab on which it was taken', async ({
  app,
  backend,
}) => {
  const tiles = await open(app, backend.addLead({ CURRENT_STAGE: 'DESIGN' }));
  await app.button('Take a photo').click();
  await app.answer(/You can upload .kit file only/, 'OK');

  await app.tab('RORI Drawing').click();
  const release = backend.holdNext('files');
  await chooseFiles(app.button('Take a photo'), pictureFile('wall.png'));
  await app.tab('3D Rendering').dispatchEvent('click');
  await expect(app.tab('3D Rendering')).toHaveAttribute('aria-selected', 'true');
  release();
  await app.expectToast('Document Added Successfully.');
  expect((await backend.lastSent('ADD_COMMENT2')).body).toMatchObject({
    COMMENT_DETAILS: { COMMENT_BODY: 'RORI_DRAWING', CREATE_TIMESTAMP: expect.stringMatching(/^\d{14}10$/) },
  });
  await app.settle();
  await expect(tiles).toHaveCount(0);
  await app.tab('RORI Drawing').click();
  await expect(tiles).toHaveText([/photo/]);
});

test('a lead in order logging can only be looked at', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'ORDER_LOG', OWNER_GROUP: 'DESIGNER' });
  seedDocuments(backend.store, lead);
  await expect(await open(app, lead)).toHaveCount(1);
  await app.settle();
  await expect(app.screen.getByRole('button', { name: /^(Remove|Choose)/ })).toHaveCount(0);
});
