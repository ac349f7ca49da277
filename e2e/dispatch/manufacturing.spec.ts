import { type OrderStep, seedOrder } from '../../backend/areas/dispatch/seed.ts';
import { seedReadiness } from '../../backend/areas/installation/readiness.ts';
import { day } from '../../backend/dates.ts';
import type { App } from '../support/app.ts';
import { linkOpenedBy } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { ADDRESS, bodies, ENTRIES, fillInstruction, openOrder, submit } from './orders.ts';

const PAYMENT_FIRST = 'You can fill this form once designer has filled the 30% payment details.';

async function submitCustomerPayment(app: App): Promise<void> {
  await app.step('Customer/Dealer Paid To Zivav').click();
  await app.expectScreen('ThirtyPercentPaymentPage');
  await app.screen.getByPlaceholder('Enter UTR/Cheque No./Cash').fill('UTR8841');
  await app.field('Bank Name').fill('Canara Bank');
  await app.pickDate('Payment Date', day());
  await app.screen.getByPlaceholder('Enter Amount').fill('90000');
  await app.button('Submit').click();
}

inBothForms(() => {
  test('a designer follows the order and records the 30% payment', async ({ app, backend, list }) => {
    const lead = seedOrder(backend.store, [], { SO_NUMBER: '71|72', TECH_SITE_CHECK_DATE: day(-9) });
    await app.signIn('DESIGNER');
    await app.openFromMenu('Manufacturing');
    await list.open(lead.SITE_ID);
    await expect(app.screen).toContainText('(SO Number : 71, 72)');

    await app.pickDate('Follow up date', day(3));
    await app.pressBack();
    await app.answer('Do you want to discard the changes?', 'NO');
    await app.button('Save').click();
    await app.expectToast('Data Saved Successfully.');
    const [saved] = bodies(backend, 'update_site');
    expect(saved).toMatchObject({
      LAST_UPDATE_ACTIVITY: 'FOLLOWUP_DATE_UPDATE',
      FOLLOWUP_DATE: day(3),
      TECH_SITE_CHECK_DATE: '',
    });
    for (const key of ['OWNER_GROUP', 'PCODE', 'CREATED_BY']) expect(saved).not.toHaveProperty(key);

    await app.step('Order Details').click();
    await expect(app.screen).toContainText('Sales Order Number71,72');
    await app.button('Back').click();

    await expect(app.button('Generate Receipt')).toHaveCount(0);
    await submitCustomerPayment(app);
    await app.answer('Payment Detail Captured Successfully.', 'OK');
    await expect(app.step('Customer/Dealer Paid To Zivav')).toContainText('Recorded');
    const [card, receipt] = [app.step('Customer/Dealer Paid To Zivav'), app.button('Generate Receipt')];
    const [around, link] = [(await card.boundingBox())!, (await receipt.boundingBox())!];
    expect(link.y + link.height, 'it stands in its card').toBeLessThanOrEqual(around.y + around.height);
    expect(await linkOpenedBy(receipt)).toContain('30_PAYMENT');
    await app.step('Debit From Dealer').click();
    await app.answer('Customer payment collected.You cannot make any changes now', 'OK');
    await expect(app.button('Initiate Dispatch')).toBeHidden();
  });

  test('a supervisor gives both instructions and initiates the dispatch', async ({ app, backend, list }) => {
    const lead = await openOrder({ app, backend }, 'SUPERVISOR', ['debit', 'readiness'], {
      CREATED_BY: 'P1006',
    });
    await expect(app.step('Dispatch Instruction 1')).toContainText('Optional');
    for (const name of ['Dispatch Instruction 1', 'Dispatch Instruction']) {
      await expect(app.button('Initiate Dispatch')).toBeDisabled();
      await app.step(name).click();
      await fillInstruction(app);
      await expect(app.screen.getByText('Cheque/UTR Date')).toHaveCount(name.endsWith('1') ? 0 : 1);
      await submit(app);
      await app.answer('Data Captured Successfully.', 'OK');
      await expect(app.step(name)).toContainText('Completed');
      await app.step(name).click();
      await expect(app.screen.locator('dd')).toHaveText([
        day(2).split('-').reverse().join('-'),
        ADDRESS,
        'Private Vehicle',
        'No',
        '9876501234',
        'Call first',
      ]);
      await app.button('Back').click();
    }
    // The note stays, so that the rows below don't move under a finger while it is read again.
    await expect(app.step('Dispatch Instruction 1')).toContainText('Optional');
    await expect(app.step('Dispatch Instruction')).toContainText(lead.MEMO_NUMBER!);
    expect(bodies(backend, 'createPaymentDetails')).toMatchObject([
      {
        AMOUNT: '0',
        TYPE_OF_PAYMENT: '',
        CREATED_BY: '',
        UPDATED_BY: 'P1002',
        PLANNED_DISPATCH_DATE: `${day(2)} 00:00:00`,
      },
    ]);

    backend.refuseNext('update_site', 'The factory is closed');
    await app.button('Initiate Dispatch').click();
    await app.answer('Do you want to move this site to dispatch stage?', 'YES');
    await app.expectToast('The factory is closed');
    await app.button('Initiate Dispatch').click();
    await app.answer('Do you want to move this site to dispatch stage?', 'YES');
    await app.answer('The lead has been moved to dispatch stage.', 'OK');
    await app.expectScreen('DispatchListPage');
    await expect(list.row(lead.SITE_ID)).toBeVisible();
    expect(bodies(backend, 'update_site')[1]).toMatchObject({
      LAST_UPDATE_ACTIVITY: 'INITIATE_DISPATCH',
      PCODE: 'P1002',
      FOLLOWUP_DATE: '',
    });
    expect(backend.lead(lead.SITE_ID)?.DOCKET_NUMBER).toBeTruthy();
    await backend.lastSent('createnotification', 3);
    const told = bodies(backend, 'createnotification').map((sent) => [
      sent['CURRENT_STAGE'],
      sent['NOTIFICATION_SENT_TO_DESIGNATION'],
    ]);
    expect(told.sort()).toEqual([
      ['DISPATCH', 'D&O'],
      ['DISPATCH', 'ZOREZ_DESIGNER'],
      ['ORDER_LOG', 'ZOREZ_DESIGNER'],
    ]);

    await expect(app.toasts).toBeEmpty();
    await app.pressBack();
    await expect(app.screen).toContainText('This lead has moved on');
    await expect(app.button('Initiate Dispatch')).toHaveCount(0);
  });
});

