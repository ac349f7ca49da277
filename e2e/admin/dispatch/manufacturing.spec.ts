import { seedManufacture } from '../../../backend/areas/admin/dispatch/seed.ts';
import { seedDispatchInstruction } from '../../../backend/areas/book-kitchen/payment-details.ts';
import { day } from '../../../backend/dates.ts';
import { changeLead } from '../../../backend/store/leads.ts';
import { shownDay } from '../../../src/services/values/dates.ts';
import type { App } from '../../support/app.ts';
import type { Backend } from '../../support/backend.ts';
import { withoutReply } from '../../support/lost-reply.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { submitDate } from '../lead-capture/steps.ts';
import {
  COLLECTED,
  DISPATCH_QUESTION,
  fillInstruction,
  initiateDispatch,
  PENDING_QUESTION,
  submitInstruction,
  submitThirtyPercent,
} from './steps.ts';

inAdminBuild();

async function openAs(app: App, DESIGNATION: string, param1: object): Promise<void> {
  await app.signInAsAdmin({ DESIGNATION });
  await app.open('ManufacturedetailPage', { param1 });
}

async function refused(app: App, button: string, message: string): Promise<void> {
  await app.button(button).click();
  await app.answer(message, 'OK');
}

inBothForms(() => {
  test('a site is paid for, instructed and dispatched', async ({ app, backend, sites }) => {
    const { SITE_ID } = seedManufacture(backend.store, ['readiness']);
    await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
    await app.open('ManufacturePage');
    await sites.open(SITE_ID);
    await expect(app.step('Dispatch Instruction')).toContainText('Memo Id: Pending');
    await refused(app, 'Initiate Dispatch', 'Hi, Please collect 30% payment before');
    await app.step('Dispatch Instruction').click();
    await app.answer('You can fill this form once Designer has filled', 'OK');

    await app.store({ DESIGNATION: 'DESIGNER' });
    await expect(app.button('Initiate Dispatch')).toBeHidden();
    await app.step('30% payment collection').click();
    await refused(app, 'Submit', 'Type of Payment is mandatory');
    await submitThirtyPercent(app, '90000');
    await expect(app.step('Dispatch Instruction')).toContainText('Memo Id: Pending');
    expect((await backend.lastSent('CREATE_PAYMENT_DETAILS')).body).toMatchObject({
      ID: 0,
      SITE_ID: Number(SITE_ID),
      TYPE_OF_PAYMENT: 'Customer To Zivav',
      LABEL_FROM: 'Customer',
      AMOUNT: '90000',
      CHEQUE_DATE: `${day().replaceAll('-', '/')} 00:00:00`,
      ADDRESS: '',
    });
    expect((await backend.lastSent('createNotification')).body).toMatchObject({
      NOTIFICATION_SENT_TO_DESIGNATION: 'SUPERVISOR',
      LAST_ACTION_PERFORMED: 'Dispatch Instruction request created',
    });

    await app.store({ DESIGNATION: 'SUPERVISOR' });
    await refused(app, 'Initiate Dispatch', 'Hi, Please fill Dispatch Instruction details');
    await app.step('Dispatch Instruction').click();
    await fillInstruction(app);
    await refused(app, 'Submit', 'Please specify dispatch date');
    await app.step('Select dispatch date').click();
    await app.expectScreen('DispatchDatePage');
    await refused(app, 'Submit', 'Dispatch Date not selected !');
    await app.pickDate('Date', day(2));
    await app.button('Submit').click();
    await app.answer('Dispatch Date updated successfully !', 'OK');
    await app.step('Select dispatch date').click();
    await app.answer('Dispatch date already updated !', 'OK');
    await submitInstruction(app);
    expect((await backend.lastSent('CREATE_PAYMENT_DETAILS')).body).toMatchObject({
      ADDRESS: '0;Flat 2;Temple;Pune;MH;411001',
      MODE_OF_DISPATCH: 'Courier',
      TYPE_OF_PAYMENT: '',
      AMOUNT: 0,
    });

    await initiateDispatch(app);
    await expect(sites.card(SITE_ID)).toBeVisible();
    expect((await backend.lastSent('DISPATCH_UPDATE')).body).toMatchObject({ CURRENT_STAGE: 'ORDER_LOG' });
    expect(backend.lead(SITE_ID)).toMatchObject({ CURRENT_STAGE: 'DISPATCH', PENDING_AMOUNT_FLAG: 'TRUE' });
    expect(
      backend
        .sent('createNotification')
        .slice(2)
        .map(({ body }) => body),
    ).toEqual(
      expect.arrayContaining(
        ['DESIGNER', 'DNO'].map((to): unknown =>
          expect.objectContaining({ NOTIFICATION_SENT_TO_DESIGNATION: to, CURRENT_STAGE: 'DISPATCH' }),
        ),
      ),
    );
  });
});

