import { seedKrf } from '../../../backend/areas/admin/design/krf.ts';
import { expect, inAdminBuild, test } from '../../support/test.ts';
import { fillLead, openLeadForm } from '../lead-capture/steps.ts';

inAdminBuild();
test.use({ platform: 'android' });

test('a refused lead leads to its wrong field, and then to the missing one', async ({ app }) => {
  await app.signInAsAdmin();
  await openLeadForm(app, 'Add Lead');
  await fillLead(app, 'Website');
  await app.fill({ 'Alternate Number': '98', 'SQ Name': '', Pincode: '' });
  await app.button('Submit').click();
  await app.answer('Alternate number is less than 10 digits', 'OK');
  await expect(app.field('Alternate Number')).toBeFocused();
  await app.fill({ 'Alternate Number': '' });
  await app.button('Submit').click();
  await app.answer('Pincode is mandatory', 'OK');
  await expect(app.field('Pincode')).toBeFocused();
  await expect(app.field('Pincode')).toBeInViewport();
});

test('a refused requirement form leads past its answers to the missing one', async ({ app, backend }) => {
  const param1 = backend.addSite({ CURRENT_STAGE: 'SITE_VISIT' });
  seedKrf(backend.store, param1);
  await app.signInAsAdmin();
  await app.open('KrfPage', { param1, param3: 'SitevisitdetailPage' });
  const last = app.screen.locator('textarea').last();
  await last.fill('');
  await app.button('Next').click();
  await app.answer('All values are mandatory for Kitchen Info !!!', 'OK');
  await expect(last).toBeFocused();
  await expect(last).toBeInViewport();
});

test('a delivery without evidence leads to the button that uploads it', async ({ app, backend }) => {
  const param3 = backend.addSite({ CURRENT_STAGE: 'DISPATCH' });
  await app.signInAsAdmin();
  await app.open('TakedeliveryPage', { param2: [], param3 });
  await app.fill({ Green: '3', Remarks: 'Intact' });
  await app.button('Save').click();
  await app.answer('Image Upload is Mandatory.', 'OK');
  await expect(app.button('Upload Evidence')).toBeFocused();
  await expect(app.button('Upload Evidence')).toBeInViewport();
});
