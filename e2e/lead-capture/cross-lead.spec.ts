import { day } from '../../backend/dates.ts';
import type { App } from '../support/app.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const STORE = 'Dovr Store Product Sales';
const CAPTURED = 'Lead has been captured successfully';

async function openForm(app: App): Promise<void> {
  await app.signIn('DESIGNER');
  await app.openFromMenu('Add Cross Lead');
  await app.expectScreen('CrossLeadPage');
}

inBothForms(() => {
  test('a new customer is passed on to the store', async ({ app, backend }) => {
    await openForm(app);
    await app.field('Customer Name').fill(' Asha Rao ');
    await app.field('Client Number').fill('9000000001');
    await app.field('Present Address').fill('  ');
    await app.field('Email ID').fill('asha@example.com');
    await app.field('Pincode').fill('411001');
    await app.field('Send Lead To').selectOption(STORE);
    await app.pickDate('Visited Date', day());
    await expect(app.button('Submit')).toBeDisabled();
    await app.field('Product Category').selectOption('Lighting');

    await app.button('Submit').click();
    await expect(app.field('Present Address')).toHaveAccessibleDescription('Please Enter Present Address');
    await app.field('Present Address').fill('7, Hill Road');
    await app.button('Submit').click();
    await app.answer(CAPTURED, 'OK');

    await app.expectScreen('LeadCaptureListPage');
    expect(backend.sent('POST sendcross_lead').map(({ body }) => body)).toEqual([
      {
        AGENT_CODE: 'DL001',
        CUSTOMER_NAME: 'Asha Rao',
        CUSTOMER_MOBILE: '9000000001',
        CUSTOMER_ADDRESS: '7, Hill Road',
        EMAIL_ID: 'asha@example.com',
        PINCODE: '411001',
        SEND_TO: STORE,
        VISIT_DATE: day(),
        PROD_CATEGORY: 'Lighting',
      },
    ]);

    await app.settle();
    await expect(app.page.locator('page-cross-lead')).toHaveCount(0);
    await app.pressBack();
    await app.expectScreen('DashboardPage');
  });
});

test('an existing lead is passed on, once the service knows it', async ({ app, backend }) => {
  const { SITE_ID } = backend.addLead();
  await openForm(app);
  await app.tab('Existing').click();
  await app.field('Site Id').fill('1');
  await app.field('Send Lead To').selectOption(STORE);
  await app.field('Product Category').selectOption('Lighting');
  await app.field('Send Lead To').selectOption('MARVO');

  await app.button('Submit').click();
  await app.answer('Site id does not exist', 'OK');
  await app.field('Site Id').fill(`${SITE_ID} `);
  backend.refuseNext('sendcross_lead', 'ALREADY_SENT');
  await app.button('Submit').click();
  await app.answer('ALREADY_SENT', 'OK');
  backend.answerNext('sendcross_lead', {});
  await app.button('Submit').click();
  await app.answer('Something went wrong.', 'OK');

  await app.button('Submit').click();
  await app.answer(CAPTURED, 'OK');
  expect((await backend.lastSent('PUT sendcross_lead')).body).toEqual({
    SITE_ID,
    SEND_TO: 'MARVO',
    VISIT_DATE: '',
    PROD_CATEGORY: '',
  });
});

test('a change of tab starts afresh, once that was agreed; two units can be chosen without their list', async ({
  app,
  backend,
}) => {
  backend.failNext('zivav_dropdown?categoryType=SEND_LEAD_TO');
  await openForm(app);
  await app.field('Client Number').fill('900000000');
  await expect(app.field('Client Number')).toHaveAccessibleDescription('Please Enter Valid Mobile Number');
  await app.field('Send Lead To').selectOption('ZOREZ');

  await app.tab('Existing').click();
  await app.answer('Do you want to discard the changes?', 'NO');
  await expect(app.field('Client Number')).toHaveValue('900000000');
  await app.tab('Existing').click();
  await app.answer('Do you want to discard the changes?', 'YES');
  await expect(app.field('Send Lead To')).toHaveValue('');
  await app.tab('New').click();
  await expect(app.field('Client Number')).toHaveValue('');
  await expect(app.field('Client Number')).toHaveAccessibleDescription('');
});
