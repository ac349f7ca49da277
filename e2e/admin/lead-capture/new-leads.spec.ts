import type { App } from '../../support/app.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { CAPTURED, fillLead, openLeadForm, submitLead } from './steps.ts';

inAdminBuild();

async function openForm(app: App, entry: string): Promise<void> {
  await app.signInAsAdmin();
  await openLeadForm(app, entry);
}

inBothForms(() => {
  test('a new lead tops the home list, and its form has left the stack', async ({ app, backend, sites }) => {
    await openForm(app, 'Add Lead');
    await fillLead(app, 'Customer Referral');
    await app.button('Submit').click();
    await app.answer('Name is mandatory', 'OK');
    await app.fill({
      'Referrer Name': 'Ravi',
      'Referrer Mobile': '9876500000',
      'Referrer Email': 'r@example.com',
    });
    await submitLead(app);
    await app.answer(CAPTURED, 'Ok');

    await app.expectScreen('LeadcapturePage');
    await expect(sites.cards.first()).toContainText('Asha Rao-Wardrobe');
    await expect(app.page.locator('[data-screen=CreateLeadFormPage]')).toHaveCount(0);
    expect((await backend.lastSent('ADD_CUSTOMER')).body).toMatchObject({
      BILLING_NAME: 'Asha Rao',
      ADDRESS: '4, "Shanti", MG Road',
      BILLING_ADDRESS: '4, "Shanti", MG Road',
      CREATION_DATE: expect.stringMatching(/^\d{14}$/),
    });
    const { body } = await backend.lastSent('ADD_SITE');
    expect(Object.keys(body).join(' ')).toBe(
      [
        'APP_ID APP_VERSION SITE_ID CUST_ID AGENT_CODE PROJECT_TYPE SITE_TYPE SCHEDULED_DATE',
        'FOLLOWUP_DATE CURRENT_STAGE OWNER CRM_LEAD_NUMBER LAST_UPDATE_ACTIVITY TOTAL_SITE_VALUE',
        'MONEY_RECEIVED ADVANCE_AMOUNT_RECEIVED CREATION_DATE UPDATION_DATE BUDGET SQ_NAME',
        'LAST_UPDATED_BY PCODE CREATED_BY SOURCE_OF_LEAD PINCODE FLAG_SALESFORCE PRIORITY',
        'CUST_REFERRAL_NAME CUST_REFERRAL_MOBILE CUST_REFERRAL_EMAIL',
      ].join(' '),
    );
    expect(body).toMatchObject({
      CUST_ID: '9876543210',
      SITE_TYPE: 'KITCHEN',
      BUDGET: 0,
      CUST_REFERRAL_NAME: 'Ravi',
    });
    expect(backend.store.leads[0]).toMatchObject({ AGENT_CODE: 'DL001', OWNER: '', CREATED_BY: 'P1010' });
  });
});

test('a lead that is stored only after its form was left joins the home list', async ({
  app,
  backend,
  sites,
}) => {
  await openForm(app, 'Add Lead');
  await fillLead(app, 'Walk-in');
  const release = backend.holdNext('ADD_SITE');
  await submitLead(app);
  await backend.lastSent('ADD_SITE');
  await app.pressBack();
  await app.leaveUnsent(() => app.pressBack());
  await app.expectScreen('LeadcapturePage');
  await app.settle();
  await expect(sites.cards.first()).not.toContainText('Asha Rao-Wardrobe');
  release();
  await expect(sites.cards.first()).toContainText('Asha Rao-Wardrobe');
});

test('after a failed site the customer is sent again only when it has changed', async ({ app, backend }) => {
  backend.failNext('leadmanagement/v1');
  await openForm(app, 'Add Lead');
  await app.button('Try again').click();
  await expect(app.button('Try again')).toHaveCount(0);
  await fillLead(app, 'Website');
  backend.refuseNext('ADD_CUSTOMER', 'Blocked number');
  await submitLead(app);
  await app.answer(/Customer creation failed !!!\s*Blocked number/, 'OK');
  expect(backend.sent('ADD_SITE')).toEqual([]);

  for (const pincode of ['411045', '411046']) {
    await app.fill({ Pincode: pincode });
    backend.refuseNext('ADD_SITE', 'Not now');
    await submitLead(app);
    await app.answer(/ERROR : Not now/, 'OK');
    expect(backend.sent('ADD_CUSTOMER')).toHaveLength(2);
  }
  await app.fill({ 'Billing Name': 'Rao & Sons' });
  await submitLead(app);
  await app.answer(CAPTURED, 'Ok');
  expect(backend.store.leads[0]).toMatchObject({
    BILLING_NAME: 'Rao & Sons',
    SQ_NAME: 'Rao Sons-Wardrobe',
  });
});

