import { day } from '../../backend/dates.ts';
import type { Stage } from '../../src/services/records/leads/lead.ts';
import { convertDateStamp } from '../../src/services/values/dates.ts';
import { openVisit } from '../site-visit/visit.ts';
import { expect, test } from '../support/test.ts';

test('a day is read as people write it, and what is none holds up the step', async ({ app, backend }) => {
  await openVisit(app, backend);
  const date = app.field('Follow-up Date');
  for (const text of ['soon', '30/02/2090', '29/12/2020']) {
    await date.fill(text);
    await app.button('Save').click();
    await expect(date).toHaveValue(text);
    await expect(date).toBeFocused();
    await expect(app.screen).toContainText('Please enter a day');
  }
  expect(backend.sent('update_site')).toEqual([]);
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'NO');

  await date.fill('29 Dec 2090');
  await app.button('Save').click();
  await app.expectToast('Data Saved Successfully.');
  await expect(date).toHaveValue('29-12-2090');
  expect((await backend.lastSent('update_site')).body['FOLLOWUP_DATE']).toBe('2090-12-29');
});

test('an empty date says how it is typed while somebody is in it', async ({ app, backend }) => {
  await openVisit(app, backend);
  const date = app.field('Follow-up Date');
  await date.fill('');
  await expect(date).toHaveAttribute('placeholder', 'DD-MM-YYYY');
  await date.blur();
  await expect(date).toHaveAttribute('placeholder', 'Select Date');
});

test.describe("in a phone's browser", () => {
  test.use({ viewport: { width: 390, height: 844 }, hasTouch: true });

  test('a tap on a date opens the calendar, and no keyboard', async ({ app, backend }) => {
    await openVisit(app, backend);
    const date = app.field('Follow-up Date');
    await expect(date).toHaveAttribute('inputmode', 'none');
    await date.tap();
    await app.button('Next month', app.overlay).tap();
    await app.overlay.getByText('15', { exact: true }).tap();
    await expect(date).toHaveValue(/^15-/);
  });
});

test('what is typed or pasted after a click into a date counts', async ({ app, backend }) => {
  await openVisit(app, backend);
  const date = app.field('Follow-up Date');
  const { keyboard } = app.page;
  const year = new Date().getFullYear() + 1;
  const ways = [
    () => keyboard.type(`27/12/${year}`),
    () => keyboard.type(`2612${year}`),
    () => keyboard.insertText(`25 Dec ${year}`),
  ];
  for (const [at, enter] of ways.entries()) {
    await date.click();
    await keyboard.press('ControlOrMeta+a');
    await enter();
    await keyboard.press('Enter');
    await expect(date).toHaveValue(`${27 - at}-12-${year}`);
    await app.settle();
  }
  await app.button('Save').click();
  await app.expectToast('Data Saved Successfully.');
  expect((await backend.lastSent('update_site')).body['FOLLOWUP_DATE']).toBe(`${year}-12-25`);
});

test('a calendar starts on the day that is entered, else on today', async ({ app, backend }) => {
  await openVisit(app, backend);
  const startsOn = async (date: string) => {
    await app.button('Open calendar').first().click();
    const wanted = new Date(`${date}T12:00`).toLocaleDateString('en-US', { dateStyle: 'long' });
    await expect(app.button(wanted, app.overlay)).toBeFocused();
    await app.page.keyboard.press('Escape');
    await expect(app.overlay).toHaveCount(0);
  };
  await app.field('Follow-up Date').fill('');
  await startsOn(day());
  await app.field('Follow-up Date').fill('27/12/2090');
  await startsOn('2090-12-27');
});

test('a day many years back is a few taps away', async ({ app }) => {
  await app.signIn('SUPERVISOR');
  await app.open('CreateCarpenterPage');
  const since = app.field('Working Since');
  await app.button('Open calendar', since.locator('..')).click();
  await app.overlay.getByLabel('Year').selectOption('2015');
  await app.overlay.getByText('15', { exact: true }).click();
  await expect(since).toHaveValue(/2015/);
});

test('another year leads to a month that has allowed days', async ({ app, backend }) => {
  await openVisit(app, backend);
  await app.field('Follow-up Date').fill('27/01/2090');
  await app.button('Open calendar').first().click();
  const year = app.overlay.getByLabel('Year');
  await expect(year).toHaveValue('2090');
  await year.selectOption(day().slice(0, 4));
  await app.overlay.locator('[aria-current=date]').click();
  await expect(app.field('Follow-up Date')).toHaveValue(convertDateStamp(day()));
});

test('today can be entered also on a screen that has stayed open overnight', async ({ app, backend }) => {
  await openVisit(app, backend);
  await app.leaveOvernight();
  await app.pickDate('Store Visit Date', day(1));
  await expect(app.field('Store Visit Date')).toHaveValue(convertDateStamp(day(1)));
});

test('a phone number is understood as people write it, never cut to fit, and a stored one says what is wrong', async ({
  app,
  backend,
}) => {
  const invalid = app.screen.getByText('Please Enter Valid Mobile Number');
  await app.signIn();
  await app.open('CreateLeadPage');
  const [number, pincode] = [app.field('Client Alternate Number'), app.field('Pincode')];
  const enterings = [
    (text: string) => app.page.keyboard.insertText(text),
    (text: string) => app.page.keyboard.type(text),
    (text: string) => number.fill(text),
  ];
  for (const enter of enterings)
    for (const text of ['+91 98220 45671', '0 98220 45671', '91-9822045671', '98220 45671']) {
      await number.fill('');
      await number.focus();
      await enter(text);
      await expect(number).toHaveValue('9822045671');
    }
  await expect(invalid).toHaveCount(0);
  await app.page.keyboard.type('2');
  await expect(number).toHaveValue('98220456712');
  await expect(invalid).toBeVisible();
  await pincode.focus();
  await app.page.keyboard.insertText('0 400 001');
  await expect(pincode).toHaveValue('0400001');

  const lead = backend.addLead({ CURRENT_STAGE: 'SITE_CLOSURE', MOBILE_NUMBER_PRIMARY: '919819820456' });
  await app.openLead('JobCompletionPage', lead);
  await expect(invalid).toBeVisible();
});

