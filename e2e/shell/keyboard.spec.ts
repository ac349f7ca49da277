import { seedDispatch } from '../../backend/areas/admin/dispatch/seed.ts';
import { seedApproval } from '../../backend/areas/order-approval/approvals.ts';
import { day } from '../../backend/dates.ts';
import { openVisit } from '../site-visit/visit.ts';
import { pictureFile } from '../support/files.ts';
import { Keys } from '../support/keys.ts';
import { expect, test } from '../support/test.ts';

test('Back returns the keyboard to where it was, and a new screen starts at its heading', async ({
  app,
  backend,
  list,
  page,
}) => {
  const leads = [1, 2, 3].map(() => backend.addLead({ CURRENT_STAGE: 'SITE_VISIT' }));
  await app.signIn();
  await app.openFromMenu('Site Visit');
  await expect(app.screen.locator('h1')).toBeFocused();
  await expect(page).toHaveTitle('Site Visit – Zivav');

  const row = list.row(leads[1]!.SITE_ID).getByRole('button', { name: leads[1]!.SITE_ID });
  await row.press('Enter');
  await app.expectScreen('SiteVisitDetailPage');
  await expect(app.screen.locator('h1')).toBeFocused();
  await expect(app.screen.locator('h1')).not.toBeEmpty();
  await expect(page).toHaveTitle(`${await app.screen.locator('h1').innerText()} – Zivav`);
  await app.settle();
  await app.button('Back').press('Enter');
  await expect(row).toBeFocused();
  await expect(page).toHaveTitle('Site Visit – Zivav');

  // A screen that reads nothing also starts at its heading, although nothing on it changes later.
  await app.open('CreateCarpenterPage');
  await app.idle();
  await expect(app.screen.locator('h1')).toBeFocused();
});

test('a screen that has just opened scrolls by keys', async ({ app, backend, page }) => {
  await page.setViewportSize({ width: 1024, height: 500 });
  await openVisit(app, backend);
  await expect(app.screen.locator('h1')).toBeFocused();
  await expect(app.field('Customer Age')).not.toBeInViewport();
  await page.keyboard.press('End');
  await expect(app.field('Customer Age')).toBeInViewport();
});

test('Escape closes the side menu, and leads back to its button', async ({ app, page }) => {
  await app.signIn();
  await app.button('Menu').press('Enter');
  await expect(app.menu).toHaveClass(/show-menu/);
  await expect(app.menu).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(app.button('Menu')).toBeFocused();
});

test('a held key answers nothing', async ({ app, backend, page }) => {
  const lead = backend.addLead();
  await app.signIn();
  await app.openLead('LeadCaptureDetailPage', lead);
  await app.pickDate('Calling Date', day(-1));
  await app.field('Calling Remarks').selectOption('Interested');
  await app.pickDate('Site Visit Date', day(20));
  await expect(app.button('Schedule Site Visit')).toBeEnabled();
  await app.button('Schedule Site Visit').focus();
  const question = page.getByRole('alertdialog', {
    name: 'Do you want to move this lead to site visit stage?',
  });
  for (let pressed = 0; pressed < 30; pressed++) {
    await page.keyboard.down('Enter');
    await page.waitForTimeout(30);
  }
  await page.keyboard.up('Enter');
  await expect(question).toBeVisible();
  expect(backend.lead(lead.SITE_ID)?.CURRENT_STAGE).toBe('LEAD_CREATION');
});

test('what is typed as a window opens stands in its first field', async ({ app, backend, list }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'SITE_VISIT' });
  await app.signIn();
  await app.openFromMenu('Site Visit');
  await list.act(lead.SITE_ID, 'Move to lost');
  await expect(app.overlay.getByRole('combobox')).toBeFocused();
});

test('the orders of a list are chosen with the arrow keys', async ({ app, backend, page }) => {
  for (const CUSTOMER_NAME of ['Aadya', 'Zoya'])
    backend.addLead({ CURRENT_STAGE: 'SITE_VISIT', CUSTOMER_NAME });
  await app.signIn();
  await app.openFromMenu('Site Visit');
  await app.button('Sort').press('Enter');
  await expect(app.overlay.getByRole('radio', { name: 'Creation Date' })).toBeFocused();
  await page.keyboard.press('ArrowDown');
  await expect(app.button('Sort')).toBeFocused();
  await expect(app.screen.locator('tbody tr').first()).toContainText('Aadya');
});

test('the arrow keys lead through tabs, and through the days of a month', async ({ app, backend, page }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  await app.signIn('DESIGNER');
  await app.openLead('DesignDetailPage', lead);
  await app.tab('TO DO').focus();
  await page.keyboard.press('ArrowRight');
  await expect(app.tab('Add Note')).toBeFocused();

  await app.button('Open calendar').first().click();
  await app.button('Next month', app.overlay).click();
  const day = (number: string) => app.overlay.getByRole('button').filter({ hasText: number });
  await day('8').first().focus();
  await page.keyboard.press('ArrowUp');
  await expect(day('1').first()).toBeFocused();
  await page.keyboard.press('ArrowRight');
  await expect(day('2').first()).toBeFocused();
});

