import { day } from '../../../backend/dates.ts';
import { expect, inBothForms, test } from '../../support/test.ts';

const COUNTERS = 'zivav_authorization';

inBothForms((isPhone) => {
  test('the heart adds and removes a favourite', async ({ app, backend, list }) => {
    const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
    await app.signIn('SUPERVISOR');
    await app.open('DispatchListPage');
    const counted = backend.sent(COUNTERS).length;

    await list.act(SITE_ID, 'Add to favourites');
    await app.expectToast('Lead added to favorite list.');
    await backend.lastSent(COUNTERS, counted + 1);

    backend.refuseNext('favourites_update', 'Try again later');
    await list.act(SITE_ID, 'Remove from favourites');
    await app.expectToast('Try again later');
    await list.act(SITE_ID, 'Remove from favourites');
    await app.expectToast('Lead removed from favorite list.');
    await expect(app.button('Add to favourites', list.row(SITE_ID))).toBeVisible();

    const request = { SITE_ID, AGENT_CODE: 'DL001', USER_ID: 'P1002' };
    expect(backend.sent('favourites_update').map(({ body }) => body)).toEqual(
      [true, false, false].map((FAVOURITES_TF) => ({ FAVOURITES_TF, ...request })),
    );
  });

  test('a lost lead leaves the list and the counters', async ({ app, backend, list }) => {
    const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DESIGN', SCHEDULED_DATE_FORMATED: day(-3) });
    await app.signIn('DESIGNER');
    await app.open('DesignListPage');
    await expect(list.row(SITE_ID)).toBeVisible();
    await app.settle();
    const before = await list.length;
    const entry = app.menu.locator('button', { has: app.page.getByText('Design', { exact: true }) });
    await expect(entry).toContainText(String(before));

    await list.moveToLost(SITE_ID, 'Budget too high', '  Wants half the price ');
    await app.expectToast('Lead Moved To Lost Successfully.');
    await list.expectLength(before - 1);
    await expect(entry).toContainText(String(before - 1));
    await app.settle();
    expect((await backend.lastSent('POST update_site')).body).toMatchObject({
      SITE_ID,
      CURRENT_STAGE: 'DESIGN',
      STATUS: 'LOST',
      LOST_REASON: 'Budget too high',
      REMARKS: 'Wants half the price',
      LAST_UPDATED_BY: 'P1001',
      LAST_UPDATE_ACTIVITY: 'LOST_STATUS_UPDATE',
      SCHEDULED_DATE: day(-3),
      FOLLOWUP_DATE: '',
      KITCHEN_SIZE: '',
    });
  });

  test(`after a change on the second page ${isPhone ? 'the list starts again' : 'that page stays'}`, async ({
    app,
    backend,
    list,
  }) => {
    const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
    for (let count = 0; count < 55; count++) backend.addLead({ CURRENT_STAGE: 'DESIGN' });
    await app.signIn('DESIGNER');
    await app.open('DesignListPage');
    await expect(list.rows).toHaveCount(50);
    await list.nextPage();

    await list.moveToLost(SITE_ID, 'Duplicate lead', 'Entered twice');
    await expect(list.row(SITE_ID)).toHaveCount(0);
    const offsets = backend.sent('get_sitestatus').map(({ body }) => body.OFFSET);
    expect(offsets.filter((offset) => offset === (isPhone ? 0 : 50))).toHaveLength(2);
  });
});

test('the lost form wants a reason and remarks, and keeps them after a refusal', async ({
  app,
  backend,
  list,
}) => {
  const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'SITE_VISIT', CUSTOMER_NAME: 'Shalini Fernandes' });
  await app.signIn('DESIGNER');
  await app.open('SiteVisitListPage');

  await list.act(SITE_ID, 'Move to lost');
  // On a phone the form hides the card that it came from.
  await expect(app.overlay).toContainText(`Shalini Fernandes (${SITE_ID})`);
  await app.field('Remarks', app.overlay).fill('   ');
  await app.button('Submit', app.overlay).click();
  await expect(app.overlay).toContainText('Please Select Reason.');
  await expect(app.overlay).toContainText('Please Enter Remarks');
  // Only blanks were typed, so the form closes without a question.
  await app.button('Close', app.overlay).click();
  await expect(app.overlay).toHaveCount(0);

  backend.refuseNext('update_site', 'The site is locked');
  await list.moveToLost(SITE_ID, 'Not reachable', 'Called thrice');
  await app.expectToast('The site is locked');
  await expect(app.toasts).not.toContainText('Successfully');
  await expect(app.field('Remarks', app.overlay)).toHaveValue('Called thrice');
  expect(backend.sent('update_site')).toHaveLength(1);
  expect(backend.sent('get_sitestatus')).toHaveLength(1);
});

test('a double tap opens the form once', async ({ app, backend, list }) => {
  const { SITE_ID } = backend.addLead();
  await app.signIn('DESIGNER');
  await app.open('LeadCaptureListPage');
  await app.button('Move to lost', list.row(SITE_ID)).evaluate((icon: HTMLElement) => {
    icon.click();
    icon.click();
  });
  await app.button('Close', app.overlay).click();
  await expect(app.overlay).toHaveCount(0);
});

test('RM users have their own lost reasons, and send the short record', async ({ app, backend, list }) => {
  const { SITE_ID } = backend.addLead({ CREATED_BY: 'P1005' });
  await app.signIn('RM');
  await list.moveToLost(SITE_ID, 'Price not agreed', 'Too dear');
  await expect(list.row(SITE_ID)).toHaveCount(0);

  const { body } = await backend.lastSent('update_rm_site');
  expect(body).toMatchObject({
    SITE_ID,
    STATUS: 'LOST',
    LOST_REASON: 'Price not agreed',
    REMARKS: 'Too dear',
  });
});