test('a moved site is read-only, and its footer only asks about the pending payment', async ({
  app,
  backend,
}) => {
  const site = seedManufacture(backend.store, ['instruction', 'readiness']);
  await openAs(app, 'SUPERVISOR', site);
  backend.refuseNext('UPDATE_SITE', 'The site is locked');
  await app.button('Initiate Dispatch').click();
  await app.answer(DISPATCH_QUESTION, 'Yes');
  await app.answer(/Site updation failed !.*The site is locked/, 'OK');
  expect(backend.sent('createNotification')).toHaveLength(0);

  await app.button('Initiate Dispatch').click();
  await app.answer(DISPATCH_QUESTION, 'Yes');
  await app.answer(PENDING_QUESTION, 'NO');
  await expect(app.screen.getByRole('button', { name: /schedule/i })).toBeDisabled();

  backend.refuseNext('DISPATCH_UPDATE', 'Not now');
  await app.button('Initiate Dispatch').click();
  await app.answer(PENDING_QUESTION, 'YES');
  await app.answer('Not now', 'OK');
  changeLead(backend.store, backend.user('ADMIN'), site.SITE_ID, { FOLLOWUP_DATE: day(8) });
  await app.button('Initiate Dispatch').click();
  await app.answer(PENDING_QUESTION, 'YES');
  await app.answer(COLLECTED, 'Ok');
  await app.expectScreen('DispatchPage');
  expect((await backend.lastSent('DISPATCH_UPDATE')).body['FOLLOWUP_DATE']).toContain(day(8));
  expect(backend.sent('UPDATE_SITE')).toHaveLength(2);
  expect(backend.sent('createNotification')).toHaveLength(2);
});

test('an amount that is already collected is not asked about', async ({ app, backend }) => {
  const site = seedManufacture(backend.store, ['instruction', 'readiness'], { PENDING_AMOUNT_FLAG: 'TRUE' });
  await openAs(app, 'SUPERVISOR', site);
  await app.button('Initiate Dispatch').click();
  await app.answer(DISPATCH_QUESTION, 'Yes');
  await app.answer(COLLECTED, 'Ok');
  await app.expectScreen('DispatchPage');
  expect(backend.sent('DISPATCH_UPDATE')).toHaveLength(0);
});

test('no entry is offered before its lookup has answered, and a late save still shows', async ({
  app,
  backend,
}) => {
  await openAs(app, 'DESIGNER', seedManufacture(backend.store));
  await app.idle();
  backend.refuseNext('GET_PAYMENT_DETAILS', 'Busy');
  await app.step('30% payment collection').click();
  await app.answer(/ERROR : .*Busy/, 'OK');
  await expect(app.button('Submit')).toHaveCount(0);
  await app.button('Try again').click();

  await app.field('Debit From Dealer').check();
  await app.field('Amount Debit from Dealer').fill('5000');
  const release = backend.holdNext('CREATE_PAYMENT_DETAILS');
  await app.button('Submit').click();
  await app.answer('Are you sure', 'Yes');
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.leaveUnsent();
  await expect(app.step('Site Readiness Form')).toContainText('With supervisor');
  release();
  await expect(app.step('30% payment collection')).toContainText('Completed');

  await app.step('30% payment collection').click();
  await expect(app.screen).toContainText('Amount Debit from Dealer₹ 5,000');
  await expect(app.button('Submit')).toBeHidden();
});

