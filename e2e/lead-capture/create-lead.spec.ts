import { day } from '../../backend/dates.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { fillNewCustomer, openForm, pickType } from './new-lead.ts';

const CAPTURED = 'Lead has been captured successfully';

inBothForms(() => {
  test('a new lead stands at the top of the list, ready to be worked on', async ({ app, backend, list }) => {
    await openForm(app);
    await expect(app.button('Submit')).toBeDisabled();
    await fillNewCustomer(app);
    await app.pickDate('Store Visit Date', day(-2));
    await pickType(app, 'Wardrobe', '12');
    await expect(app.field('Project Type')).toHaveValue('Wardrobe (12)');
    await app.button('Submit').click();
    await app.answer(CAPTURED, 'OK');

    expect((await backend.lastSent('create_customerdetails')).body).toMatchObject({
      CUSTOMER_NAME: 'Asha Rao',
      BILLING_ADDRESS: '7, Hill Road Pune',
      DEALER_CODE: 'DL001',
      PINCODE: '411001',
      CUSTOMER_AGE: 10,
      CUSTOMER_OCCUPATION: 'Business',
    });
    const { body } = await backend.lastSent('create_lead');
    expect(Object.keys(body).join(' ')).toBe(
      [
        'APP_ID APP_VERSION SITE_ID CUST_ID AGENT_CODE PROJECT_TYPE SITE_TYPE SCHEDULED_DATE',
        'FOLLOWUP_DATE CUST_STORE_VISIT_DATE CURRENT_STAGE OWNER CRM_LEAD_NUMBER LAST_UPDATE_ACTIVITY',
        'TOTAL_SITE_VALUE MONEY_RECEIVED ADVANCE_AMOUNT_RECEIVED CREATION_DATE UPDATION_DATE BUDGET',
        'SQ_NAME LAST_UPDATED_BY PCODE CREATED_BY SOURCE_OF_LEAD PINCODE FLAG_SALESFORCE PRIORITY',
        'CUST_REFERRAL_NAME CUST_REFERRAL_MOBILE CUST_REFERRAL_EMAIL AID_ARCHITECT_NAME',
        'AID_TESSRAPRO_ID SITE_QUANTITY',
      ].join(' '),
    );
    expect(body).toMatchObject({
      PROJECT_TYPE: 'Wardrobe',
      SITE_QUANTITY: '12',
      CUST_STORE_VISIT_DATE: day(-2),
    });

    await app.expectScreen('LeadCaptureListPage');
    await expect(list.rows.first()).toContainText('Asha Rao-Wardrobe');
    await expect(app.page.locator('page-create-lead'), 'Back would lead to a duplicate').toHaveCount(0);
    await list.open(backend.store.leads[0]!.SITE_ID);
    await expect(app.button('Save')).toBeVisible();
    await app.tab('View Details').click();
    await expect(app.field('Project Priority')).toHaveValue('Warm');
    await expect(app.field('Email ID')).toHaveValue('asha@example.com');
  });
});

test('the project types and the sources are fetched again on request', async ({ app, backend }) => {
  backend.failNext('zivav_dropdown?categoryType=PROJECT_TYPE');
  backend.failNext('leadmanagement/v1');
  await app.signIn('DESIGNER');
  await app.open('CreateLeadPage');
  for (const left of [2, 1]) {
    await expect(app.button('Try again')).toHaveCount(left);
    await app.button('Try again').first().click();
  }
  await expect(app.field('Source Of Lead')).toHaveValue('Walk-in');
  await pickType(app, 'Wardrobe', '12');
  await expect(app.field('Project Type')).toHaveValue('Wardrobe (12)');
  await expect(app.button('Try again')).toHaveCount(0);
});

test("a lead of another dealer of one's own is said to be there", async ({ app, backend, list }) => {
  await openForm(app);
  await fillNewCustomer(app);
  await app.field('Dealer Code').selectOption('DL002');
  await pickType(app, 'Wardrobe', '12');
  await app.button('Submit').click();
  await app.answer('It is with the dealer DL002.', 'OK');
  await app.expectScreen('LeadCaptureListPage');
  const { SITE_ID } = backend.store.leads[0]!;
  await app.idle();
  await expect(list.row(SITE_ID)).toHaveCount(0);
});

test('the keyboard alone leads from the project type to the end', async ({ app, backend, page }) => {
  const { keyboard } = page;
  await openForm(app);
  await fillNewCustomer(app);
  await app.field('Present Address').press('Tab');
  await keyboard.type('home');
  await expect(app.screen.getByRole('listbox').getByRole('option')).toHaveText(['Full Home']);
  await keyboard.press('Enter');

  await expect(page.getByRole('textbox', { name: 'Quantity' })).toBeFocused();
  await keyboard.type('x\n');
  await expect(app.overlay).toContainText('Please Enter Valid Quantity.');
  await keyboard.press('Backspace');
  await expect(app.overlay).toContainText('Please Enter Quantity.');
  await keyboard.type('05\n');
  await expect(app.field('Project Priority')).toBeFocused();

  // Passing through the project type again must not pick another one.
  await keyboard.press('Shift+Tab');
  await expect(app.screen.getByRole('listbox')).toBeVisible();
  for (const key of ['Enter', 'Tab', 'Tab']) await keyboard.press(key);
  await expect(app.field('Billing Name')).toBeFocused();
  // Enter in a field must not create the lead, since that can't be undone.
  await keyboard.press('Enter');
  await app.button('Submit').press('Enter');
  await app.answer(CAPTURED, 'OK');
  expect((await backend.lastSent('create_lead')).body).toMatchObject({
    PROJECT_TYPE: 'Full Home',
    SITE_QUANTITY: '05',
  });
});