test('the gates say what is missing', async ({ app, backend }) => {
  const READINESS_FIRST = 'You can fill this form once site readiness form is filled by you.';
  const SUBMITTED = 'Site Readiness Form Has Already Been Submitted.';
  // What is done, the project type, where the rows of the instruction and of the readiness form lead, and
  // whether the order can be dispatched.
  const cases: [OrderStep[], string, string, string | undefined, boolean][] = [
    [['readiness'], 'Wardrobe', PAYMENT_FIRST, PAYMENT_FIRST, false],
    [['payment', 'answers'], 'Wardrobe', READINESS_FIRST, 'SiteReadinessFormPage', false],
    [['instruction', 'answers'], 'Wardrobe', 'DispatchInstructionViewPage', 'SiteReadinessFormPage', false],
    [['instruction', 'readiness'], 'Wardrobe', 'DispatchInstructionViewPage', SUBMITTED, true],
    [['payment'], 'Small Order', 'DispatchInstructionFormPage', undefined, false],
    [['instruction'], 'Small Order', 'DispatchInstructionViewPage', undefined, true],
  ];
  await app.signIn('SUPERVISOR');
  for (const [steps, PROJECT_TYPE, instruction, readiness, isReady] of cases) {
    await app.openLead('ManufacturingDetailPage', seedOrder(backend.store, steps, { PROJECT_TYPE }));
    await expect(app.step('Dispatch Instruction')).toContainText(
      [PAYMENT_FIRST, READINESS_FIRST].includes(instruction) ? 'Later' : 'Memo Id',
    );
    for (const [row, outcome] of [
      ['Dispatch Instruction', instruction],
      ['Site Readiness Form', readiness],
    ] as const) {
      await expect(app.step(row)).toHaveCount(outcome ? 1 : 0);
      if (!outcome) continue;
      await app.step(row).click();
      if (!outcome.endsWith('Page')) await app.answer(outcome, 'OK');
      else await app.expectScreen(outcome).then(() => app.button('Back').click());
    }
    if (steps.includes('answers'))
      await expect(app.screen).toContainText('Form Pending,Please upload Site Readiness Evidence');
    await expect(app.button('Initiate Dispatch')).toBeEnabled({ enabled: isReady });
  }
});

test('a readiness form that a colleague has filled in opens the instruction', async ({ app, backend }) => {
  const lead = await openOrder({ app, backend }, 'SUPERVISOR', ['payment']);
  await app.idle();
  seedReadiness(backend.store, lead);
  await app.step('Dispatch Instruction').click();
  await app.expectScreen('DispatchInstructionFormPage');
});

for (const [designation, rows, buttons] of [
  ['OLD_ZAZA_SUPERVISOR', 1, ['Initiate Dispatch']],
  ['DNO', 5, []],
  ['ADMIN', 5, ['Save']],
] as const) {
  test(`what a user who is ${designation} can do`, async ({ app, backend }) => {
    await openOrder({ app, backend }, designation, ['payment']);
    await expect(app.screen.locator('button.card:not([aria-disabled])')).toHaveCount(rows);
    await expect(app.screen.locator('footer button:enabled')).toHaveText(buttons);
    await expect(app.button('Generate Receipt')).toHaveCount(designation === 'ADMIN' ? 1 : 0);
  });
}

