import { seedComment } from '../../../backend/seed/comments.ts';
import { SiteList } from '../../support/site-list.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';

inAdminBuild();

const QUERY = { COMMENT_TITLE: 'Query', PAGE_TITLE: 'QUERIES', QUERY_STATUS: 'New' };

inBothForms(() => {
  test("a note is written from a lead's detail, and a refused one stays in the field", async ({
    app,
    backend,
  }) => {
    const site = backend.addSite({ CURRENT_STAGE: 'LEAD_CREATION' });
    seedComment(backend.store, site, { COMMENT_BODY: "Another author's" });
    await app.signInAsAdmin();
    await new SiteList(app).open(site.SITE_ID);
    await app.idle();
    await app.step('Add discussion note').click();
    await app.button('SEND').click();
    await app.answer('Discussion note can not be blank !', 'OK');

    backend.refuseNext('ADD_COMMENT2', 'Busy');
    await app.field('Discussion note').fill('Wants "oak", isn\'t sure, won\'t say');
    await app.button('SEND').click();
    await app.answer('Discussion note sending failed !', 'OK');
    await app.field('Discussion note').press('Enter');
    await expect(app.screen.locator('article')).toHaveText([
      /^Wants "oak", isnt sure, won't say\s*Lead Capture\s*\d\d-\d\d-\d{4} \d\d:\d\d:\d\d$/,
    ]);
    await expect(app.field('Discussion note')).toHaveValue('');
  });

  test('a query hands the site over, and a retry repeats only what is missing', async ({ app, backend }) => {
    const site = backend.addSite({ CURRENT_STAGE: 'DESIGN' }, [
      { LAST_UPDATE_ACTIVITY: 'DC_REFER_BACK', OWNER: 'P1016' },
    ]);
    await app.signInAsAdmin();
    await app.open('QueriesPage', { param1: site, param2: 'DesigndetailviewPage' });
    await app.idle();
    const send = async () => {
      await app.button('SEND').click();
      await app.answer('You are transferring control to DC Team.', 'YES');
    };
    await send();
    await app.answer('Comments can not be blank !', 'OK');

    await app.field('Query').fill("Can't the hob move left?");
    backend.refuseNext('ADD_COMMENT2', 'Busy');
    await send();
    await app.answer('Queries sending failed !', 'OK');
    backend.refuseNext('workFlowController', 'Busy');
    await send();
    await app.answer('Site updation failed !', 'OK');
    await expect(app.screen.locator('article')).toHaveCount(1);
    const release = backend.holdNext('workFlowController');
    await send();
    await expect(app.loader).toContainText('Updating Sites...');
    release();
    await app.answer('Query raised successfully !', 'OK');

    await app.expectScreen('LeadcapturePage');
    expect(backend.lead(site.SITE_ID)).toMatchObject({
      CURRENT_STAGE: 'DESIGN',
      OWNER: 'P1016',
      OWNER_GROUP: 'DC',
    });
    expect(backend.sent('createNotification').map(({ body }) => body)).toMatchObject([
      {
        NOTIFICATION_TYPE: 'Query',
        NOTIFICATION_SENT_TO_DESIGNATION: 'DC',
        NOTIFICATION_REMARK: 'Cant the hob move left?',
      },
    ]);
    expect(backend.sent('ADD_COMMENT2')).toHaveLength(2);
    expect(backend.store.comments.at(-1)?.COMMENT_DETAILS).toMatchObject({
      NOTIFICATION_ID: backend.store.notifications.at(-1)?.NOTIFICATION_ID,
      COMMENT_TAG: ['#DESIGN', `#${site.SITE_TYPE}`, '#QUERIES'],
    });
  });
});

