import { day } from '../../backend/dates.ts';
import { expect, inBothForms, test } from '../support/test.ts';

inBothForms((isPhone) => {
  test('a changed SQ name shows in the list', async ({ app, backend, list }) => {
    const lead = backend.addLead({ CUSTOMER_NAME: 'Revathi Subramanian' });
    await app.signIn('DESIGNER');
    await app.openFromMenu('Lead Capture');
    await list.open(lead.SITE_ID);
    await expect(app.screen.getByRole('heading', { level: 1 })).toHaveText(
      isPhone ? 'Revathi S..' : 'Revathi Subramanian',
    );

    await app.tab('View Details').click();
    await app.button('Edit SQ Name').click();
    await app.field('SQ Name').fill('  Island kitchen ');
    await app.button('Submit').click();
    await app.expectToast('Customer Detail Updated Successfully.');
    await app.button('Back').click();

    await expect(list.row(lead.SITE_ID)).toContainText('Island kitchen');
    expect((await backend.lastSent('update_customerdetails')).body).toMatchObject({
      SITE_ID: lead.SITE_ID,
      SQ_NAME: 'Island kitchen',
      EMAIL: lead.EMAIL,
    });
  });

  test('scheduling the site visit moves the lead on', async ({ app, backend }) => {
    const lead = backend.addLead();
    await app.signIn('DESIGNER');
    await app.openLead('LeadCaptureDetailPage', lead);
    await expect(app.button('Schedule Site Visit')).toBeDisabled();

    await app.pickDate('Calling Date', day(-1));
    await app.field('Calling Remarks').selectOption('Interested');
    await app.pickDate('Site Visit Date', day(20));
    await app.button('Schedule Site Visit').click();
    await app.answer('Do you want to move this lead to site visit stage?', 'YES');
    await app.answer('The lead has been moved to site visit stage.', 'OK');

    await app.expectScreen('SiteVisitListPage');
    const { body } = await backend.lastSent('update_site');
    expect(body).toMatchObject({
      CURRENT_STAGE: 'SITE_VISIT',
      LAST_UPDATE_ACTIVITY: 'SITE_VISIT_DATE_UPDATE',
      LAST_UPDATED_BY: 'P1001',
      CUST_CALLING_DATE: day(-1),
      SCHEDULED_DATE: day(20),
      FOLLOWUP_DATE: '',
    });

    await app.settle();
    await app.pressBack();
    await expect(app.screen).toContainText('This lead has moved on');
    await expect(app.button('Save')).toHaveCount(0);
  });
});

for (const mishap of ['refuseNext', 'failNext'] as const) {
  test(`a save that doesn't go through loses nothing (${mishap})`, async ({ app, backend }) => {
    const lead = backend.addLead();
    await app.signIn('DESIGNER');
    await app.openLead('LeadCaptureDetailPage', lead);
    await app.field('Calling Remarks').selectOption('Call back later');

    backend[mishap]('update_site', 'The site is locked');
    await app.button('Save').click();
    await expect(app.toasts).toHaveText('The site is locked');
    await expect(app.field('Calling Remarks')).toHaveValue('Call back later');

    await app.button('Save').click();
    await app.expectToast('Data Saved Successfully.');
    expect(backend.lead(lead.SITE_ID)?.CUST_CALLING_REMARKS).toBe('Call back later');
  });
}

test('a second press while the save hangs sends nothing', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', backend.addLead());

  const release = backend.holdNext('update_site');
  await app.button('Save').press('Enter');
  await expect(app.loader).toBeVisible();
  await app.button('Save').press('Enter');
  release();

  await app.expectToast('Data Saved Successfully.');
  expect(backend.sent('update_site')).toHaveLength(1);
});

test('a past date can be saved, but keeps the lead from moving', async ({ app, backend }) => {
  const lead = backend.addLead({
    CUSTOMER_CALLING_DATE_FORMATED: day(),
    CUST_CALLING_REMARKS: 'Interested',
    SCHEDULED_DATE_FORMATED: day(-1),
    FOLLOWUP_DATE_FORMATED: day(-1),
  });
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', lead);

  await app.button('Schedule Site Visit').click();
  await app.expectToast('Schedule date cannot be past date.');
  await app.pickDate('Site Visit Date', day());
  await app.button('Schedule Site Visit').click();
  await app.expectToast('Followup date cannot be past date.');
  expect(backend.sent('update_site')).toEqual([]);

  await app.button('Save').click();
  expect((await backend.lastSent('update_site')).body).toMatchObject({ FOLLOWUP_DATE: day(-1) });
});

test('leaving with changed dates asks first', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', backend.addLead());
  await app.pickDate('Follow-up Date', day(1));

  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'NO');
  await app.expectScreen('LeadCaptureDetailPage');

  await app.page.goBack();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.expectScreen('DashboardPage');
});

for (const designation of ['SUPERVISOR', 'DNO']) {
  test(`a ${designation} can only read`, async ({ app, backend }) => {
    await app.signIn(designation);
    await app.openLead('LeadCaptureDetailPage', backend.addLead({ CUSTOMER_STORE_VISIT_DATE_FORMATED: '' }));

    await expect(app.field('Site Visit Date')).toBeDisabled();
    await expect(app.field('Store Visit Date')).toHaveCount(0);
    await expect(app.button('Save')).toHaveCount(0);
  });
}

test('a lead that did not load offers nothing to send', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  backend.failNext('get_site');
  const lead = backend.addLead();
  await app.openLead('LeadCaptureDetailPage', lead);

  const heading = app.screen.getByRole('heading', { level: 1 });
  await expect(heading).toHaveText(`Site ${lead.SITE_ID}`);
  await expect(app.screen).toContainText('This lead could not be loaded.');
  await expect(app.button('Save')).toHaveCount(0);
  await app.button('Try again').click();
  await expect(app.button('Save')).toBeVisible();
  await expect(heading).toHaveText(lead.CUSTOMER_NAME);
});

test.describe('on a narrow phone', () => {
  test.use({ platform: 'android', viewport: { width: 320, height: 640 } });

  test('the calendar is not cut off', async ({ app, backend }) => {
    await app.signIn('DESIGNER');
    await app.openLead('LeadCaptureDetailPage', backend.addLead());
    await app.field('Site Visit Date').click();

    await expect(app.button('Next month', app.overlay)).toBeInViewport({ ratio: 1 });
  });
});