test("another customer's details are replaced only on purpose", async ({ app, backend }) => {
  const { CUST_ID } = backend.addLead({ CUSTOMER_NAME: 'Meera Joshi' });
  await openForm(app, 'Add Lead');
  await fillLead(app, 'Website');
  await app.fill({ 'Phone Number': CUST_ID });
  await submitLead(app);
  await app.answer('This number belongs to Meera Joshi.', 'NO');
  await app.idle();
  expect(backend.sent('ADD_CUSTOMER')).toEqual([]);

  await submitLead(app);
  await app.answer('This number belongs to Meera Joshi.', 'YES');
  await app.answer(CAPTURED, 'Ok');
  expect(backend.store.customers.get(CUST_ID)).toMatchObject({ CUSTOMER_NAME: 'Asha Rao' });
});

test('both kinds of cross lead are sent', async ({ app, backend }) => {
  const site = backend.addSite();
  await openForm(app, 'Add Cross Lead');
  await app.button('Submit').click();
  await app.answer('Select where to send the lead to.', 'OK');
  await app.field('Send To').selectOption('Zorez');
  await app.fill({ 'Site Id': '007' });
  await submitLead(app);
  await app.answer(/ERROR : .*No such site exist/, 'OK');
  await app.fill({ 'Site Id': `${site.SITE_ID} ` });
  await app.tab('New').click();
  await app.fill({ Name: 'Asha Rao' });
  await app.tab('Existing').click();
  await submitLead(app);
  await app.answer(CAPTURED, 'Ok');
  expect((await backend.lastSent('SEND_EXISTING_CROSS_LEAD')).body).toEqual({
    SITE_ID: site.SITE_ID,
    SEND_TO: 'Zorez',
  });
  await expect(app.field('Site Id')).toHaveValue('');

  await app.tab('New').click();
  await expect(app.field('Name'), 'typed on the other tab').toHaveValue('Asha Rao');
  await app.fill({ 'Phone Number': '98x' });
  await app.fill({ 'Present Address': 'MG Road\nPune', 'Email ID': 'asha@example.com', Pincode: '411045' });
  await expect(app.screen).toContainText('Mobile Number should be of 10 digits');
  await app.field('Send Lead To').selectOption('Marvo');
  await app.button('Submit').click();
  await app.answer('Phone number is less than 10 digits', 'OK');
  await app.fill({ 'Phone Number': '9876543210' });
  await submitLead(app);
  await app.answer(CAPTURED, 'Ok');
  expect((await backend.lastSent('SEND_NEW_CROSS_LEAD')).body).toEqual({
    CUSTOMER_NAME: 'Asha Rao',
    CUSTOMER_MOBILE: '9876543210',
    SEND_TO: 'Marvo',
    CUSTOMER_ADDRESS: 'MG Road\nPune',
    EMAIL_ID: 'asha@example.com',
    PINCODE: '411045',
    AGENT_CODE: '',
  });
  await expect(app.field('Site Id')).toBeVisible();
  await app.pressBack();
  await app.expectScreen('LeadcapturePage');
});

test("opened by its address, the cross lead form doesn't act for the last user", async ({ app, backend }) => {
  const site = backend.addSite();
  await app.signInAsAdmin();
  await app.page.goto('about:blank');
  await app.start('#/add-cross-leads');
  await app.expectScreen('AddCrossLeadsPage');
  await app.fill({ 'Site Id': site.SITE_ID });
  await app.field('Send To').selectOption('Marvo');
  await app.button('Submit').click();
  await app.answer('Please sign in first', 'OK');
  await app.pressBack();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.expectScreen('LoginPage');
  expect(backend.sent('SEND_EXISTING_CROSS_LEAD')).toEqual([]);
});
