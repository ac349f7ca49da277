import {
  type Booking,
  READY_TO_SEND,
  seedBooking,
  seedSupervisorsDrawing,
} from '../../backend/areas/book-kitchen/bookings.ts';
import { projects } from '../../backend/areas/design/design-projects.ts';
import { day } from '../../backend/dates.ts';
import { changeLead } from '../../backend/store/leads.ts';
import { pick } from '../design/design.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { PictureList, pictureFile } from '../support/files.ts';
import { QueryThread } from '../support/query-thread.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const SEND = 'Send For D&O Approval';
const CONSENT = 'Do you want to send this site for D&O Approval?';

async function openBooking(app: App, backend: Backend, booking: Booking = {}, designation = 'DESIGNER') {
  const lead = seedBooking(backend.store, booking);
  await app.signIn(designation);
  await app.openLead('KitchenBookingDetailPage', lead);
  return lead;
}

inBothForms(() => {
  test('a designer settles a checked booking and sends it for approval', async ({ app, backend }) => {
    const lead = await openBooking(app, backend, {
      steps: ['SITE_CHECK_CONFIRM_BY_SUPERVISOR'],
      hasDrawing: true,
    });
    // This save repeats the activity of the supervisor's site check, and must not undo the check.
    await app.field('Type Of Catalogue').selectOption('Premium');
    await app.button('Save').click();
    await app.expectToast('Data Saved Successfully.');
    expect((await backend.lastSent('update_site')).body).toMatchObject({
      TECH_SITE_CHECK_DATE: lead.TECH_SITE_CHECK_DATE,
    });
    await app.settle();

    await expect(app.field('Finish Type')).toBeDisabled();
    await app.field('Project Type').selectOption('Modular Kitchen');
    await app.answer('confirm the project type?', 'NO');
    await expect(app.field('Project Type')).toHaveValue('');
    await app.field('Project Type').selectOption('Modular Kitchen');
    await app.answer('confirm the project type?', 'YES');
    await backend.lastSent('site_history', 3);
    await app.settle();
    await app.field('Finish Type').fill('oth');
    await app.screen.getByRole('option', { name: 'Others' }).click();
    await app.field('Other Finish').fill('Brushed\ncopper ');
    await app.field('Other Finish').press('Enter');
    await app.answer('confirm the finish type?', 'YES');
    await backend.lastSent('site_history', 4);
    await app.settle();

    await app.field('Standard').check();
    await app.field('Scheme 1').selectOption('Festive Offer');
    await expect(app.button(SEND)).toBeDisabled();
    await app.pickDate('Kitchen Ready Date', day(20));
    await app.field('ETO ORDER AS PER DRAWING').check();
    await app.button('Update ETO Order Type').click();
    await app.expectToast('ETO order type Updated Successfully.');
    await app.button(SEND).click();
    await app.answer(CONSENT, 'YES');
    await app.answer('The lead has been moved to D&O stage.', 'OK');

    await app.expectScreen('DnoApprovalListPage');
    await expect(app.screen).toContainText(lead.SITE_ID);
    expect(backend.lead(lead.SITE_ID)).toMatchObject({
      CURRENT_STAGE: 'D&O_APPROVAL',
      OWNER: 'D&O',
      LAST_UPDATE_ACTIVITY: 'INITIATE D&O_APPROVAL',
      FINISH_TYPE: 'Others',
      FINISH_TYPE_OTHER: 'Brushed copper',
      TYPE_OF_ORDER: 'Standard',
      SCHEME_1: 'Festive Offer',
      KITCHEN_READY_DATE: day(20),
      ETO_ORDER_TYPE: 'ETO_ORDER_AS_PER_DRAWING',
    });
  });

  test('a supervisor uploads drawings, and deletes the one that is open', async ({ app, backend }) => {
    // The app reads the drawings once for each of the two designations of supervisors.
    for (let asked = 0; asked < 2; asked++) backend.refuseNext('GET_COMMENT2', 'NO DATA FOUND');
    await openBooking(app, backend, { steps: ['SITE_CHECK_CONFIRM_BY_SUPERVISOR'] }, 'SUPERVISOR');
    const drawings = new PictureList(app, 'Upload Site Visit Images');
    await expect(app.screen).toContainText('Not yet visited');
    await drawings.choose(pictureFile('north.png'), pictureFile('south.png'));
    await expect(drawings.tiles).toHaveCount(2);
    const stamps = backend.sent('ADD_COMMENT2').map(({ body }) => body.COMMENT_DETAILS);
    for (const stamp of stamps)
      expect(stamp).toMatchObject({ CREATE_TIMESTAMP: expect.stringMatching(/^\d{14}$/) });
    await expect(app.screen).not.toContainText('Not yet visited');
    await backend.lastSent('push_notification');
    expect(backend.sent('push_notification')).toHaveLength(1);

    const kept = (await drawings.tiles.first().getAttribute('aria-label'))!;
    await drawings.tiles.last().getByRole('button', { name: /^Open/ }).click();
    await app.overlay.getByRole('button', { name: /^Delete/ }).click();
    await app.answer('delete the image?', 'YES');
    await expect(drawings.tiles).toHaveCount(1);
    await expect(drawings.tiles).toHaveAttribute('aria-label', kept);
    await expect(app.button('Save')).toBeHidden();
  });
});