for (const [designation, operation, name] of [
  ['DESIGNER', 'getPaymentDetails', 'Debit From Dealer'],
  ['SUPERVISOR', 'GET disaptchInsOne', 'Dispatch Instruction 1'],
] as const) {
  test(`"${name}" opens nothing until its lookup has answered`, async ({ app, backend }) => {
    backend.failNext(operation);
    await openOrder({ app, backend }, designation);
    const row = app.screen.locator('button.card', { hasText: name });
    await expect(row).toContainText('Try again');
    const answer = backend.holdNext(operation);
    await row.click();
    await expect(row).toContainText('Checking…');
    await row.click({ force: true });
    answer();
    await expect(app.step(name)).toBeVisible();
    await app.expectScreen('ManufacturingDetailPage');
  });
}

for (const [name, operation] of [
  ['Dispatch Instruction', 'createPaymentDetails'],
  ['Dispatch Instruction 1', 'POST disaptchInsOne'],
] as const) {
  test(`a "${name}" that outlives its form is not stored again, and reaches the detail`, async ({
    app,
    backend,
  }) => {
    await openOrder({ app, backend }, 'SUPERVISOR', ['debit', 'readiness']);
    await app.step(name).click();
    await fillInstruction(app);
    const store = backend.holdNext(operation);
    await submit(app);
    await expect(app.loader).toBeVisible();
    await app.pressBack();
    await app.leaveUnsent();
    await app.expectScreen('ManufacturingDetailPage');
    await app.step(name).click();
    await fillInstruction(app);
    await app.button('Submit').click();
    await expect(app.loader).toBeVisible();
    await app.acceptWhenever('Data Captured Successfully.');
    store();
    await app.answer('Are you sure', 'YES');
    await expect(app.step(name)).toContainText('Completed');
    expect(backend.sent(operation)).toHaveLength(1);
    const sent = Object.keys((await backend.lastSent(operation)).body).filter(
      (key) => !/^(P(AN|LANNED)_|REMARKS)/.test(key),
    );
    expect(sent, 'the order that the service knows').toEqual(sent.toSorted());
  });
}

test('a payment that outlives its form bars one of the other kind', async ({ app, backend }) => {
  await openOrder({ app, backend }, 'DESIGNER');
  const store = backend.holdNext('createPaymentDetails');
  await submitCustomerPayment(app);
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.leaveUnsent();
  await expect(app.step('Debit From Dealer')).toBeVisible();
  store();
  await app.answer('Payment Detail Captured Successfully.', 'OK');
  await expect(app.button('Generate Receipt')).toBeVisible();
  await app.step('Debit From Dealer').click();
  await app.answer('Customer payment collected.', 'OK');
});

test('a wrong entry of an instruction is named, and a refusal keeps the form', async ({ app, backend }) => {
  await openOrder({ app, backend }, 'SUPERVISOR');
  await app.step('Dispatch Instruction 1').click();
  await fillInstruction(app);
  const faults: [keyof typeof ENTRIES, string, string][] = [
    ['Floor No', 'a', 'Please Enter Valid Floor No.'],
    ['Floor No', '123', 'Please Enter Valid Floor No.'],
    ['Floor No', '', 'Please Enter Floor No.'],
    ['Address Line 1', 'x'.repeat(19), 'Address line 1 should be 18 characters only.'],
    ['Landmark', 'x'.repeat(36), 'Landamrk should not exceed 35 characters.'],
    ['City', 'x'.repeat(31), 'City length should be 30 characters only.'],
    ['Pincode', '41104', 'Please Enter Valid Pincode.'],
    ['Alternate Mobile Number', '98765432101', 'Please Enter Valid Mobile Number.'],
  ];
  for (const [label, text, message] of faults) {
    await app.field(label).fill(text);
    await expect(app.screen.locator('.message')).toHaveText([message]);
    await expect(app.button('Submit')).toBeDisabled();
    await app.field(label).fill(ENTRIES[label]);
  }
  await app.field('Remarks').fill('  ');
  await submit(app);
  await expect(app.screen.locator('.message')).toHaveText(['Please Enter Remarks.']);
  expect(backend.sent('POST disaptchInsOne')).toEqual([]);

  await app.field('Remarks').fill('Gate 2');
  backend.refuseNext('POST disaptchInsOne', 'Not today');
  await submit(app);
  await app.expectToast('Not today');
  await expect(app.field('City')).toHaveValue('Pune');
});

test('no instruction can be entered without its lead and its payment', async ({ app, backend }) => {
  await app.signIn('SUPERVISOR');
  await app.openLead('DispatchInstructionFormPage', seedOrder(backend.store));
  await expect(app.button('Try again')).toBeVisible();
  await expect(app.button('Submit')).toHaveCount(0);

  backend.failNext('get_site');
  await app.openLead('DispatchInstructionFormPage', seedOrder(backend.store, ['debit']));
  await expect(app.button('Submit')).toHaveCount(0);
  await app.button('Try again').click();
  await expect(app.button('Submit')).toBeDisabled();
  await backend.lastSent('getDesignation', 2);
});
