import { addProject, projects } from '../../backend/areas/design/design-projects.ts';
import type { App } from '../support/app.ts';
import { DesignCards } from '../support/design-cards.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { leadWithPlans, LIST } from './lead-designs.ts';

async function openMyDesigns(app: App): Promise<DesignCards> {
  await app.signIn();
  await app.openFromMenu('My Designs');
  await app.expectScreen('MyDesignsPage');
  await app.settle();
  return new DesignCards(app);
}

test.beforeEach(({ backend }) => void projects(backend.store).splice(0));

inBothForms((isPhone) => {
  test('own designs are searched by customer, paged, and listed again', async ({ app, backend }) => {
    leadWithPlans(backend, 9, { CUSTOMER_NAME: 'Yash & Co' });
    const other = leadWithPlans(backend, 0, { CUSTOMER_NAME: 'Zubin Contractor' });
    addProject(backend.store, other, { name: 'Newest' });
    leadWithPlans(backend, 2, { CREATED_BY: 'P1019', CUSTOMER_NAME: 'Yash & Co' });
    const cards = await openMyDesigns(app);
    await expect(cards.mark('Newest', 'Unfinalized design')).toBeVisible();
    await expect(cards.card('Newest'), 'says whose kitchen it is').toContainText('Zubin Contractor');

    const box = app.screen.getByRole('searchbox');
    await box.fill('Ya');
    await app.button('Search').click();
    await app.expectToast('Please enter atleast 3 charcters.!!');
    await expect(app.button('Clear all')).toBeVisible();
    expect(backend.sent(`${LIST}?searchInput`)).toEqual([]);

    await box.fill('Yash & ');
    await box.press('Enter');
    await expect(cards.card('Plan 8')).toBeVisible();
    await expect(cards.card('Newest')).toHaveCount(0);
    // The next page belongs to the search that was sent, not to the text that now stands in the box.
    await box.fill('Newest');
    if (isPhone) await cards.scrollTo(9);
    else await app.button('Page 2').click();
    // The button is pressed by keyboard, since the list can still grow and move the button away from a click.
    await app.button('Delete design', cards.card('Plan 9')).press('Enter');
    await app.answer(/Design Name - Plan 9\s*Site ID - \d+/, 'YES');
    await expect(cards.all).toHaveCount(8);
    await expect(app.screen.locator('app-paging')).toHaveCount(0);
    expect((await backend.lastSent(LIST)).query).toEqual({
      pageNumber: '0',
      limit: '8',
      searchInput: 'Yash &',
      isDovrstoreUser: 'false',
    });

    await app.button('Clear all').click();
    await expect(cards.card('Newest')).toBeVisible();
    await expect(box).toHaveValue('');
  });
});

test('a search that failed is tried again with the text that stands in the box by then', async ({
  app,
  backend,
}) => {
  leadWithPlans(backend, 2);
  const cards = await openMyDesigns(app);
  const box = app.screen.getByRole('searchbox');
  await box.fill('Plan 1');
  backend.failNext(LIST);
  await box.press('Enter');
  await expect(app.button('Try again')).toBeVisible();
  await box.fill('Plan 2');
  await app.button('Try again').click();
  await expect(cards.card('Plan 2')).toBeVisible();
  await expect(cards.all).toHaveCount(1);
});

test('the store-user check reaches the list, and its failure stops nothing', async ({ app, backend }) => {
  leadWithPlans(backend, 1);
  backend.answerNext('update_zivav_lead', { SUCCESS: '1', RESPONSE_MESSAGE: 'TRUE' });
  const cards = await openMyDesigns(app);
  expect((await backend.lastSent(LIST)).query.isDovrstoreUser).toBe('true');

  await app.button('Back').click();
  backend.failNext('update_zivav_lead', 'No such store');
  await app.open('MyDesignsPage');
  await app.expectToast('No such store');
  await expect(cards.all).toHaveCount(1);
  expect((await backend.lastSent(LIST)).query.isDovrstoreUser).toBe('false');
});

test('a design is unlocked only while the designer holds its lead', async ({ app, backend }) => {
  const locked = (name: string, lead: object, more = {}) =>
    addProject(backend.store, leadWithPlans(backend, 0, lead), { name, isLocked: true, ...more });
  locked('Open', {}, { isLocked: 0 });
  locked('Logged', { CURRENT_STAGE: 'ORDER_LOG', OWNER_GROUP: 'DESIGNER' });
  locked('Checked', { CURRENT_STAGE: 'HO_TECH_CHECK' });
  locked('Orphan', {}, { customerId: '1' });
  locked('Mine', {});
  const cards = await openMyDesigns(app);

  await cards.press('Mine', 'Delete design');
  await app.expectToast("Finalized design can't be deleted.!");
  backend.failNext('get_site');
  for (const [name, toast] of [
    ['Mine', 'Failed to fetch zivav site details,Please try unlocking design again later.!!'],
    ['Open', 'Project is already unlocked for editing.'],
    ['Logged', 'Design cannot be unlocked for editing once the order is logged by OL team.!!'],
    ['Checked', "You don't have ownership of site to unlock design."],
    ['Orphan', 'No Such Zivav Site ID Found, Hence unable to unlock design.!!'],
    ['Mine', 'Design Mine Unlocked successfully.'],
  ] as const) {
    await cards.choose(name, 'Unlock project');
    await app.expectToast(toast);
  }
  expect(backend.sent('unlock')).toHaveLength(1);
  await expect(cards.mark('Mine', 'Project is Unlocked')).toBeVisible();
});

test('a design that the design centre checks is neither changed nor deleted', async ({ app, backend }) => {
  const lead = leadWithPlans(backend, 1, { OWNER: 'DC', OWNER_GROUP: 'DC' });
  const cards = await openMyDesigns(app);
  await cards.press('Plan 1', 'Delete design');
  await app.expectToast('Site is pending with DC.You cannot Delete the project now.!!');
  await cards.press('Plan 1', 'View design in 3D');
  await app.expectToast('Site is pending with DC.You cannot make any changes now.');
  expect(backend.sent('planner/token')).toEqual([]);
  expect(backend.sent(`DELETE ${lead.SITE_ID}`)).toEqual([]);
});

test('the information names the lead, and a new name shows at once', async ({ app, backend }) => {
  const lead = leadWithPlans(backend, 1);
  const cards = await openMyDesigns(app);
  await cards.tap('Plan 1');
  await expect(app.dialog).toContainText(`SQ Name : ${lead.SQ_NAME}`);
  await app.field('Design name', app.dialog).fill('Walnut');
  await app.button('Update', app.dialog).click();
  await expect(cards.card('Walnut')).toBeVisible();
});