test('people type on while a saved booking is read anew', async ({ app, backend }) => {
  await openBooking(app, backend, {
    steps: ['SITE_CHECK_CONFIRM_BY_SUPERVISOR'],
    paid: ['Customer to Dealer'],
    CANSHOWRECEIPT: 'YES',
  });
  await expect(app.button('Generate Receipt')).toBeVisible();
  await app.field('Type Of Catalogue').selectOption('Premium');
  const releases = ['site_history', 'getPaymentDetails'].map((read) => backend.holdNext(read));
  await app.button('Save').click();
  await app.expectToast('Data Saved Successfully.');
  await backend.lastSent('site_history', 2);
  await backend.lastSent('getPaymentDetails', 2);
  await expect(app.loader).toHaveCount(0);
  await expect(app.button('Generate Receipt'), 'nothing moves up').toBeVisible();
  await app.field('Standard').check();
  for (const release of releases) release();
  await app.idle();
  await expect(app.field('Standard')).toBeChecked();
});

test('drawings wait for the confirmed site check', async ({ app, backend }) => {
  await openBooking(app, backend, {}, 'SUPERVISOR');
  await app.button('Choose pictures').click();
  await app.answer('you have to first confirm your technical site check visit date.', 'OK');
  await app.screen.getByRole('button', { name: /Supervisor Confirmed Date/ }).click();
  await app.expectScreen('SiteCheckVisitPage');
});

test('a tech check waits for the history, is requested once, and locks the form', async ({
  app,
  backend,
}) => {
  backend.failNext('site_history');
  const lead = await openBooking(app, backend);
  await expect(app.button('Try again')).toBeVisible();
  await expect(app.field('Project Type')).toHaveAccessibleDescription('Not known yet');
  const answer = backend.holdNext('site_history');
  await app.button('Request Tech Check').click();
  await expect(app.loader).toBeVisible();
  answer();
  await app.answer('Do you want to request tech check?', 'YES');
  await app.answer('HO Tech Check Request Raised.', 'OK');
  await expect(app.button('Save')).toBeHidden();
  await expect(app.field('Project Type')).toBeDisabled();
  await app.button('Bypass Tech Check').click();
  await app.answer('HO Tech Check request raised !', 'OK');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({ OWNER: 'TC', CURRENT_STAGE: 'BOOK_KITCHEN' });
});

test('what was typed is given up only with a tech check that is sent, and then all of it', async ({
  app,
  backend,
}) => {
  await openBooking(app, backend);
  await app.tab('View Details').click();
  await app.button('Edit Billing Name').click();
  await app.field('Billing Name').fill('Rao & Sons');
  await app.tab('TO DO').click();
  await app.field('N/A').check();
  const scheme = app.field('Scheme 1');
  await scheme.selectOption('Festive Offer');
  const request = async (...answers: ('YES' | 'NO')[]) => {
    await app.button('Request Tech Check').click();
    const questions = ['Do you want to request tech check?', 'Do you want to discard the changes?'];
    for (const [index, answer] of answers.entries()) await app.answer(questions[index]!, answer);
  };
  await request('NO');
  await expect(scheme).toHaveValue('Festive Offer');
  await request('YES', 'NO');
  backend.refuseNext('test_update', 'The site is locked');
  await request('YES', 'YES');
  await app.expectToast('The site is locked');
  await expect(scheme).toHaveValue('Festive Offer');

  await request('YES', 'YES');
  await app.answer('HO Tech Check Request Raised.', 'OK');
  await expect(scheme).toHaveValue('');
  await expect(app.field('N/A')).not.toBeChecked();
  await app.button('Back').click();
  await expect(app.page.locator('page-kitchen-booking-detail')).toHaveCount(0);
});

