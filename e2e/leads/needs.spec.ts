import { seedApproval, WITH_DESIGNER } from '../../backend/areas/order-approval/approvals.ts';
import { day } from '../../backend/dates.ts';
import { expect, inBothForms, test } from '../support/test.ts';

inBothForms(() => {
  test('what a step still needs stands above its button until it is there', async ({ app, backend }) => {
    const lead = backend.addLead({ CURRENT_STAGE: 'LEAD_CREATION' });
    await app.signIn('DESIGNER');
    await app.openLead('LeadCaptureDetailPage', lead);
    const footer = app.screen.locator('footer');
    await expect(footer).toContainText(
      'Still needed for the site visit: calling date, calling remarks, site visit date.',
    );
    await expect(app.button('Schedule Site Visit')).toBeDisabled();

    await app.pickDate('Calling Date', day(-1));
    await app.pickDate('Site Visit Date', day(20));
    await expect(footer).toContainText('Still needed for the site visit: calling remarks.');
    await app.field('Calling Remarks').selectOption({ index: 1 });
    await expect(footer).not.toContainText('Still needed');
    await expect(app.button('Schedule Site Visit')).toBeEnabled();
  });
});

test('a field that is filled from its own list is named too', async ({ app }) => {
  await app.signIn('DESIGNER');
  await app.open('CreateLeadPage');
  await app.fill({ 'Client Number': '9000000001', 'Customer Name': 'Asha Rao', 'SQ Name': 'Rao, Pune' });
  await app.fill({ 'Email ID': 'asha@example.com', Pincode: '411001', 'Site Address': '7, Hill Road' });
  await app.field('Project Priority').selectOption('Warm');
  await expect(app.screen.locator('footer')).toContainText('Still needed: project type.');
});

test('amounts that are typed and not saved yet are named by what the screen calls them', async ({
  app,
  backend,
}) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN', TOTAL_SITE_VALUE: 0 });
  await app.signIn('DESIGNER');
  await app.openLead('DesignDetailPage', lead);
  await app.fill({ 'Material Amount': '450000', 'Installation Amount': '35000' });
  await expect(app.screen.locator('footer')).toContainText('Still needed for the booking: saved amounts,');
});

test('who can take no step reads why in place of the buttons', async ({ app, backend }) => {
  const { lead } = seedApproval(backend.store, WITH_DESIGNER);
  await app.signIn('DNO');
  await app.openLead('DnoApprovalDetailPage', lead);
  const footer = app.screen.locator('footer');
  await expect(footer).toHaveText('This lead is with its designer, who sends it back for approval.');
  await expect(footer.getByRole('button')).toHaveCount(0);
});
