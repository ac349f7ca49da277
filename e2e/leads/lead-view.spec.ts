import { day } from '../../backend/dates.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const NEW_NUMBER = '9000000001';
const QUESTION = 'Are you sure you want to change the phone no';

async function viewDetails(app: App, lead: LeadInfo): Promise<void> {
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', lead);
  await app.tab('View Details').click();
}

async function typeNumber(app: App, number: string): Promise<void> {
  await app.button('Edit Phone Number').click();
  await app.field('Phone Number').fill(number);
}

type Scrolling = HTMLElement & { getScrollElement(): Promise<HTMLElement> };

const popover = (app: App) => app.page.locator('page-create-customer-popover');

test.describe('a tab', () => {
  test.use({ platform: 'android' });

  test('begins at its top, and is found again as it was left', async ({ app, backend }) => {
    const position = () =>
      app.screen
        .locator('ion-content')
        .evaluate(async (content: Scrolling) => Math.round((await content.getScrollElement()).scrollTop));
    await app.signIn('DESIGNER');
    await app.openLead('SiteVisitDetailPage', backend.addLead({ CURRENT_STAGE: 'SITE_VISIT' }));
    await app.field('Customer Age').scrollIntoViewIfNeeded();
    const left = await position();
    expect(left).toBeGreaterThan(200);

    await app.tab('View Details').click();
    await expect(app.field('Billing Name')).toBeVisible();
    await expect.poll(position).toBe(0);
    await app.tab('TO DO').click();
    await expect.poll(position).toBe(left);
  });
});

test.describe('editing', () => {
  test('what was typed outlasts a look at another segment, until it is given up', async ({
    app,
    backend,
  }) => {
    const lead = backend.addLead();
    await viewDetails(app, lead);
    await app.button('Edit Billing Name').click();
    await expect(app.field('Billing Name')).toBeFocused();
    await app.field('Billing Name').fill('Abandoned');
    await app.tab('TO DO').click();
    await app.tab('View Details').click();
    await expect(app.field('Billing Name')).toHaveValue('Abandoned');
    await app.button('Back').click();
    await app.answer('discard the changes', 'YES');
    await app.openLead('LeadCaptureDetailPage', lead);
    await app.tab('View Details').click();
    await expect(app.field('Billing Name')).toHaveValue(lead.BILLING_NAME);
    await expect(app.field('Billing Name')).toBeDisabled();

    await app.button('Edit SQ Name').click();
    await app.button('Submit').click();
    await expect(app.tab('TO DO')).toHaveAttribute('aria-selected', 'true');
    expect(backend.sent('update_customerdetails')).toEqual([]);

    await app.tab('View Details').click();
    await app.button('Edit SQ Name').click();
    await app.field('Project Priority').selectOption(lead.PROJECT_PRIORITY === 'Cold' ? 'Hot' : 'Cold');
    backend.lead(lead.SITE_ID)!.EMAIL = 'colleague@example.com';
    await app.button('Submit').click();
    await app.expectToast('Customer Detail Updated Successfully.');
    expect(backend.lead(lead.SITE_ID)?.EMAIL).toBe('colleague@example.com');
    expect(backend.lead(lead.SITE_ID)?.BILLING_NAME).toBe(lead.BILLING_NAME);
    expect(backend.lead(lead.SITE_ID)?.PROJECT_PRIORITY).not.toBe(lead.PROJECT_PRIORITY);
  });

  test('a booked lead that lacks its priority can get one', async ({ app, backend }) => {
    const lead = backend.addLead({ CURRENT_STAGE: 'BOOK_KITCHEN', PROJECT_PRIORITY: '' });
    await app.signIn('DESIGNER');
    await app.openLead('KitchenBookingDetailPage', lead);
    await app.tab('View Details').click();
    await app.button('Edit SQ Name').click();
    await app.field('SQ Name').fill('Island kitchen');
    await app.field('Project Priority').selectOption('Hot');
    await app.button('Submit').click();
    await app.expectToast('Customer Detail Updated Successfully.');
    expect(backend.lead(lead.SITE_ID)).toMatchObject({ SQ_NAME: 'Island kitchen', PROJECT_PRIORITY: 'Hot' });
  });

  test('what was typed outlasts a look at the route, and an empty reply', async ({ app, backend }) => {
    const lead = backend.addLead({
      COMPLETE_SITE_ADDRESS_YN: 'YES',
      COMPLETE_SITE_ADDRESS_LOCATION_URL: 'https://maps.example.com/?ll=18.5,73.8',
    });
    await viewDetails(app, lead);
    await app.button('Edit SQ Name').click();
    await app.field('SQ Name').fill('Island kitchen');
    await app.button(lead.COMPLETE_SITE_ADDRESS_LOCATION_URL!).click();
    await app.expectScreen('SiteDirectionPage');
    await app.button('Back').click();
    await backend.lastSent('get_site', 2);
    await app.settle();

    backend.answerNext('update_customerdetails', null);
    await app.button('Submit').click();
    await backend.lastSent('update_customerdetails');
    await app.settle();
    await expect(app.field('SQ Name')).toHaveValue('Island kitchen');
    await app.button('Submit').click();
    await app.expectToast('Customer Detail Updated Successfully.');
    expect(backend.lead(lead.SITE_ID)?.SQ_NAME).toBe('Island kitchen');
  });
});

