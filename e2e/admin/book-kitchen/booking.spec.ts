import { seedBookableSite } from '../../../backend/areas/admin/design/seed.ts';
import { siteRow } from '../../../backend/areas/admin/sites/rows.ts';
import { SiteList } from '../../support/site-list.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';

inAdminBuild();

const BOOKING = 'Enter the Booking amount';
const INSTALLATION = 'Enter the Installation amount';

inBothForms(() => {
  test('a designed kitchen gets its amounts, and is booked', async ({ app, backend }) => {
    const site = siteRow(seedBookableSite(backend.store));
    const amount = (name: string) => app.screen.getByRole('textbox', { name, exact: true });
    const sent = async (atLeast: number) => (await backend.lastSent('UPDATE_SITE', atLeast)).body;
    await app.signInAsAdmin();
    await app.open('DesigndetailviewPage', { param1: site });

    for (const [row, prompt, count] of [
      ['Booking amount', BOOKING, 1],
      ['Installation amount', INSTALLATION, 2],
    ] as const) {
      await app.step(row).click();
      await expect(amount(prompt)).toHaveValue('0');
      await expect(app.screen).toContainText('This amount becomes the whole quotation. That is ₹');
      await app.button('Submit').click();
      await app.answer('Amount should not be 0.', 'OK');
      await amount(prompt).fill('2500');
      await amount(prompt).press('Enter');
      await app.expectScreen('DesigndetailviewPage');
      expect(await sent(count)).toMatchObject({
        TOTAL_SITE_VALUE: '2500',
        BOOKING_AMOUNT: '342000',
        INSTALLATION_AMOUNT: '18000',
      });
    }

    await app.step('Quotation').click();
    await expect(amount(BOOKING)).toHaveValue('3,42,000');
    await amount(BOOKING).fill('');
    await amount(INSTALLATION).fill('12oo');
    await app.button('Submit').click();
    await app.answer('Booking Amount should not be 0.', 'OK');
    await amount(BOOKING).fill('1,85,000.10');
    await app.button('Submit').click();
    await app.answer('Please Enter Valid Amount.', 'OK');
    await amount(INSTALLATION).fill('12000.2');
    backend.refuseNext('UPDATE_SITE', 'Locked');
    await app.button('Submit').click();
    await app.answer(/Site updation failed !.*Locked/, 'OK');
    await app.button('Submit').click();
    await app.expectScreen('DesigndetailviewPage');
    expect(await sent(4)).toMatchObject({
      LAST_UPDATE_ACTIVITY: 'QUOTATION_COLLECTED',
      BOOKING_AMOUNT: '185000.1',
      TOTAL_SITE_VALUE: '197000.3',
    });

    await app.button('Book Kitchen').click();
    await app.button('Book').click();
    await app.answer('Amount should not be 0.', 'OK');
    await amount('Please enter the advance amount collected from customer').fill('25000');
    backend.refuseNext('createNotification', 'Busy');
    await app.button('Book').click();
    await app.expectScreen('BookkitchenPage');
    await app.expectToast('Notification Sending failed !');
    await expect(new SiteList(app).card(site.SITE_ID)).toBeVisible();
    expect(await sent(5)).toMatchObject({
      LAST_UPDATE_ACTIVITY: 'KITCHEN_BOOKING',
      ADVANCE_AMOUNT_RECEIVED: 25000,
    });
    expect((await backend.lastSent('createNotification')).body).toMatchObject({
      CURRENT_STAGE: 'BOOK_KITCHEN',
      NOTIFICATION_SENT_TO_DESIGNATION: 'DNO',
      LAST_ACTION_PERFORMED: 'Designer has Booked Kitchen',
    });
    await expect(app.page.locator('[data-screen=BookKitchenAdvancePage]')).toHaveCount(0);
  });
});

test('a quotation without amounts starts with 0', async ({ app, backend }) => {
  await app.signInAsAdmin();
  const param1 = backend.addSite({ CURRENT_STAGE: 'DESIGN', BOOKING_AMOUNT: '', INSTALLATION_AMOUNT: '' });
  await app.open('QuotationCollectedPage', { param1 });
  for (const name of [BOOKING, INSTALLATION])
    await expect(app.screen.getByRole('textbox', { name, exact: true })).toHaveValue('0');
});