test('a list that has loaded, and a search that finds nothing, are said', async ({
  app,
  backend,
  list,
  page,
}) => {
  backend.addLead({ CURRENT_STAGE: 'SITE_VISIT' });
  const said = page.locator('app-feedback-outlet > [aria-live]');
  await app.signIn();
  await app.openFromMenu('Site Visit');
  await expect(said).toHaveText(/^(\d+ entr|1–)/);
  for (const search of ['zzzz', 'yyyy']) {
    const answer = backend.holdNext('search');
    await list.search(search);
    await expect(said).toHaveText('');
    answer();
    await expect(said).toHaveText('No Data Found');
  }
});

test('so is the order in which somebody sorts a list', async ({ app, page }) => {
  const said = page.locator('app-feedback-outlet > [aria-live]');
  for (const [who, list, heading] of [
    ['TECH_CHECK_MANAGER', 'TcDeskListPage', 'Customer Name'],
    ['DESIGNER', 'SiteVisitListPage', 'Site ID'],
  ] as const) {
    await app.signIn(who);
    await app.open(list);
    await expect(said).toHaveText(/^(\d+ entr|1–)/);
    for (const order of ['ascending', 'descending']) {
      await app.button(heading).press('Enter');
      await expect(said).toHaveText(`Sorted by ${heading}, ${order}`);
    }
  }
});

test("an approver's day needs no mouse", async ({ app, backend, page }) => {
  const { lead } = seedApproval(backend.store, { SOURCE_OF_LEAD: 'A-ID / A-ID Lead', CREATED_BY: 'P1008' });
  const keys = new Keys(app);
  const { USERNAME, password } = backend.user('DNO');
  await app.start();
  await keys.type({ 'User ID': USERNAME, Password: password });
  await page.keyboard.press('Enter');
  await app.expectScreen('DashboardPage');
  await keys.press(app.button('Menu'));
  await keys.press(app.menu.getByRole('button', { name: 'D&O Approval' }));
  await app.expectScreen('DnoApprovalListPage');
  await keys.press(app.screen.getByRole('button', { name: lead.SITE_ID }));
  await app.expectScreen('DnoApprovalDetailPage');

  await keys.type({ 'AID ARCHITECT NAME': 'Meera Kapoor' });
  await keys.press(app.button('Update AID Details'));
  await app.expectToast('AID Details Updated Successfully.');
  await keys.to(app.field('N/A'));
  await keys.press(app.button('Submit ETO Order Type'));
  await app.expectToast('ETO order type Updated Successfully.');
  await keys.type({ 'Collection Type': 'Lux' });
  await keys.press(app.button('Send'));
  await expect(app.screen.getByText('Sent', { exact: true })).toBeVisible();
  await keys.press(app.button('Ho Tech Check'));
  await keys.agree('Do you want to send the site to Ho Tech Check Team?');
  await keys.agree(/Site is moved to Ho Tech Check team/);
  await app.expectScreen('DnoApprovalListPage');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({
    CURRENT_STAGE: 'HO_TECH_CHECK',
    COLLECTION_TYPE: 'Luxury',
    AID_ARCHITECT_NAME: 'Meera Kapoor',
    ETO_ORDER_TYPE: 'N/A',
  });
});

test.describe('in the administrator build', () => {
  test.use({ settings: { isAdminApp: 1 } });

  test('a step that is refused leaves the keyboard at its button', async ({ app, backend }) => {
    await app.signInAsAdmin({ DESIGNATION: 'DESIGNER' });
    await app.open('DesigndetailviewPage', { param1: backend.addSite({ CURRENT_STAGE: 'DESIGN' }) });
    await app.idle();
    const button = app.button('Book Kitchen');
    await button.press('Enter');
    await app.dialog.getByRole('button', { name: 'OK' }).press('Enter');
    await expect(app.dialog).toHaveCount(0);
    await expect(button).toBeFocused();
  });

  test("a supervisor's day needs no mouse", async ({ app, backend, page, sites }) => {
    const site = seedDispatch(backend.store, ['closureDate', 'carpenter']);
    const keys = new Keys(app);
    await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
    await keys.press(app.button('Menu'));
    await keys.press(app.menu.getByRole('button', { name: 'Dispatch' }));
    await app.expectScreen('DispatchPage');
    await app.idle();
    await keys.press(app.button('Search bar'));
    await page.keyboard.type(site.SITE_ID);
    await keys.press(sites.card(site.SITE_ID).getByRole('heading').getByRole('button'));
    await app.expectScreen('DispatchdetailviewPage');
    await app.idle();

    await keys.press(app.step('Take Delivery'));
    await app.expectScreen('TakedeliveryPage');
    await keys.type({ Green: '3', Remarks: 'Intact' });
    const chooser = page.waitForEvent('filechooser');
    await keys.press(app.button('Upload Evidence'));
    await (await chooser).setFiles([pictureFile('boxes.png')]);
    await app.expectToast('Document uploaded successfully !');
    await keys.press(app.button('Save'));
    await app.expectScreen('DispatchdetailviewPage');
    await expect(app.step('Take Delivery')).toContainText('Completed');
    await expect(app.step('Take Delivery')).toBeFocused();

    await keys.press(app.button('Initiate Installation'));
    await keys.agree('Are you sure to want to move site to Installation stage ?');
    await app.expectScreen('InstallationPage');
    expect(backend.lead(site.SITE_ID)?.CURRENT_STAGE).toBe('INSTALLATION');
  });
});
