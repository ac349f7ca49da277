import { seedPayment } from '../../../backend/areas/book-kitchen/payment-details.ts';
import { day } from '../../../backend/dates.ts';
import { expect, inAdminBuild, test } from '../../support/test.ts';

inAdminBuild();

test('a payment is checked, stored, and from then on only shown', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'BOOK_KITCHEN', SO_NUMBER: 'SO1' });
  seedPayment(backend.store, site, 'Customer to Dealer');
  const year = new Date().getFullYear() - 1;
  await app.signInAsAdmin({ DEALER_DATA: '[{"DEALER_CODE":"DL002","DEALER_NAME":"Casa"}]' });
  await app.open('PaymentCollectionMenuPage', { param1: site });
  await expect(app.menu).not.toHaveClass(/menu-enabled/);
  await app.step('Dealer to Zivav').click();
  for (const [refusal, label, text] of [
    ['UTR/Cheque No./Cash is mandatory', 'UTR/Cheque No./Cash', 'Cash'],
    ['Bank Name is mandatory', 'Bank Name', 'SBI'],
    ['Please select Payment date', 'Payment Date', `05/Mar/${year}`],
    ['Please specify Amount', 'Amount', '1,40,000/-'],
  ] as const) {
    await app.button('Submit').click();
    await app.answer(refusal, 'OK');
    await app.field(label).fill(text);
  }
  backend.refuseNext('CREATE_PAYMENT_DETAILS', 'Locked');
  await app.button('Submit').click();
  await app.answer(/ERROR : Locked/, 'OK');
  await app.button('Submit').click();
  await app.answer('Payment Details Captured successfully', 'Ok');
  expect((await backend.lastSent('CREATE_PAYMENT_DETAILS', 2)).body).toEqual({
    ID: 0,
    SITE_ID: Number(site.SITE_ID),
    CRM_ID: site.CRM_LEAD_NUMBER,
    CLIENT_NAME: site.CUSTOMER_NAME,
    DEALER_NAME: 'Casa',
    DESIGNER_NAME: 'ADMIN ADMIN',
    SO_NUMBER: 'SO1',
    PAYMENT_VALUE: '70%',
    TYPE_OF_PAYMENT: 'Dealer to Zivav',
    LABEL_FROM: 'Dealer',
    LABEL_TO: 'Zivav',
    UTR_NUMBER: 'Cash',
    BANK_NAME: 'SBI',
    CHEQUE_DATE: `${year}/03/05 00:00:00`,
    AMOUNT: '140000',
    ALTERNATE_CONTACT_NUMBER: '',
    ADDRESS: '',
    MODE_OF_DISPATCH: '',
    LIFT_AVAILABILITY: '',
    DISPATCH_MEMO_NUMBER: '',
    DISPATCH_MEMO_DATE: '',
    DISPATCH_MEMO_TIME: '00:00:00',
    CREATED_BY: 'P1010',
    UPDATED_BY: '',
  });

  await app.step('Dealer to Zivav').click();
  await expect(app.screen.locator('dd')).toHaveText(['Cash', 'SBI', `${year}-Mar-05`, '₹ 1,40,000']);
  await expect(app.button('Submit')).toBeHidden();
  await expect(app.menu).not.toHaveClass(/menu-enabled/);
  await app.pressBack();
  await app.expectScreen('PaymentCollectionMenuPage');
  await app.pressBack();
  await expect(app.menu).toHaveClass(/menu-enabled/);
});

test('a payment that is stored late shows in the form that was opened again', async ({ app, backend }) => {
  await app.signInAsAdmin();
  await app.open('PaymentCollectionMenuPage', { param1: backend.addSite({ CURRENT_STAGE: 'BOOK_KITCHEN' }) });
  await app.step('Customer To Dealer').click();
  await app.pickDate('Payment Date', day());
  await app.field('Amount').fill('140000');
  const release = backend.holdNext('CREATE_PAYMENT_DETAILS');
  await app.button('Submit').click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.leaveUnsent();
  await app.step('Customer To Dealer').click();
  await app.expectScreen('CustomerToDealerPaymentPage');
  release();
  await app.answer('Payment Details Captured successfully', 'Ok');
  await expect(app.screen.locator('dd').last()).toHaveText('₹ 1,40,000');
});

test('no payment is stored while it is unknown whether there is one', async ({ app, backend }) => {
  await app.signInAsAdmin();
  for (const reason of ['First', 'Second']) backend.refuseNext('GET_PAYMENT_DETAILS', reason);
  await app.open('CustomerToDealerPaymentPage', {
    param1: backend.addSite({ CURRENT_STAGE: 'BOOK_KITCHEN' }),
  });
  await app.answer(/ERROR : .*First/, 'OK');
  await app.pickDate('Payment Date', day());
  await app.field('Amount').fill('140000');
  await app.button('Submit').click();
  await app.answer(/ERROR : .*Second/, 'OK');
  expect(backend.sent('CREATE_PAYMENT_DETAILS')).toEqual([]);
});
