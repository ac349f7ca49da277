import { seedKrf } from '../../../backend/areas/admin/design/krf.ts';
import { seedManufacture } from '../../../backend/areas/admin/dispatch/seed.ts';
import { day } from '../../../backend/dates.ts';
import { ProductCard } from '../../support/product-card.ts';
import { expect, inAdminBuild, test } from '../../support/test.ts';
import { fillLead, openLeadForm } from '../lead-capture/steps.ts';
import { fillLine } from '../misc-orders/steps.ts';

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

test('a refused delivery leads to its boxes, and then to the button that uploads evidence', async ({
  app,
  backend,
}) => {
  const param3 = backend.addSite({ CURRENT_STAGE: 'DISPATCH' });
  await app.signInAsAdmin();
  await app.open('TakedeliveryPage', { param2: [], param3 });
  await app.fill({ Remarks: 'Intact' });
  await app.button('Save').click();
  await app.answer('Total of Boxes Received cannot be 0.', 'OK');
  await expect(app.field('Red')).toBeFocused();
  await app.fill({ Green: '3' });
  await app.button('Save').click();
  await app.answer('Image Upload is Mandatory.', 'OK');
  await expect(app.button('Upload Evidence')).toBeFocused();
  await expect(app.button('Upload Evidence')).toBeInViewport();
});

test('a refused misc order leads to each of its fields in turn', async ({ app, backend }) => {
  const param1 = backend.addSite({ CURRENT_STAGE: 'INSTALLATION' });
  await app.signInAsAdmin();
  await app.open('MiscorderingdetailPage', { param1 });
  await app.button('Submit').click();
  await app.answer('No Mistake Head selected for Product 1', 'OK');
  await expect(app.field('Mistake Heads')).toBeFocused();
  await fillLine(app, 1, 'Shutter');
  const height = app.screen.getByPlaceholder('Height').nth(1);
  await height.fill('');
  await app.button('Submit').click();
  await app.answer('No Received Height specified for Product 1', 'OK');
  await expect(height).toBeFocused();
  await height.fill('600');
  await app.button('Submit').click();
  await app.answer('Please select Address for Delivery !!', 'OK');
  await expect(app.field('Client')).toBeFocused();
  await app.field('Client').check();
  await app.button('Submit').click();
  await app.answer('Please upload atleast one image of Misc Order !!', 'OK');
  await expect(app.button('Upload Evidence')).toBeFocused();
  await app.button('Remove Product 1').click();
  await app.button('Submit').click();
  await app.answer('Please add atleast one product !!', 'OK');
  await expect(app.button('Add Product')).toBeFocused();
});

test('a refused carpenter leads to what is refused, and not to a field that may stay empty', async ({
  app,
}) => {
  await app.signInAsAdmin();
  await app.open('IdProofUploadPage', { stage: 'New' });
  await app.fill({ 'Phone Number': '98', 'Email ID': 'work@example' });
  await app.button('Next').click();
  await app.answer('Mobile Number should be of 10 digits', 'Ok');
  await expect(app.field('Phone Number')).toBeFocused();
  await app.fill({ 'Phone Number': '9812345670' });
  await app.button('Next').click();
  await app.answer('Specify a proper Email Id', 'Ok');
  await expect(app.field('Email ID')).toBeFocused();
});

test("a customer's refused payment leads to its date, as its reference may stay empty", async ({
  app,
  backend,
}) => {
  await app.signInAsAdmin();
  await app.open('CustomerToDealerPaymentPage', {
    param1: backend.addSite({ CURRENT_STAGE: 'BOOK_KITCHEN' }),
  });
  await app.idle();
  await app.button('Submit').click();
  await app.answer('Please select Payment date', 'OK');
  await expect(app.field('Payment Date')).toBeFocused();
});

test('a refusal leads to what its alert means, although something above that is missing too', async ({
  app,
  backend,
}) => {
  const param1 = seedManufacture(backend.store, ['readiness', 'payment']);
  await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
  await app.open('CreateLeadFormPage');
  await app.fill({ 'Customer Name': 'Asha Rao' });
  await app.button('Submit').click();
  await app.answer('Project type is mandatory', 'OK');
  await expect(app.field('Project Type')).toBeFocused();

  await app.open('MiscorderingdetailPage', { param1 });
  await app.button('Add Product').click();
  await app.button('Submit').click();
  await app.answer('No Mistake Head selected for Product 2', 'OK');
  await expect(new ProductCard(app, 2).field('Mistake Heads')).toBeFocused();

  const entry = { fromPage: 'ManufacturedetailPage', typePage: 'DIdata' };
  await app.open('DispatchinstructionPage', { param1, ...entry });
  await app.idle();
  await app.button('Submit').click();
  await app.answer('Please specify dispatch date', 'OK');
  await expect(app.step('Select dispatch date')).toBeFocused();
});

test('a section that waits for another one leads nowhere in the section that shows', async ({
  app,
  backend,
}) => {
  await app.signInAsAdmin();
  await app.open('KrfPage', { param1: backend.addSite({ CURRENT_STAGE: 'SITE_VISIT' }) });
  await app.tab('Wet Zone').click();
  await app.answer('All values are mandatory for Cooking Zone !!!', 'OK');
  await expect(app.tab('Wet Zone')).toBeFocused();
});

test('a refused visit whose reason is written leads to its time, and not to the reasons to tick', async ({
  app,
  backend,
}) => {
  const { SITE_ID } = backend.addSite({ CURRENT_STAGE: 'ORDER_LOG' });
  await app.signInAsAdmin();
  const siteId = Number(SITE_ID);
  await app.open('CreatesitevisitPage', { passDateArray: [{ DATE: day() }], siteVisitPlan: [], siteId });
  await app.button('Any other reason, click here ?').click();
  await app.fill({ 'Add reason here:': 'Granite' });
  await app.button('Submit').click();
  await app.answer('Select your Start Time..!!', 'OK');
  await expect(app.field('From:')).toBeFocused();
});
