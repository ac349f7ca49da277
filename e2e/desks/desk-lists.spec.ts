import { ok } from '../../backend/area.ts';
import { DeskTable } from '../support/desk-table.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { orderAtTc, siteAtDc } from './desk.ts';

const numbered = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    SITE_ID: String(100 + index),
    CUSTOMER_NAME: `Kumar ${index}`,
  }));

inBothForms(() => {
  test("the design centre's manager assigns a site, and a refusal keeps the choice", async ({
    app,
    backend,
  }) => {
    const lead = siteAtDc(backend, { OWNER: 'DC', RECEIVED_DATE_TIME: '2024-03-05 14:07:09' });
    const table = new DeskTable(app);
    await app.signIn('DC_MANAGER');
    await expect(table.row(lead.SITE_ID)).toContainText(
      /Ananya Deshpande.*Shree Modular Kitchens\(DL001\).*05-03-2024 02:07 PM/,
    );

    backend.refuseNext('create_workflow', 'The site is locked');
    await table.assign(lead.SITE_ID, 'Tanvi Sawant');
    await app.expectToast('The site is locked');
    await expect(app.overlay).toContainText(`${lead.CUSTOMER_NAME} (${lead.SITE_ID})`);
    await app.button('Assign', app.overlay).click();

    await app.expectToast('Lead has been re-assigned successfully.');
    await app.expectScreen('DcDeskListPage');
    expect((await backend.lastSent('create_workflow', 2)).body).toMatchObject({
      LAST_UPDATE_ACTIVITY: 'DC_RE-ASSIGNMENT',
      OWNER: 'P1016',
      OWNER_GROUP: 'DC',
    });
    expect((await backend.lastSent('getSiteDC', 2)).body).toEqual({ AGENT_CODE: 'P1015' });
  });

  test('search and sort, with one direction for all columns', async ({ app, backend }) => {
    const table = new DeskTable(app);
    backend.answerNext(
      'getSiteTC',
      ok([
        { SITE_ID: '1', CUSTOMER_NAME: 'bela', UPDATION_DATE: '2024-03-05 09:00:00', NEW_QUERIES: 2 },
        { SITE_ID: '2', CUSTOMER_NAME: 'Chetan', UPDATION_DATE: '2023-12-31 09:00:00', IS_QUENTA: true },
        { SITE_ID: '3', CUSTOMER_NAME: null, UPDATION_DATE: '2024-03-05 18:00:00', STORE_NAME: 'Bela Homes' },
      ]),
    );
    await app.signIn('TECH_CHECK_EXECUTIVE');
    const names = table.column('Customer Name');
    await expect(table.row('1').getByRole('img', { name: 'New queries' })).toBeVisible();
    await expect(table.row('2')).toContainText('Fast track');
    await expect(app.button('ASSIGN')).toHaveCount(0);

    await table.sortBy('Customer Name');
    await expect(names).toHaveText(['-', 'bela', 'Chetan']);
    await table.sortBy('Received Date and Time');
    await table.sortBy('Received Date and Time');
    await expect(names).toHaveText(['Chetan', 'bela', '-']);
    await table.search.fill('  BELA ');
    await expect(names).toHaveText(['bela', '-']);
    await table.search.fill('nobody');
    await expect(app.screen).toContainText('No Data Found');
    await app.button('Clear search').click();
    await expect(names).toHaveText(['Chetan', 'bela', '-']);
  });
});

for (const [manager, owner, name, stage] of [
  ['DC_MANAGER', 'P1016', 'Tanvi Sawant', { CURRENT_STAGE: 'DESIGN', OWNER: 'DC', OWNER_GROUP: 'DC' }],
  ['TECH_CHECK_MANAGER', 'P1018', 'Lakshmi Nair', { CURRENT_STAGE: 'HO_TECH_CHECK' }],
  ['MANAGER_OPERATIONS', 'P1012', 'Sneha Pillai', { CURRENT_STAGE: 'ORDER_LOGGING' }],
] as const) {
  test(`the ${manager} sees who has a site`, async ({ app, backend }) => {
    const [held, free] = [{ OWNER: owner }, {}].map((more) => backend.addLead({ ...stage, ...more }));
    const table = new DeskTable(app);
    await app.signIn(manager);
    await expect(table.row(free!.SITE_ID)).not.toContainText('With');
    await expect(table.row(held!.SITE_ID)).toContainText(`With ${owner}`);
    await app.button('ASSIGN', table.row(held!.SITE_ID)).click();
    await expect(app.overlay).toContainText(`With ${name}`);
  });
}