test('a query that a colleague was quicker with can still be copied', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DESIGN' });
  await app.signInAsAdmin();
  await app.open('QueriesPage', { param1: site, param2: 'DesigndetailviewPage' });
  await app.idle();
  await app.field('Query').fill('Which hob?');
  Object.assign(backend.lead(site.SITE_ID)!, { OWNER_GROUP: 'DC', OWNER: 'DC' });
  await app.button('SEND').click();
  await app.answer('You are transferring control to DC Team.', 'YES');
  await app.answer('Your entry was not saved.', 'OK');
  await expect(app.screen).toContainText('This site has moved on');
  await expect(app.screen.getByRole('definition')).toHaveText('Which hob?');
});

test('a note that was stored late can be written once more', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'LEAD_CREATION' });
  await app.signInAsAdmin();
  await new SiteList(app).open(site.SITE_ID);
  await app.idle();
  await app.step('Add discussion note').click();
  await app.page.clock.install();
  let store = () => Promise.resolve<unknown>(undefined);
  backend.traffic.interceptNext('ADD_COMMENT2', (proceed) => {
    store = proceed;
    return new Response('<h1>Bad Gateway</h1>', { status: 502 });
  });
  await app.field('Discussion note').fill('Called, no answer');
  await app.button('SEND').click();
  await app.answer('Discussion note sending failed !', 'OK');
  await store();
  await app.page.clock.fastForward(20_000);
  await app.expectToast('has been saved after all');

  await app.button('SEND').click();
  await app.answer('Do you want to save this one too?', 'YES');
  await expect(app.screen.locator('article')).toHaveCount(2);
});

test("a thread is marked read, also where no query can be raised; a failed mark isn't told", async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DISPATCH' });
  for (const [COMMENT_BODY, NOTIFICATION_ID, NOTIFICATION_SENT_TO_DESIGNATION] of [
    ['For the approver', '9001', 'DNO'],
    ['Image Uploaded', '9002', 'DESIGNER'],
  ])
    seedComment(backend.store, site, {
      ...QUERY,
      COMMENT_BODY,
      NOTIFICATION_ID,
      NOTIFICATION_SENT_TO_DESIGNATION,
    });
  await app.signInAsAdmin({ DESIGNATION: 'DNO' });
  backend.failNext('notificationUpdateForRead');
  await app.open('QueriesPage', { param1: site, param2: 'DispatchPage' });
  await app.idle();

  await expect(app.screen.locator('article')).toContainText(['For the approver']);
  await expect(app.screen).not.toContainText('Image Uploaded');
  await expect(app.button('SEND')).toHaveCount(0);
  await expect(app.dialog).toHaveCount(0);
  expect(backend.store.comments.at(-1)?.COMMENT_DETAILS.QUERY_STATUS).toBe('Read');
  const marks = () => backend.sent('notificationUpdateForRead').map(({ body }) => body);
  const mark = { NOTIFICATION_ID: 9001, NOTIFICATION_STATUS: 'Read', UPDATED_BY: 'P1010' };
  expect(marks()).toEqual([mark]);

  // The mark that failed is sent once more on the second visit, and not again on the third.
  backend.answerNext('notificationUpdateForRead', { SUCCESS: 1 });
  for (const visit of ['second', 'third']) {
    await app.open('QueriesPage', { param1: site, param2: 'DispatchPage' });
    await app.idle();
    expect(marks(), visit).toEqual([mark, mark]);
  }

  await app.open('QueriesPage', { param1: { ...site, CURRENT_STAGE: 'DESIGN' }, param2: 'DesignPage' });
  await expect(app.screen).toContainText('open this site under "Design"');
});

test('a booked kitchen takes no query before its history is read, nor between tech check and order', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE: 'BOOK_KITCHEN' }, ['BY_PASS_HO_TECH_CHECK']);
  await app.signInAsAdmin();
  backend.refuseNext('SITE_HISTORY', 'Busy');
  await app.open('QueriesPage', { param1: site, param2: 'BookkitchendetailPage', param3: false });
  await app.answer('Site history fetching failed !', 'OK');
  await expect(app.button('SEND')).toBeDisabled();
  await app.button('Try again').click();
  await app.answer('Please log the order first !', 'OK');
  await app.expectScreen('LeadcapturePage');
});