test('a lead that can only be looked at has no pencils, also once a colleague has taken it', async ({
  app,
  backend,
}) => {
  const pencils = app.screen.getByRole('button', { name: /^Edit / });
  await app.signIn('DESIGNER');
  await app.openLead('SiteClosureDetailPage', backend.addLead({ CURRENT_STAGE: 'SITE_CLOSURE' }));
  await app.tab('View Details').click();
  await expect(app.field('Billing Name')).toBeDisabled();
  await expect(pencils).toHaveCount(0);

  const lead = backend.addLead();
  await app.openLead('LeadCaptureDetailPage', lead);
  await app.tab('View Details').click();
  await typeNumber(app, '98220');
  await app.button('Edit Billing Name').click();
  Object.assign(backend.lead(lead.SITE_ID)!, { CURRENT_STAGE: 'SITE_VISIT' });
  await app.field('Billing Name').fill('Rao & Sons');
  await app.button('Submit').click();
  await expect(pencils).toHaveCount(0);
  await expect(app.field('Phone Number')).toBeDisabled();
  await expect(app.field('Phone Number')).toHaveValue(lead.MOBILE_NUMBER_PRIMARY!);
});

inBothForms(() => {
  test('an unknown number makes a new customer out of the present one', async ({ app, backend }) => {
    const lead = backend.addLead({ CUSTOMER_AGE: 'null', CUSTOMER_OCCUPATION: 'null' });
    await viewDetails(app, lead);
    await typeNumber(app, NEW_NUMBER);
    const field = (label: string) => app.field(label, popover(app));
    await expect(field('Customer Name')).toHaveValue(lead.CUSTOMER_NAME);
    await expect(field('Customer Occupation')).toHaveValue('Business');

    await field('Customer Name').fill(' Asha Rao ');
    await field('Address').fill('7, Hill Road\nPune');
    await app.button('Submit', popover(app)).click();
    await app.answer(`${QUESTION} from ${lead.CUST_ID} to ${NEW_NUMBER} ?`, 'Yes');

    await app.expectToast('Customer Mob No Updated Successfully.');
    await app.expectScreen('DashboardPage');
    const { body } = await backend.lastSent('create_customerdetails');
    expect(Object.keys(body)).toHaveLength(13);
    expect(body).toMatchObject({ PCODE: 'P1001', CUSTOMER_AGE: 10, BILLING_ADDRESS: '7, Hill Road Pune' });
    expect(backend.lead(lead.SITE_ID)).toMatchObject({
      CUST_ID: NEW_NUMBER,
      MOBILE_NUMBER_PRIMARY: NEW_NUMBER,
      CUSTOMER_NAME: 'Asha Rao',
      BILLING_NAME: 'Asha Rao',
      ADDRESS: '7, Hill Road Pune',
    });
  });
});