test('a sorted list stays so while somebody types on, and when it is read again', async ({
  app,
  backend,
}) => {
  const table = new DeskTable(app);
  const rows = ['Chetan', 'Bela', 'Asha'].map((CUSTOMER_NAME, index) => ({
    SITE_ID: String(100 + index),
    AGENT_CODE: 'DL001',
    CUSTOMER_NAME,
  }));
  backend.answerNext('getSiteTC', ok(rows.slice(0, 2)));
  await app.signIn('TECH_CHECK_EXECUTIVE');
  await table.search.fill('1');
  await table.sortBy('Customer Name');
  await table.search.fill('10');
  await expect(table.column('Customer Name')).toHaveText(['Bela', 'Chetan']);
  await table.open('101');
  backend.answerNext('getSiteTC', ok(rows));
  await app.button('Back').click();
  await expect(table.column('Customer Name')).toHaveText(['Asha', 'Bela', 'Chetan']);
  await expect(app.screen.locator('th[aria-sort=ascending]')).toHaveText('Customer Name');
});

test('what has come to the desk meanwhile is there after "Refresh"', async ({ app, backend }) => {
  const table = new DeskTable(app);
  await app.signIn('DC_MANAGER');
  const lead = siteAtDc(backend, { OWNER: 'DC' });
  await app.button('Refresh').click();
  await expect(table.row(lead.SITE_ID)).toBeVisible();
});

test('a site that has left the desk goes from the list with the first refusal', async ({ app, backend }) => {
  const lead = siteAtDc(backend, { OWNER: 'DC' });
  const table = new DeskTable(app);
  await app.signIn('DC_MANAGER');
  await expect(table.row(lead.SITE_ID)).toBeVisible();
  Object.assign(backend.lead(lead.SITE_ID)!, { OWNER: 'DL001', OWNER_GROUP: 'DESIGNER' });
  await table.assign(lead.SITE_ID, 'Tanvi Sawant');
  await app.expectToast('It is with its designer now.');
  await expect(table.row(lead.SITE_ID)).toHaveCount(0);
  // Only a member was chosen in the modal, so it closes without a question.
  await app.button('Close', app.overlay).click();
  await expect(app.overlay).toHaveCount(0);
});

test('the page never lies beyond the rows, and a search resets its size', async ({ app, backend }) => {
  const table = new DeskTable(app);
  backend.answerNext('getSiteTC', ok(numbered(45).map((row) => ({ ...row, AGENT_CODE: 'DL001' }))));
  await app.signIn('TECH_CHECK_MANAGER');
  await app.button('Page 5').click();
  await table.pageSize.selectOption('20');
  await expect(app.screen).toContainText('41–45 of 45');

  await table.search.fill('kumar');
  await expect(app.screen).toContainText('1–10 of 45');
  await expect(table.pageSize).toHaveValue('10');

  await app.button('Page 5').click();
  await table.open('144');
  backend.answerNext('getSiteTC', ok([...numbered(12), { SITE_ID: '9', CUSTOMER_NAME: 'Rao' }]));
  await app.button('Back').click();
  await expect(table.column('Site Id')).toHaveText(['110', '111']);
  await expect(table.search, 'the rows are still those of the search').toHaveValue('kumar');
});

test("the tech check's members come by name, and a failed read can be tried again", async ({
  app,
  backend,
}) => {
  const { lead } = orderAtTc(backend, { OWNER: 'TC' });
  const table = new DeskTable(app);
  backend.failNext('getSiteTC');
  await app.signIn('TECH_CHECK_MANAGER');
  await app.button('Try again').click();

  backend.failNext('HoTech_authorization', 'No such desk');
  await app.button('ASSIGN', table.row(lead.SITE_ID)).click();
  await app.expectToast('No such desk');
  await expect(app.button('Assign', app.overlay)).toBeDisabled();
  await app.button('Try again', app.overlay).click();
  await expect(app.overlay.getByRole('option')).toHaveText([
    'Select Member',
    'Bhaskar Reddy',
    'Gautam Bose',
    'Lakshmi Nair',
  ]);
  await app.button('Close', app.overlay).click();

  await table.assign(lead.SITE_ID, 'Lakshmi Nair');
  await app.expectToast('Lead has been re-assigned successfully.');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({
    OWNER: 'P1018',
    LAST_UPDATE_ACTIVITY: 'TC_RE-ASSIGNMENT',
  });
});

test('one long word pushes no button out of sight', async ({ app, backend }) => {
  const lead = siteAtDc(backend, { OWNER: 'DC', SQ_NAME: 'Rao_Modular_Kitchen_'.repeat(9) });
  await app.page.setViewportSize({ width: 1280, height: 900 });
  await app.signIn('DC_MANAGER');
  await expect(app.button('ASSIGN', new DeskTable(app).row(lead.SITE_ID))).toBeInViewport({ ratio: 1 });
});