test('wrong entries are named under their fields', async ({ app }) => {
  await openForm(app);
  for (const [label, text, message] of [
    ['Client Number', '900000000x', 'Please Enter Valid Mobile Number'],
    ['Customer Name', 'Asha 2', 'Name Cannot Contain Special Charcter and Digits'],
    ['Client Alternate Number', '900000000', 'Please Enter Valid Mobile Number'],
    ['Email ID', 'asha@example', 'Please Enter Valid Email'],
    ['Pincode', '4110', 'Please Enter Valid Pincode'],
  ] as const) {
    await app.field(label).fill(text);
    await expect(app.field(label)).toHaveAccessibleDescription(message);
  }
});

test('a known customer is filled in, and gets a lead though not created twice', async ({ app, backend }) => {
  const known = backend.addLead({
    CUSTOMER_AGE: '7',
    CUSTOMER_OCCUPATION: 'null',
    BILLING_NAME: 'Rao and Sons',
  });
  await openForm(app);
  await app.field('Client Number').fill(known.CUST_ID);
  await app.expectToast('Existing Customer');
  await expect(app.field('Pincode')).toHaveAccessibleDescription('Please Enter Pincode');

  await app.field('Pincode').fill('411001');
  await app.field('Project Priority').selectOption('Hot');
  await pickType(app, 'Vanity', '1');
  backend.refuseNext('create_customerdetails', 'Customer already exists');
  await app.button('Submit').click();
  await app.answer(CAPTURED, 'OK');
  expect((await backend.lastSent('create_customerdetails')).body).toMatchObject({
    CUSTOMER_AGE: 10,
    CUSTOMER_OCCUPATION: 'Business',
  });
  expect(backend.store.leads[0]).toMatchObject({ CUST_ID: known.CUST_ID, SQ_NAME: 'Rao and Sons-Vanity' });
});

test('a lead that is still being sent from a form that was left is not made twice', async ({
  app,
  backend,
}) => {
  await openForm(app);
  const fill = async () => {
    await fillNewCustomer(app);
    await pickType(app, 'Vanity', '1');
  };
  await fill();
  const release = backend.holdNext('create_lead');
  await app.button('Submit').click();
  await backend.lastSent('create_lead');
  await app.pressBack();
  await app.leaveUnsent();
  await app.expectScreen('DashboardPage');

  await app.open('CreateLeadPage');
  // By now the customer is stored, so the number fills in the customer's other entries.
  await app.field('Client Number').fill('9000000001');
  await expect(app.field('Customer Name')).toHaveValue('Asha Rao');
  await fill();
  await app.button('Submit').click();
  await expect(app.loader).toBeVisible();
  release();
  await app.answer(CAPTURED, 'OK');
  expect(backend.sent('create_lead')).toHaveLength(1);
});

test("a known customer's new lead keeps what a colleague has changed meanwhile", async ({ app, backend }) => {
  const known = backend.addLead();
  await openForm(app);
  await app.field('Client Number').fill(known.CUST_ID);
  await app.expectToast('Existing Customer');
  await app.fill({ Pincode: '411001', 'Site Address': '7, Hill Road' });
  await app.field('Project Priority').selectOption('Hot');
  await pickType(app, 'Vanity', '1');
  const customer = backend.store.customers.get(known.CUST_ID)!;
  Object.assign(customer, { EMAIL: 'new@example.com', ADDRESS: 'Old Road' });
  await app.button('Submit').click();
  await app.answer(CAPTURED, 'OK');
  expect(backend.store.customers.get(known.CUST_ID)).toMatchObject({
    EMAIL: 'new@example.com',
    ADDRESS: '7, Hill Road',
  });
});

for (const refusal of ['', 'Customer already exists'])
  test(`a lookup that fails takes nothing from a known customer${refusal && ', nor their new lead'}`, async ({
    app,
    backend,
  }) => {
    const known = backend.addLead({ CUSTOMER_AGE: '63', CUSTOMER_OCCUPATION: 'Retired' });
    await openForm(app);
    await fillNewCustomer(app);
    backend.failNext('get_customer_details', 'Busy');
    await app.field('Client Number').fill(known.CUST_ID);
    await app.expectToast('Busy');
    await pickType(app, 'Vanity', '1');
    if (refusal) backend.refuseNext('create_customerdetails', refusal);
    await app.button('Submit').click();
    await app.answer(CAPTURED, 'OK');
    expect(backend.store.leads[0]).toMatchObject({ CUST_ID: known.CUST_ID });
    expect(backend.store.customers.get(known.CUST_ID)).toMatchObject({
      CUSTOMER_AGE: '63',
      CUSTOMER_OCCUPATION: 'Retired',
    });
  });