test("neither the administrator nor another dealer's supervisor gets the footer", async ({
  app,
  backend,
}) => {
  await openAs(app, 'ADMIN', seedManufacture(backend.store, ['instruction'], { OWNER: 'DL002' }));
  await app.store({ USERID: 'DL001,DL002' });
  await app.step('Dispatch Instruction').click();
  await expect(app.screen).toContainText(/CRM ID:.*Only the designer and the supervisor see this entry./);
  await expect(app.screen).not.toContainText('Address Details');
  await app.pressBack();
  await app.expectScreen('ManufacturedetailPage');
  await expect(app.button('Initiate Dispatch')).toHaveCount(0);

  await app.store({ DESIGNATION: 'SUPERVISOR' });
  await refused(app, 'Initiate Dispatch', 'Hi, Please fill Site Readiness form');
  await app.store({ USERID: 'DL001' });
  await expect(app.button('Initiate Dispatch')).toHaveCount(0);
  await app.step('Add discussion note').click();
  await app.answer('Hi, this site is pending with Order Logging Team.', 'OK');
});

test('a dispatch date that a colleague has set meanwhile shows, whatever its spelling', async ({
  app,
  backend,
}) => {
  const param1 = seedManufacture(backend.store);
  await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
  await app.open('DispatchDatePage', { param1 });
  seedDispatchInstruction(backend.store, backend.lead(param1.SITE_ID)!, {
    PLANNED_DISPATCH_DATE: '30-Dec-2031',
  });
  await submitDate(app, day(2));
  await app.answer('This has been recorded meanwhile', 'OK');
  await expect(app.screen).toContainText('The dispatch date is set already: 30-Dec-2031.');
  await expect(app.button('Submit')).toHaveCount(0);
  await app.pressBack();
  await app.expectScreen('LeadcapturePage');
});

/** Sets a dispatch date that is stored, while its reply is lost. */
async function sendUnanswered(app: App, backend: Backend): Promise<object> {
  const param1 = seedManufacture(backend.store);
  await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
  await app.open('DispatchDatePage', { param1 });
  await app.page.clock.install();
  await withoutReply(app, backend, 'CREATE_PAYMENT_DETAILS', async () => {
    await submitDate(app, day(2));
    await app.answer('It may have been saved', 'OK');
  });
  return param1;
}

test('a dispatch date that is stored late can still be corrected by whoever has set it', async ({
  app,
  backend,
}) => {
  await sendUnanswered(app, backend);
  await app.pickDate('Date', day(3));
  await app.page.clock.runFor(20_000);
  await expect(app.screen).toContainText(`The dispatch date is set already: ${shownDay(day(2))}.`);
  await app.page.context().setOffline(true);
  await app.button('Submit').click();
  await app.page.locator('app-dialog').getByRole('button', { name: 'OK' }).click();
  await app.page.context().setOffline(false);
  backend.refuseNext('CREATE_PAYMENT_DETAILS', 'Busy');
  await app.button('Submit').click();
  await app.answer('Busy', 'OK');
  await app.button('Submit').click();
  await app.answer('Dispatch Date updated successfully !', 'OK');
  expect((await backend.lastSent('CREATE_PAYMENT_DETAILS', 3)).body).toMatchObject({
    PLANNED_DISPATCH_DATE: expect.stringContaining(day(3).replaceAll('-', '/')),
  });
});

test("a colleague's date can't be, also after an own one that was never stored", async ({ app, backend }) => {
  const param1 = seedManufacture(backend.store);
  await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
  await app.open('DispatchDatePage', { param1 });
  backend.traffic.interceptNext('CREATE_PAYMENT_DETAILS', () => new Response('Bad Gateway', { status: 502 }));
  await submitDate(app, day(2));
  await app.answer('Site updation failed !', 'OK');
  const lead = backend.lead(param1.SITE_ID)!;
  seedDispatchInstruction(backend.store, lead, { PLANNED_DISPATCH_DATE: '30-Dec-2031' });
  await app.button('Submit').click();
  await app.answer('This has been recorded meanwhile', 'OK');
  await expect(app.screen).toContainText('The dispatch date is set already: 30-Dec-2031.');
  await expect(app.button('Submit')).toHaveCount(0);
});

test('so can one that was sent before its screen was left and opened again', async ({ app, backend }) => {
  const param1 = await sendUnanswered(app, backend);
  await app.pressBack();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.open('DispatchDatePage', { param1 });
  await app.page.clock.runFor(20_000);
  await expect(app.screen).toContainText(`The dispatch date is set already: ${shownDay(day(2))}.`);
  await submitDate(app, day(3));
  await app.answer('Dispatch Date updated successfully !', 'OK');
});
