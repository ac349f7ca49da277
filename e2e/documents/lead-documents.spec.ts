import { seedDocuments } from '../../backend/areas/documents/documents.ts';
import type { LeadInfo } from '../../src/services/records/lead.ts';
import type { App } from '../support/app.ts';
import { chooseFiles, documentFile } from '../support/files.ts';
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
    for (const [link, toast] of [
      ['javascript:alert(1)', 'Please upload a valid drive link!'],
      ['https://drive.example/a.png', 'Document Added Successfully.'],
    ] as const) {
      await app.button('Drive link').click();
      await page.getByPlaceholder('drivelink').fill(link);
      await page.getByPlaceholder('Please enter a name').fill('Bulk');
      await app.answer(/valid drive link for bulk/, 'Submit');
      await app.expectToast(toast);
    }
    await expect(tiles.filter({ hasText: 'Bulk' })).toHaveText([/Info Sheet/]);
    await app.button('Remove Bulk').click();
    await app.answer(/delete the image/, 'YES');
    await expect(tiles).toHaveCount(4);
  });
});

test('a lead in order logging can only be looked at', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'ORDER_LOG', OWNER_GROUP: 'DESIGNER' });
  seedDocuments(backend.store, lead);
  await expect(await open(app, lead)).toHaveCount(1);
  await app.settle();
  await expect(app.screen.getByRole('button', { name: /^(Remove|Choose)/ })).toHaveCount(0);
});