test('a mistyped number leaves nothing unseen of its customer behind', async ({ app, backend }) => {
  const stranger = backend.addLead({ CUSTOMER_AGE: '63', CUSTOMER_OCCUPATION: 'Retired' });
  await openForm(app);
  await app.field('Client Number').fill(stranger.CUST_ID);
  await app.expectToast('Existing Customer');
  await fillNewCustomer(app);
  await pickType(app, 'Vanity', '1');
  await app.button('Submit').click();
  expect((await backend.lastSent('create_customerdetails')).body).toMatchObject({
    CUSTOMER_AGE: 10,
    CUSTOMER_OCCUPATION: 'Business',
  });
});

test('a refusal is never reported as a captured lead', async ({ app, backend }) => {
  await openForm(app);
  await fillNewCustomer(app);
  await pickType(app, 'Vanity', '1');

  backend.refuseNext('create_customerdetails', 'Number is barred');
  await app.button('Submit').click();
  await app.expectToast('Number is barred');
  expect(backend.sent('create_lead')).toEqual([]);

  backend.refuseNext('create_lead', 'Dealer is blocked');
  await app.button('Submit').click();
  await app.expectToast('Dealer is blocked');

  backend.refuseNext('create_customerdetails', 'Customer already exists');
  await app.button('Submit').click();
  await app.answer(CAPTURED, 'OK');
  expect(backend.sent('create_lead')).toHaveLength(2);
});

test('what is on its way stays as it was checked', async ({ app, backend }) => {
  await openForm(app);
  await fillNewCustomer(app);
  await pickType(app, 'Vanity', '1');

  const release = backend.holdNext('create_customerdetails');
  await app.button('Submit').click();
  await backend.lastSent('create_customerdetails');
  await app.pressBack();
  await app.settle();
  await expect(app.field('Pincode')).toBeDisabled();
  release();
  expect((await backend.lastSent('create_lead')).body).toMatchObject({ PINCODE: '411001' });
});

test('a lead needs a quantity, a name and one dealer', async ({ app, backend }) => {
  await openForm(app, 'ADMIN');
  await fillNewCustomer(app);
  await pickType(app, 'Vanity');
  await app.button('Submit').click();
  await app.answer('Please enter quantity', 'OK');

  await pickType(app, 'Vanity', '3');
  await pickType(app, 'Wardrobe');
  await app.fill({ 'Customer Name': '  ', 'Billing Name': 'Asha Rao' });
  await app.button('Submit').click();
  await expect(app.field('Customer Name')).toHaveAccessibleDescription('Please Enter Customer Name');

  await app.fill({ 'Project Type': ' ', 'Customer Name': 'Asha Rao' });
  await app.button('Submit').click();
  await expect(app.field('Project Type')).toHaveAccessibleDescription('Please Select One Option');

  await pickType(app, 'Wardrobe');
  await app.button('Submit').click();
  await app.answer("Dealer code cannot be 'All'.Please change the other dealer code to proceed.", 'OK');
  expect(backend.sent('create_customerdetails')).toEqual([]);

  await app.field('Dealer Code').selectOption('DL002 - Nandi Home Studio');
  await app.button('Submit').click();
  expect((await backend.lastSent('create_lead')).body).toMatchObject({
    AGENT_CODE: 'DL002',
    OWNER: 'DL002',
    PROJECT_TYPE: 'Wardrobe',
    SITE_QUANTITY: '3',
  });
});

test('two sources ask for more, and only the chosen one is sent', async ({ app, backend, page }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await openForm(app);
  await fillNewCustomer(app);
  await pickType(app, 'Vanity', '1');

  await app.field('Source Of Lead').selectOption('Customer Referral');
  await app.fill({ 'Referrer Name': 'Ravi Rao', 'Referrer Mobile Number': '900000000' });
  await app.button('Submit').click();
  await app.answer('Please provide valid Customer Referral details.', 'OK');
  await expect(app.field('Referrer Email')).toHaveAccessibleDescription('Please Enter Email Id');
  await expect(app.screen.getByText('Please Enter Valid Mobile Number')).toBeInViewport({ ratio: 1 });

  await app.field('Source Of Lead').selectOption('AID(Tessra Pro)');
  await app.fill({ 'Architect Name': ' Mira Sen ', 'Tessrapro ID': 'TP/17' });
  await app.button('Submit').click();
  await app.answer('Please provide valid Architect and TessraPro ID details.', 'OK');

  await app.field('Tessrapro ID').fill('TP-17');
  await app.button('Submit').click();
  expect((await backend.lastSent('create_lead')).body).toMatchObject({
    AID_ARCHITECT_NAME: 'Mira Sen',
    AID_TESSRAPRO_ID: 'TP-17',
    CUST_REFERRAL_NAME: '',
    CUST_REFERRAL_MOBILE: '',
  });
});