test('a number finds its lead however it is written', async ({ app, backend, list }) => {
  const lead = backend.addLead({ MOBILE_NUMBER_PRIMARY: '9822045671' });
  await app.signIn();
  // A number that was copied from a chat stands between two invisible marks.
  await list.search('\u202a+91 98220-45671\u202c');
  await expect(list.row(lead.SITE_ID)).toBeVisible();
  await app.button('Clear search').click();
  await expect(list.searchBox).toBeFocused();
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test("the keyboard's search key also puts it away", async ({ app, backend, list }) => {
    const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
    await app.signIn('SUPERVISOR');
    await app.open('DispatchListPage');
    await list.searchBox.fill(SITE_ID.slice(0, 2));
    await list.searchBox.press('Enter');
    await app.expectToast('Please enter atleast 3 characters to search.!');
    await app.page.keyboard.type(SITE_ID.slice(2));
    await list.searchBox.press('Enter');
    await expect(list.rows).toHaveCount(1);
    await expect(list.searchBox).not.toBeFocused();

    await app.button('Clear search').click();
    await expect(list.searchBox).toBeFocused();
    await list.searchBox.press('Enter');
    await expect(list.searchBox).not.toBeFocused();
  });

  test('a search key that only puts the keyboard away does so after a short text too', async ({
    app,
    list,
  }) => {
    await app.signIn('DESIGNER');
    await app.open('SiteVisitListPage');
    await list.searchBox.fill('ab');
    await list.searchBox.press('Enter');
    await expect(list.searchBox).not.toBeFocused();
  });
});

test('a key that writes a word with an input method does nothing else', async ({ app, page }) => {
  await app.signIn('ADMIN');
  await app.button('Menu').click();
  await app.menu.getByText('Dealer Code').click();
  const dealer = app.overlay.getByRole('combobox');
  await dealer.fill('');
  const keyboard = await page.context().newCDPSession(page);
  await keyboard.send('Input.imeSetComposition', { text: 'nandi', selectionStart: 5, selectionEnd: 5 });
  await expect(app.overlay.getByRole('option')).toHaveCount(1);
  await page.keyboard.press('Enter');
  await expect(dealer).not.toHaveValue(/DL002/);
  await keyboard.send('Input.insertText', { text: 'nandi' });
  await page.keyboard.press('Enter');
  await expect(dealer).toHaveValue(/DL002/);
});

test('a choice that was made by Enter gives way to what is typed after a click', async ({ app, page }) => {
  await app.signIn('ADMIN');
  await app.button('Menu').click();
  await app.menu.getByText('Dealer Code').click();
  const dealer = app.overlay.getByRole('combobox');
  await expect(dealer).toBeFocused();
  await page.keyboard.type('nandi');
  await page.keyboard.press('Enter');
  await expect(dealer).toHaveValue('DL002 - Nandi Home Studio');
  await dealer.click();
  await page.keyboard.type('shree');
  await expect(app.overlay.getByRole('option')).toHaveText(['DL001 - Shree Modular Kitchens']);
});

test('a copied text follows until somebody has edited it', async ({ app }) => {
  await app.signIn();
  await app.open('CreateLeadPage');
  const [name, billing] = [app.field('Customer Name'), app.field('Billing Name')];
  await name.fill('Asha');
  await name.fill('Asha Rao');
  await expect(billing).toHaveValue('Asha Rao');
  await billing.fill('Rao and Sons');
  await name.fill('Usha Rao');
  await expect(billing).toHaveValue('Rao and Sons');
});

test('Back asks before it drops what stands in a form, and an untouched form asks nothing', async ({
  app,
  backend,
}) => {
  const forms: [screen: string, stage: Stage, entry: string][] = [
    ['QualityCheckPage', 'SITE_CLOSURE', 'QC Remarks'],
    ['SiteReadinessFormPage', 'ORDER_LOG', 'Remarks'],
    ['CreateMiscOrderPage', 'INSTALLATION', 'Remarks'],
    ['SiteCheckVisitPage', 'BOOK_KITCHEN', 'First Half'],
    ['PlanSiteVisitPage', 'INSTALLATION', 'First Half'],
  ];
  await app.signIn('SUPERVISOR');
  for (const [screen, CURRENT_STAGE, entry] of forms) {
    const lead = backend.addLead({ CURRENT_STAGE, PROJECT_TYPE: 'Modular Kitchen' });
    const projectType = screen === 'SiteReadinessFormPage' ? lead.PROJECT_TYPE : undefined;
    const open = () => app.openLead(screen, lead, projectType ? { projectType } : {});
    await open();
    await app.button('Back').click();
    await app.expectScreen('DashboardPage');

    await open();
    if (entry === 'First Half') await app.field(entry).check();
    else await app.field(entry).fill('7');
    await app.button('Back').click();
    await app.answer('Do you want to discard the changes?', 'NO');
    await app.expectScreen(screen);
    await app.button('Back').click();
    await app.answer('Do you want to discard the changes?', 'YES');
    await app.expectScreen('DashboardPage');
  }
});