test.describe('the phone number', () => {
  test('can be changed by a designer of another brand, who takes no other step', async ({ app, backend }) => {
    await app.signIn('ZOREZ_DESIGNER');
    await app.openLead('DesignDetailPage', backend.addLead({ CURRENT_STAGE: 'DESIGN' }));
    await app.tab('View Details').click();
    await expect(app.button('Edit Billing Name')).toHaveCount(0);
    await typeNumber(app, NEW_NUMBER);
    await expect(popover(app)).toBeVisible();
  });

  test('of a known customer hands the lead over, once the service agrees', async ({ app, backend }) => {
    const [other, lead] = [backend.addLead(), backend.addLead()];
    await viewDetails(app, lead);
    const confirm = async () => {
      await app.field('Phone Number').clear();
      await typeNumber(app, other.CUST_ID);
      await expect(popover(app)).toContainText(other.CUSTOMER_NAME);
      await app.button('Confirm', popover(app)).click();
      await app.answer(QUESTION, 'Yes');
    };
    await app.button('Edit Phone Number').click();

    backend.refuseNext('update_zivav_lead', '');
    await confirm();
    await app.expectToast('Failed to update Customer Mob No.Please try again later.');
    await expect(app.field('Phone Number')).toHaveValue(other.CUST_ID);

    backend.failNext('update_zivav_lead', 'Down');
    await confirm();
    await app.expectToast('Internal Server Error while updating Customer Mob No.Down');

    await app.tab('TO DO').click();
    await app.pickDate('Site Visit Date', day(5));
    await app.tab('Add Note').click();
    await app.button('Write a note').click();
    await app.field('Note').fill('Wants a');
    await app.tab('View Details').click();
    await app.button('Edit Phone Number').click();
    await confirm();
    await app.answer('discard the changes', 'YES');
    await app.answer('discard your note', 'YES');
    await app.expectScreen('DashboardPage');
    expect(backend.lead(lead.SITE_ID)).toMatchObject({ CUST_ID: other.CUST_ID, EMAIL: other.EMAIL });
    expect(backend.sent('create_customerdetails')).toEqual([]);
  });

  test('is asked about once, however often Enter is pressed', async ({ app, backend, page }) => {
    const lead = backend.addLead();
    await viewDetails(app, lead);
    await typeNumber(app, NEW_NUMBER);
    const name = app.field('Customer Name', popover(app));
    await expect(name).toHaveValue(lead.CUSTOMER_NAME);

    const release = backend.holdNext('create_customerdetails');
    await name.press('Enter');
    await app.answer(QUESTION, 'Yes');
    await backend.lastSent('create_customerdetails');
    await page.keyboard.press('Enter');
    release();
    await app.expectScreen('DashboardPage');
    await expect(app.dialog).toHaveCount(0);
  });

  test('is put back when the change is given up, and not looked up again', async ({ app, backend }) => {
    const [other, lead] = [backend.addLead(), backend.addLead()];
    await viewDetails(app, lead);
    const waysOut: [string, () => Promise<void>][] = [
      [other.CUST_ID, () => app.button('Cancel', popover(app)).click()],
      [other.CUST_ID, () => app.tapOutside()],
      [lead.CUST_ID, () => app.button('Confirm', popover(app)).click()],
    ];
    for (const [number, leave] of waysOut) {
      await typeNumber(app, '');
      await app.field('Phone Number').fill(number);
      await expect(popover(app)).toBeVisible();
      await leave();
      await expect(popover(app)).toHaveCount(0);
      await expect(app.field('Phone Number')).toHaveValue(lead.CUST_ID);
    }
    await app.expectToast('No updation Required.As NEW MOBILE NO and CURRENT MOBILE NO is same.!!');
    expect(backend.sent('get_customer_details')).toHaveLength(3);
    expect(backend.sent('update_zivav_lead')).toEqual([]);
  });

  test('is looked up only when it is a whole mobile number', async ({ app, backend }) => {
    await viewDetails(app, backend.addLead());
    for (const number of ['900000000', '90000 0000', '0900000000']) await typeNumber(app, number);
    await app.expectToast('Please enter a valid phone of 10 digits only');

    backend.failNext('get_customer_details', 'Lookup is down');
    await typeNumber(app, NEW_NUMBER);
    await app.expectToast('Lookup is down');
    await expect(app.field('Phone Number')).toHaveValue(NEW_NUMBER);
    expect(backend.sent('get_customer_details')).toHaveLength(1);
  });

  test('keeps what is typed about its customer while the present one is looked up', async ({
    app,
    backend,
  }) => {
    const lead = backend.addLead();
    await viewDetails(app, lead);
    const lookup = `get_customer_details?mobileNumber=${lead.CUST_ID}`;
    const release = backend.holdNext(lookup);
    await typeNumber(app, NEW_NUMBER);
    await backend.lastSent(lookup);
    await expect(app.loader).toBeVisible();
    await app.pressBack();
    await app.field('Customer Name', popover(app)).fill('Asha Rao');
    release();
    await expect(app.field('Email ID', popover(app))).toHaveValue(lead.EMAIL);
    await expect(app.field('Customer Name', popover(app))).toHaveValue('Asha Rao');
  });

  test('can be typed with its country code', async ({ app, backend }) => {
    await viewDetails(app, backend.addLead());
    await typeNumber(app, '');
    await app.field('Phone Number').pressSequentially('+91 98220 456');
    // Waits longer than the pause after which the app looks up a number that is complete.
    await app.page.waitForTimeout(600);
    expect(backend.sent('get_customer_details')).toEqual([]);
    await app.field('Phone Number').pressSequentially('71');
    await expect(app.field('Primary Mobile Number', popover(app))).toHaveValue('9822045671');
    await expect(app.toasts).toBeEmpty();
  });

  test('stays when its customer is incomplete or refused', async ({ app, backend }) => {
    const lead = backend.addLead();
    await viewDetails(app, lead);
    await typeNumber(app, NEW_NUMBER);
    const [name, submit] = [app.field('Customer Name', popover(app)), app.button('Submit', popover(app))];
    await expect(name).toHaveValue(lead.CUSTOMER_NAME);

    await app.field('Customer Age', popover(app)).fill('7');
    await expect(popover(app)).toContainText('Please Enter Valid Customer Age');
    await expect(submit).toBeDisabled();
    await app.field('Customer Age', popover(app)).fill('70');
    await name.fill('   ');
    await app.field('Billing Name', popover(app)).fill('Asha Rao');
    await submit.click();
    await app.answer(QUESTION, 'Yes');
    await expect(popover(app)).toContainText('Please Enter Customer Name');

    backend.refuseNext('create_customerdetails', 'Number is barred');
    await name.fill('Asha Rao');
    await submit.click();
    await app.answer(QUESTION, 'Yes');
    await app.expectToast('Number is barred');
    await expect(name).toHaveValue('Asha Rao');
    await app.button('Close', popover(app)).click();
    await app.answer('Do you want to discard the changes?', 'YES');
    await expect(app.field('Phone Number')).toHaveValue(lead.CUST_ID);
    expect(backend.sent('create_customerdetails')).toHaveLength(1);
    expect(backend.sent('update_zivav_lead')).toEqual([]);
  });
});

test('each form of a lead names its customer', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  await app.signIn('SUPERVISOR');
  await app.openLead('DesignDetailPage', lead);
  // prettier-ignore
  const forms = [
    'SiteAddressPage', 'RmPlanningPage', 'PlanSiteVisitPage', 'SiteCheckVisitPage', 'SiteVisitChargesPage',
    'AdvanceAmountPage', 'DispatchInstructionViewPage',
  ];
  for (const form of forms) {
    await app.openLead(form, lead, { currentStage: lead.CURRENT_STAGE });
    await expect(app.screen.getByRole('banner')).toContainText(lead.CUSTOMER_NAME);
    await app.button('Back').click();
  }
});
