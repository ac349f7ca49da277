import { APPROVED_BY_TECH_CHECK, seedBooking } from '../../backend/areas/book-kitchen/bookings.ts';
import { day } from '../../backend/dates.ts';
import { linkOpenedBy } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const CAPTURED = 'Payment Detail Captured Successfully.';

inBothForms(() => {
  test('a designer records both legs and logs the order', async ({ app, backend }) => {
    const lead = seedBooking(backend.store, APPROVED_BY_TECH_CHECK);
    await app.signIn();
    await app.openLead('HoTechCheckDetailPage', lead);
    const customer = app.screen.getByRole('region', { name: 'Customer to Dealer' });
    const dealer = app.screen.getByRole('region', { name: 'Dealer to Zivav' });

    await app.field('Amount', customer).fill('-5');
    await expect(app.button('Submit Payment', customer)).toBeDisabled();
    await app.field('Amount', customer).fill('12.50');
    backend.traffic.interceptNext('createPaymentDetails', () => new Response(''));
    await app.button('Submit Payment', customer).click();
    await app.expectToast('Something went wrong.');
    await app.button('Submit Payment', customer).click();
    await expect(customer).toContainText('Payment Collected');
    expect((await backend.lastSent('createPaymentDetails')).body).toMatchObject({
      AMOUNT: 12.5,
      BANK_NAME: 'N/A',
      CHEQUE_DATE: `${day()} 00:00:00`,
    });
    expect(await linkOpenedBy(app.button('Generate Receipt', customer))).toContain('70_PAYMENT');
    await expect(app.button('Log Order')).toBeDisabled();
    await app.button('Submit Payment', dealer).click();
    await app.button('Log Order').click();
    await app.answer('Are you sure you want to Log the order ?', 'YES');
    await app.answer('The lead has been moved to Order Logging stage.', 'OK');

    await app.expectScreen('OrderLoggingListPage');
    await expect(app.screen).toContainText(lead.SITE_ID);
    expect((await backend.lastSent('createPaymentDetails')).body).toMatchObject({
      AMOUNT: '0',
      LABEL_TO: 'Zivav',
    });
  });

  test('a leg that is paid while booking is stored once, and keeps the form beneath', async ({
    app,
    backend,
  }) => {
    await app.signIn();
    await app.openLead('KitchenBookingDetailPage', seedBooking(backend.store));
    await app.field('Scheme 1').selectOption('Festive Offer');
    await app.screen.getByRole('button', { name: /Customer to Dealer.*Not Collected/ }).click();
    await app.pickDate('Payment Date', day());
    await app.field('Amount').fill('-1');
    await expect(app.button('Submit')).toBeDisabled();
    await app.field('Amount').fill('90000');
    await app.button('Submit').click();
    await app.answer(CAPTURED, 'OK');
    expect((await backend.lastSent('createPaymentDetails')).body).toMatchObject({
      BANK_NAME: '',
      AMOUNT: 90000,
    });

    await expect(app.button('Generate Receipt')).toBeVisible();
    await expect(app.field('Scheme 1')).toHaveValue('Festive Offer');
    await app.screen.getByRole('button', { name: /Customer to Dealer.*Collected/ }).click();
    await expect(app.field('Amount')).toHaveValue('90,000');
    await expect(app.button('Open calendar')).toBeDisabled();
    await expect(app.button('Submit')).toBeHidden();
  });
});

test('no leg is taken before the lookup has answered, and no order logged without approval', async ({
  app,
  backend,
}) => {
  const lead = seedBooking(backend.store, {
    CURRENT_STAGE: 'HO_TECH_CHECK',
    OWNER_GROUP: 'DESIGNER',
    paid: ['Customer to Dealer', 'Dealer to Zivav'],
  });
  await app.signIn();
  backend.failNext('getPaymentDetails');
  await app.openLead('HoTechCheckDetailPage', lead);
  await expect(app.button('Submit Payment').last()).toBeDisabled();
  await expect(app.screen).toContainText('Not known yet: 70% customer to dealer, 70% dealer to Zivav.');
  await app.button('Try again').click();
  await expect(app.screen.getByText('Payment Collected')).toHaveCount(2);
  await expect(app.button('Log Order')).toBeDisabled();

  await app.button('Edit amounts').click();
  await app.field('Material Amount').fill('1000');
  await app.field('Installation Amount').fill('');
  await app.button('Save').click();
  await expect(app.screen).toContainText('₹ 1,000 Quoted');
});