test("a tech check goes on once the team's query is answered", async ({ app, backend }) => {
  const steps = ['HO_TECHCHECK_REQUEST', 'QUERIES'] as const;
  const lead = await openBooking(app, backend, { steps: [...steps] });
  await app.button('Request Tech Check').click();
  await app.answer('HO Tech Check team raised query!', 'Open Queries');
  await new QueryThread(app).send('The gas point moves to the left.');
  await app.answer('you are giving your consent', 'YES');
  await app.answer('Queries Raised Successfully !', 'OK');
  await app.expectScreen('KitchenBookingDetailPage');
  await expect(app.button('Save')).toBeHidden();
  expect(backend.lead(lead.SITE_ID)).toMatchObject({ OWNER: 'TC', CURRENT_STAGE: 'BOOK_KITCHEN' });
});

test('"Confirmed" stands under what is stored, and every typed amount is named', async ({ app, backend }) => {
  await openBooking(app, backend, { ...READY_TO_SEND, BOOKING_AMOUNT: 100, TOTAL_SITE_VALUE: 100 });
  const order = app.screen.locator('app-field', { hasText: 'Type Of Order' });
  await expect(order).toContainText('Confirmed');
  await app.field('Non-Standard').check();
  await expect(order).toContainText('Confirmed once it is saved');

  const edit = app.button('Edit amounts');
  await edit.click();
  await app.field('Material Amount').fill('60');
  await app.field('Installation Amount').fill('40');
  await edit.click();
  await expect(app.screen).toContainText('The amounts that you typed, ₹ 100 in all, go with the next step.');
});

test('an "Others" finish whose words are known is confirmed as soon as it is chosen', async ({
  app,
  backend,
}) => {
  const lead = await openBooking(app, backend, {
    steps: ['PROJECT_TYPE_CONFIRMED'],
    FINISH_TYPE: 'Others',
    FINISH_TYPE_OTHER: 'Cane',
  });
  await app.field('Finish Type').fill('oth');
  await app.screen.getByRole('option', { name: 'Others' }).click();
  await app.answer('confirm the finish type?', 'YES');
  await backend.lastSent('update_site');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({
    LAST_UPDATE_ACTIVITY: 'FINISH_TYPE_CONFIRMED',
    FINISH_TYPE_OTHER: 'Cane',
  });
});

test('a bypass keeps the words of an "Others" finish, and nothing mistyped is sent', async ({
  app,
  backend,
}) => {
  await openBooking(app, backend, { FINISH_TYPE: 'Others', FINISH_TYPE_OTHER: 'Cane' });
  await app.button('Edit amounts').click();
  await app.field('Material Amount').fill('12o');
  await app.button('Save').click();
  await app.expectToast('Please Enter Valid Amount.');
  await app.field('Material Amount').fill('120');
  const followUp = app.field('Follow-up Date');
  await followUp.fill('soon');
  await app.button('Bypass Tech Check').click();
  await expect(app.screen).toContainText('Please enter a day');
  await expect(followUp).toBeFocused();
  await followUp.fill(day(3));
  await app.button('Bypass Tech Check').click();
  await app.answer('Do you want to by pass HO tech check?', 'YES');
  await app.answer('You Have Bypassed Tech Check', 'OK');
  await expect(app.screen).toContainText('Bypass HO Tech Check Done');
  const { body } = await backend.lastSent('update_site');
  expect(backend.sent('update_site')).toHaveLength(1);
  expect(body).toMatchObject({ FINISH_TYPE_OTHER: 'Cane', BOOKING_AMOUNT: 120 });
  expect(body).not.toHaveProperty('OWNER_GROUP');
});

