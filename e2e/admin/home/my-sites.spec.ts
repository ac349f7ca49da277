import { day } from '../../../backend/dates.ts';
import type { App } from '../../support/app.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';

inAdminBuild();

async function chooseCategory(app: App, category: string): Promise<void> {
  await app.field('Search By:').click();
  await app.field(category, app.dialog).check();
  await app.answer('Select Search Filter', 'Ok');
}

async function searchFor(app: App, text: string): Promise<void> {
  await app.screen.getByPlaceholder('Enter your value').fill(text);
  await app.button('Search').click();
}

inBothForms(() => {
  test('a site is found from the side menu, and its card opens its own history', async ({
    app,
    backend,
    sites,
  }) => {
    const site = backend.addSite({ CUSTOMER_NAME: 'Asha Khojkar', CURRENT_STAGE: 'DESIGN' });
    const other = backend.addSite({ CUSTOMER_NAME: 'Ravi Khojkar', OWNER_GROUP: 'DC' });
    await app.signInAsAdmin();
    await app.openFromMenu('My Sites');

    await chooseCategory(app, 'Customer Mobile Number');
    await searchFor(app, '98765 432');
    await app.answer('Mobile number cannot accept character or space as input', 'OK');
    await searchFor(app, '987654321');
    await app.answer('Mobile Number should be of 10 digits', 'OK');
    await chooseCategory(app, 'Customer Name');
    await app.button('Search').click();
    await app.answer('Search Value field cannot be empty', 'OK');
    expect(backend.sent('getSiteBySearch')).toEqual([]);

    await searchFor(app, 'Nobody');
    await app.answer('No site data found for Customer Name- Nobody. Please try with some other value.', 'OK');
    backend.refuseNext('getSiteBySearch', 'Not now');
    await searchFor(app, 'KHOJKAR');
    await app.answer(/Site fetching failed !.*Not now/, 'OK');
    // The `INDEX` of the rows contradicts their order. A tap has to open the right site all the same.
    const USER_DATA = [site, other].map((row, index) => ({ ...row, INDEX: 1 - index }));
    backend.answerNext('getSiteBySearch', { RESPONSE_MESSAGE: 'OK', USER_DATA });
    await app.button('Try again').click();
    await expect(sites.cards).toHaveCount(2);
    expect((await backend.lastSent('getSiteBySearch')).body).toMatchObject({
      CUSTOMER_NAME: 'khojkar',
      SITE_ID: '',
    });

    await sites.open(site.SITE_ID);
    await app.expectScreen('TaskHistoryPage');
    expect((await backend.lastSent('SITE_HISTORY')).body).toMatchObject({
      VALUE: [{ KEY: site.SITE_ID }, { KEY: site.CUST_ID }],
    });
  });
});

test('a search that failed is tried again with the text that stands in the box by then', async ({
  app,
  backend,
}) => {
  await app.signInAsAdmin();
  await app.open('HomePage');
  await chooseCategory(app, 'Customer Name');
  backend.refuseNext('getSiteBySearch', 'Not now');
  await searchFor(app, 'Shalni');
  await app.answer('Not now', 'OK');
  await app.field('Customer Name').fill('Shalini');
  await app.button('Search bar').click();
  await app.button('Try again').click();
  expect((await backend.lastSent('getSiteBySearch', 2)).body).toMatchObject({ CUSTOMER_NAME: 'shalini' });
});

test('sites are found by a day, sorted by stage, opened and lost', async ({ app, backend, sites }) => {
  const date = day(40);
  const lead = backend.addSite({ FOLLOWUP_DATE: date });
  const visit = backend.addSite({ CURRENT_STAGE: 'SITE_VISIT', SCHEDULED_DATE: date });
  const sent = backend.addSite({ CURRENT_STAGE: 'DISPATCH', FOLLOWUP_DATE: date, OWNER_GROUP: 'OL' });
  await app.signInAsAdmin();
  await app.open('HomePage');
  await chooseCategory(app, 'Site Id');
  await searchFor(app, visit.SITE_ID);
  await expect(sites.cards).toContainText(['Site Visit']);

  await app.pickDate('Visit or follow-up date', date);
  await expect(sites.cards).toContainText([sent.SITE_ID, visit.SITE_ID, lead.SITE_ID]);
  await app.field('Visit or follow-up date').fill('');
  await app.page.keyboard.press('Tab');
  await expect(sites.cards, 'of a day that was emptied').toHaveCount(0);
  await app.pickDate('Visit or follow-up date', date);
  await sites.sortBy('Stage');
  await expect(sites.cards).toContainText([lead.SITE_ID, visit.SITE_ID, sent.SITE_ID]);
  await sites.open(sent.SITE_ID);
  await app.expectToast('Site Order Already Logged');

  await sites.moveToLost(visit.SITE_ID, 'Duplicate lead');
  await app.answer('Site updated successfully !', 'Ok');
  await expect(sites.cards.nth(5)).toBeVisible();
  await expect(sites.card(visit.SITE_ID)).toHaveCount(0);
  await sites.open(lead.SITE_ID);
  await app.expectScreen('LeadcapturedetailPage');
});