test('the 30% share is debited in spite of the balance, and an unknown dealer is not named', async ({
  app,
  backend,
}) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'ORDER_LOG' });
  await app.signIn();
  backend.failNext('getPaymentDetails');
  backend.failNext('dealer_os_check');
  await app.openLead('ThirtyPercentPaymentPage', lead, { from: 'dealer', agentCode: 'DL999' });
  await expect(app.button('Submit')).toHaveCount(0);
  await app.button('Try again').click();
  backend.answerNext('dealer_os_check', { SUCCESS: 1, USER_DATA: 'Insufficient Dealer Balance' });
  await expect(app.screen).toContainText("The dealer's balance could not be checked.");
  await app.button('Try again').click();
  await expect(app.screen).toContainText('Insufficient Dealer Balance');
  await app.field('Amount Debit From Dealer').fill('0');
  await app.button('Submit').click();
  await app.answer(CAPTURED, 'OK');
  const { body } = await backend.lastSent('createPaymentDetails');
  expect(body).toMatchObject({ PAYMENT_VALUE: '30%', TYPE_OF_PAYMENT: 'Debit From Dealer', CHEQUE_DATE: '' });
  expect(body).not.toHaveProperty('DEALER_NAME');

  // A lead has only one 30% payment, so the customer can't make another one after the dealer's.
  await app.openLead('ThirtyPercentPaymentPage', lead, { from: 'customer', agentCode: 'DL999' });
  await expect(app.field('Amount Debit From Dealer')).toHaveValue('0');
  await expect(app.button('Submit')).toBeHidden();
  await expect(app.screen).toContainText('Payment Collected');
});

test('a leg whose reply comes after its screen was left is not taken again', async ({ app, backend }) => {
  const lead = seedBooking(backend.store, APPROVED_BY_TECH_CHECK);
  await app.signIn();
  await app.openLead('HoTechCheckDetailPage', lead);
  const dealer = app.screen.getByRole('region', { name: 'Dealer to Zivav' });
  const answer = backend.holdNext('createPaymentDetails');
  await app.button('Submit Payment', dealer).click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.settle();
  await app.pressBack();
  await expect(dealer).toHaveCount(0);
  await app.openLead('HoTechCheckDetailPage', lead);
  await expect(dealer).toContainText('Payment Not Collected');
  answer();
  await expect(app.button('Generate Receipt', dealer)).toBeVisible();
  await expect(app.button('Submit Payment', dealer)).toBeHidden();
});

test('no order is logged past amounts that were only typed, unless they are given up', async ({
  app,
  backend,
}) => {
  const paid = ['Customer to Dealer', 'Dealer to Zivav'] as const;
  await app.signIn();
  await app.openLead(
    'HoTechCheckDetailPage',
    seedBooking(backend.store, { ...APPROVED_BY_TECH_CHECK, paid: [...paid] }),
  );
  await app.button('Edit amounts').click();
  await app.field('Material Amount').fill('1000');
  await app.button('Log Order').click();
  await app.answer('Are you sure you want to Log the order ?', 'YES');
  await app.answer('Do you want to discard the changes?', 'NO');
  await expect(app.field('Material Amount')).toHaveValue('1,000');
  expect(backend.sent('create_workflow')).toEqual([]);
});

test("an administrator corrects the amounts, but logs no order in the designer's place", async ({
  app,
  backend,
}) => {
  const paid = ['Customer to Dealer', 'Dealer to Zivav'] as const;
  const lead = seedBooking(backend.store, { ...APPROVED_BY_TECH_CHECK, paid: [...paid] });
  await app.signIn('ADMIN');
  await app.openLead('HoTechCheckDetailPage', lead);
  await expect(app.screen.getByText('Payment Collected')).toHaveCount(2);
  await expect(app.screen.locator('footer')).toContainText(
    'Still needed for the order: its designer to log it.',
  );
  await expect(app.button('Log Order')).toBeDisabled();
  await app.button('Edit amounts').click();
  await app.field('Material Amount').fill('1000');
  await app.button('Save').click();
  await app.expectToast('Data Saved Successfully.');
});

test('a receipt that took its time is offered for a tap of its own, and a missing one is told', async ({
  app,
  backend,
}) => {
  const lead = seedBooking(backend.store, APPROVED_BY_TECH_CHECK);
  await app.signIn();
  await app.openLead('HoTechCheckDetailPage', lead);
  await app.field('Amount').first().fill('100');
  await app.button('Submit Payment').first().click();
  const generate = app.button('Generate Receipt');
  await expect(generate).toBeVisible();
  await app.idle();

  const expectOffer = async () => {
    await generate.click();
    await expect(app.dialog).toContainText('Your file is ready');
    expect(await linkOpenedBy(app.button('Open', app.dialog))).toContain('70_PAYMENT');
    await expect(app.dialog).toHaveCount(0);
  };
  // Safari opens no window once a reply has come, so the app has to offer a button for it.
  await app.page.evaluate(() => void (window.open = () => null));
  await expectOffer();

  // A browser forgets a tap after some five seconds. The test can't wait, as its calls count as taps.
  await app.page.evaluate(() =>
    Object.defineProperty(navigator, 'userActivation', { value: { isActive: false } }),
  );
  await expectOffer();

  backend.answerNext('pdf_receipt', { SUCCESS: '1', USER_DATA: '' });
  await generate.click();
  await app.expectToast('No receipt was made.');
});