for (const [booking, toast] of [
  [{ KITCHEN_READY_DATE_FORMATED: day(-1) }, 'Expected ready date cannot be past date.'],
  [{ FOLLOWUP_DATE_FORMATED: day(-1) }, 'Followup date cannot be past date.'],
  [{ hasDesign: false }, 'No finalized design found.'],
] as const) {
  test(`nothing is sent: ${toast}`, async ({ app, backend }) => {
    await openBooking(app, backend, { ...READY_TO_SEND, ...booking });
    await app.button(SEND).click();
    await app.expectToast(toast);
    expect(backend.sent('update_site')).toEqual([]);
  });
}

test('a small order needs no site check, and a refusal leaves it where it was', async ({ app, backend }) => {
  const booking = { PROJECT_TYPE: 'Small Order', KITCHEN_READY_DATE_FORMATED: day() };
  const { SITE_ID } = await openBooking(app, backend, booking);
  const design = projects(backend.store).find(({ customerId }) => customerId === SITE_ID);
  backend.refuseNext('update_site', 'The site is locked');
  await app.button(SEND).click();
  await app.answer(CONSENT, 'YES');
  await app.expectToast('The site is locked');
  await expect(app.button(SEND)).toBeEnabled();
  expect(backend.sent(`${design?.id}/lock`)).toHaveLength(1);
  expect(design?.isLocked).toBe(false);
});

test('referrals must be complete, and are only shown once stored', async ({ app, backend }) => {
  await openBooking(app, backend);
  await app.button('Customer Referrals').click();
  const [names, numbers] = [app.field('Name'), app.field('Phone No')];
  await names.nth(0).fill('Asha Rao');
  await numbers.nth(0).fill('9822011111');
  await names.nth(2).fill('Vikram Rao');
  await app.button('Submit References').click();
  await app.expectToast('Please provide both Referrer Name and Number in order to refer.');
  await numbers.nth(2).fill('98220');
  await app.button('Submit References').click();
  await app.expectToast('Referrer Number can not be less than 10 digits.');
  await numbers.nth(2).fill('9822022222');
  await app.button('Submit References').click();
  await expect(names.nth(1)).toHaveValue('Vikram Rao');
  await expect(names.nth(2)).toBeDisabled();
  expect(backend.sent('POST customer_referrals')).toHaveLength(1);
});

test('stored referrals show to an approver, who adds none', async ({ app, backend }) => {
  const BOOK_KITCHEN = [{ REFERRAL_NAME: 'Asha Rao', REFERRAL_NUMBER: '9822011111' }];
  backend.answerNext('customer_referrals', { USER_DATA: { TOTAL_REFERRAL_COUNT: 1, BOOK_KITCHEN } });
  await openBooking(app, backend, READY_TO_SEND, 'DNO');
  await app.screen.getByRole('button', { name: /Customer Referrals.*1 saved/ }).click();
  await expect(app.field('Name').first()).toHaveValue('Asha Rao');
  await expect(app.field('Name').first()).toBeDisabled();
  await expect(app.button('Submit References')).toBeHidden();
});

test('unsaved entries outlast the loads of other steps, also one that fails', async ({ app, backend }) => {
  await openBooking(app, backend);
  await app.field('Scheme 1').selectOption('Festive Offer');
  await app.button('Edit amounts').click();
  await app.field('Material Amount').fill('120');
  await app.open('KitchenBookingListPage');
  backend.failNext('get_site');
  await app.pressBack();
  await app.button('Try again').click();

  await expect(app.field('Scheme 1')).toHaveValue('Festive Offer');
  await app.settle();
  await app.button('Save').click();
  expect((await backend.lastSent('update_site')).body).toMatchObject({ BOOKING_AMOUNT: 120 });
});

test('a photo of the site is filed like a chosen picture', async ({ app, backend }) => {
  await openBooking(app, backend, { steps: ['SITE_CHECK_CONFIRM_BY_SUPERVISOR'] }, 'SUPERVISOR');
  const drawings = new PictureList(app, 'Upload Site Visit Images');
  await drawings.takePhoto();
  await expect(drawings.tiles).toHaveCount(1);
  expect(JSON.stringify((await backend.lastSent('ADD_COMMENT2')).body)).toContain(
    `/${backend.user('SUPERVISOR').USERNAME}/${day()}/`,
  );
});

