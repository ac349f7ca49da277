import { day } from '../../backend/dates.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const LIST = 'getleadsite_list';

inBothForms((isPhone) => {
  test('a page that failed is asked for again, and the rows stay', async ({ app, backend, list }) => {
    await app.signIn('DESIGNER');
    await app.open('LeadCaptureListPage');
    await expect(list.rows).toHaveCount(50);

    backend.failNext(LIST, 'The service is busy');
    await list.nextPage();
    await app.expectToast('The service is busy');
    await expect(list.rows).toHaveCount(50);

    await (isPhone ? app.button('Load more').click() : list.nextPage());
    await backend.lastSent(LIST, 3);
    await app.settle();
    await list.expectLength(isPhone ? 100 : 50);
    expect(backend.sent(LIST).map(({ body }) => body.OFFSET)).toEqual([0, 50, 50]);
  });

  test('a search finds a lead, and clearing it brings the list back', async ({ app, backend, list }) => {
    backend.addLead({ CUSTOMER_NAME: 'Mehra & Sons' });
    await app.signIn('DESIGNER');
    await app.open('LeadCaptureListPage');

    await list.search(' mehra & ');
    await expect(list.rows).toHaveText([/Mehra & Sons/]);
    await list.search('nobody');
    await expect(app.screen).toContainText('No Data Found');
    await app.button('Clear search').click();
    await expect(list.rows).toHaveCount(50);
  });
});

test("the late reply of another tab doesn't fill the list", async ({ app, backend, list }) => {
  const soon = backend.addLead({ TARGET_SLA_DATE: day(1) });
  await app.signIn('DESIGNER');
  await app.open('LeadCaptureListPage');

  const release = backend.holdNext(LIST);
  await app.tab('OverDue').click();
  expect((await backend.lastSent(LIST, 2)).body).toEqual({
    AGENT_CODE: 'DL001',
    CURRENT_STAGE: 'LEAD_CREATION',
    TARGET_LEAD: 'OVERDUE',
    USER_ID: 'P1001',
    MY_LEADS: 'ON',
    LIMIT: 50,
    OFFSET: 0,
  });
  await app.tab('Next 3 Days').press('Enter');
  await expect(list.row(soon.SITE_ID)).toBeVisible();

  const lateReply = app.page.waitForEvent('requestfinished');
  release();
  await lateReply;
  await list.searchBox.fill('still here');
  await expect(list.row(soon.SITE_ID)).toBeVisible();
});