test('an approver only looks at a booking', async ({ app, backend }) => {
  await openBooking(app, backend, READY_TO_SEND, 'DNO');
  await expect(app.field('Project Type')).toHaveValue('Modular Kitchen');
  await expect(app.field('Project Type')).toBeDisabled();
  for (const name of ['Save', SEND, 'Request Tech Check', 'Edit amounts', 'Choose pictures'])
    await expect(app.button(name)).toHaveCount(0);
});

test('an administrator may save what the desk holds, and sees the drawings', async ({ app, backend }) => {
  const lead = seedBooking(backend.store, { steps: ['HO_TECHCHECK_REQUEST'], hasDrawing: true });
  seedSupervisorsDrawing(backend.store, lead, 'OLD_ZAZA_SUPERVISOR');
  await app.signIn('ADMIN');
  await app.openLead('KitchenBookingDetailPage', lead);
  await expect(new PictureList(app, 'Upload Site Visit Images').tiles).toHaveCount(2);
  await app.button('Save').click();
  expect((await backend.lastSent('update_site')).body).toMatchObject({ OWNER: 'TC', OWNER_GROUP: 'TC' });

  const checked = backend.addLead({ CURRENT_STAGE: 'HO_TECH_CHECK', OWNER: 'TC', OWNER_GROUP: 'TC' });
  await app.openLead('HoTechCheckDetailPage', checked);
  await expect(app.button('Save')).toBeEnabled();
  await expect(app.screen.locator('footer')).toContainText('Still needed for the order');
});

test('a tech check that a colleague has bypassed is not bypassed again', async ({ app, backend }) => {
  const lead = { ...seedBooking(backend.store, {}) };
  await app.signIn('DESIGNER');
  await app.openLead('KitchenBookingDetailPage', lead);
  await app.settle();
  changeLead(backend.store, backend.user('ADMIN'), lead.SITE_ID, {
    LAST_UPDATE_ACTIVITY: 'BY_PASS_HO_TECH_CHECK',
  });
  await app.button('Bypass Tech Check').click();
  await app.answer('Do you want to by pass HO tech check?', 'YES');
  await app.expectToast('Bypass HO Tech Check already done !');
  expect(backend.sent('update_site')).toEqual([]);
});

test('a typed finish counts as the one on the list, and any other is asked about before it goes out', async ({
  app,
  backend,
}) => {
  const lead = await openBooking(app, backend, READY_TO_SEND);
  const finish = app.field('Finish Type');
  await finish.fill(' acrylic ');
  await finish.press('Tab');
  await app.answer('confirm the finish type?', 'YES');
  await app.expectToast('Data Saved Successfully.');
  await expect(finish).toHaveValue('Acrylic');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({ FINISH_TYPE: 'Acrylic' });

  await finish.fill('ven');
  await finish.press('Tab');
  await app.field('Project Type').selectOption('Wardrobe');
  await app.answer('"ven" is not on the list.', 'NO');
  await expect(finish).toBeFocused();
  await expect(app.field('Project Type')).toHaveValue('Modular Kitchen');
  await app.button(SEND).click();
  await app.answer('"ven" is not on the list. Do you want to use it all the same?', 'NO');
  await expect(finish).toBeFocused();
  await app.button(SEND).click();
  await app.answer('"ven" is not on the list.', 'YES');
  await app.answer(CONSENT, 'YES');
  await app.answer('The lead has been moved to D&O stage.', 'OK');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({ FINISH_TYPE: 'ven', CURRENT_STAGE: 'D&O_APPROVAL' });
});

test('a finish that was not confirmed is taken back, and can be picked again', async ({ app, backend }) => {
  const lead = await openBooking(app, backend, { ...READY_TO_SEND, FINISH_TYPE: 'Acrylic' });
  await app.button('Edit amounts').click();
  await app.field('Material Amount').fill('12,00x');
  await pick(app, 'Finish Type', 'Laminate');
  await app.expectToast('Please Enter Valid Amount.');
  await expect(app.field('Finish Type')).toHaveValue('Acrylic');

  await app.field('Material Amount').fill('12000');
  await pick(app, 'Finish Type', 'Laminate');
  await app.answer('confirm the finish type?', 'YES');
  await app.expectToast('Data Saved Successfully.');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({ FINISH_TYPE: 'Laminate' });
});
