import { day } from '../../../backend/dates.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { submitDate } from './steps.ts';

inAdminBuild();

inBothForms(() => {
  test('a lead gets its follow-up date and its names, and goes to the site visit', async ({
    app,
    backend,
  }) => {
    const site = backend.addSite({ OWNER: 'DL002' });
    await app.signInAsAdmin();
    await app.open('LeadcapturedetailPage', { param1: site });
    await app.button('Schedule Site Visit').click();
    await app.answer('Follow up date should be scheduled !', 'OK');

    await app.button('Schedule').click();
    await app.expectScreen('FollowUpDatePage');
    await app.button('Submit').click();
    await app.answer('Site reschedule date not selected !', 'OK');
    await submitDate(app, day(3));
    await expect(app.button('Reschedule')).toBeEnabled();
    expect((await backend.lastSent('UPDATE_SITE')).body).toMatchObject({
      LAST_UPDATE_ACTIVITY: 'FOLLOWUP_DATE_UPDATE',
      FOLLOWUP_DATE: day(3),
      AGENT_CODE: 'DL002',
      BOOK_KITCHEN_DATE: '',
      LAST_UPDATED_BY: 'P1010',
    });

    await app.button('View more').click();
    await app.field('Billing name').fill('  ');
    await app.button('Save').click();
    await app.answer("Billing Name can't be empty", 'OK');
    await app.field('Billing name').fill(' Rao & Sons ');
    await app.field('SQ Name').fill('Rao "A"-Modular');
    for (const leave of [() => app.button('Back').click(), () => app.pressBack()]) {
      await leave();
      await app.answer('Do you want to discard the changes?', 'NO');
    }
    backend.refuseNext('UPDATE_CUSTOMER', 'Locked');
    await app.button('Save').click();
    await app.answer(/Customer update failed !.*Locked/, 'OK');
    await app.button('Save').click();

    await app.button('Schedule Site Visit').click();
    await submitDate(app, day());
    await app.expectScreen('SiteVisitSitesPage');
    expect(backend.lead(site.SITE_ID)).toMatchObject({
      CURRENT_STAGE: 'SITE_VISIT',
      OWNER: '',
      SCHEDULED_DATE: day(),
      FOLLOWUP_DATE: day(3),
      BILLING_NAME: 'Rao & Sons',
      SQ_NAME: 'Rao "A"-Modular',
    });

    await app.idle();
    await app.open('LeadcapturedetailPage', { param1: site });
    await expect(app.screen).toContainText('This site has moved on');
    await expect(app.button('Schedule Site Visit')).toHaveCount(0);
    await expect(app.button('Reschedule')).toBeDisabled();
  });
});

test('no update is built from an old copy of the site', async ({ app, backend }) => {
  const site = backend.addSite({ FOLLOWUP_DATE: day(-1) });
  await app.signInAsAdmin();
  backend.refuseNext('getSite', 'Busy');
  await app.open('LeadcapturedetailPage', { param1: site });
  await app.answer(/Site details fetching failed !.*Busy/, 'OK');
  await expect(app.button('Reschedule')).toBeDisabled();
  await expect(app.button('Schedule Site Visit')).toBeDisabled();
  await app.button('Try again').click();

  await app.button('Reschedule').click();
  await app.button('Submit').click();
  await app.answer('You can not have past date as followup date !', 'OK');

  // The reply comes only after the user has gone back, and the detail has read the old date again.
  const release = backend.holdNext('UPDATE_SITE');
  await app.pickDate('Date', day(2));
  await app.button('Submit').click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.settle();
  await app.leaveUnsent(() => app.pressBack());
  await app.expectScreen('LeadcapturedetailPage');
  await expect(app.button('Reschedule')).toBeEnabled();
  const shownDate = app.screen.getByRole('definition');
  const oldDate = await shownDate.innerText();
  release();
  await expect(shownDate).not.toHaveText(oldDate);
  await app.expectScreen('LeadcapturedetailPage');
  await expect(app.page.locator('[data-screen=LeadcapturedetailPage]')).toHaveCount(1);
});

test('a name that is typed back after a save without an answer is stored as it was', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ SQ_NAME: 'Rao-Modular' });
  const network = app.page.context();
  await app.signInAsAdmin();
  await app.open('PersonalDetailsPage', { param1: site });
  await app.field('SQ Name').fill('Rau-Modular');
  backend.traffic.interceptNext('UPDATE_CUSTOMER', async (proceed) => {
    await proceed();
    await network.setOffline(true);
    return new Response('<h1>Bad Gateway</h1>', { status: 502 });
  });
  await app.button('Save').click();
  await app.answer('It may have been saved', 'OK');
  await network.setOffline(false);
  await app.field('SQ Name').fill('Rao-Modular');
  await app.button('Save').click();
  await expect.poll(() => backend.lead(site.SITE_ID)?.SQ_NAME).toBe('Rao-Modular');
});

test('a site without a customer name is called by its number', async ({ app, backend }) => {
  const site = backend.addSite({ CUSTOMER_NAME: '' });
  await app.signInAsAdmin();
  await app.open('LeadcapturedetailPage', { param1: site });
  await expect(app.screen.getByRole('heading', { name: `Site ${site.SITE_ID}` })).toBeVisible();
});

test('a form that a late reply has overtaken undoes nothing', async ({ app, backend, sites }) => {
  const site = backend.addSite({ FOLLOWUP_DATE: day(1) });
  const sendAndLeave = async (operation: string, button: string) => {
    const release = backend.holdNext(operation);
    await app.button(button).click();
    await expect(app.loader).toBeVisible();
    await app.pressBack();
    await app.leaveUnsent();
    await app.button('Reschedule').click();
    await app.expectScreen('FollowUpDatePage');
    release();
    await app.idle();
  };
  await app.signInAsAdmin();
  await app.open('LeadcapturedetailPage', { param1: site });

  await app.button('View more').click();
  await app.field('SQ Name').fill('Corrected');
  await sendAndLeave('UPDATE_CUSTOMER', 'Save');
  await app.button('Submit').click();
  expect((await backend.lastSent('UPDATE_SITE')).body).toMatchObject({ SQ_NAME: 'Corrected' });

  await app.button('Schedule Site Visit').click();
  await app.pickDate('Date', day(2));
  await sendAndLeave('UPDATE_SITE', 'Submit');
  await app.button('Submit').click();
  await app.answer('This lead has moved on', 'OK');
  expect(backend.lead(site.SITE_ID)).toMatchObject({ CURRENT_STAGE: 'SITE_VISIT' });

  // The home list can't be read again, but the card of the moved site has gone all the same.
  await app.button('Back').click();
  await app.expectScreen('LeadcapturedetailPage');
  backend.refuseNext('getTop100Site', 'Busy');
  await app.button('Back').click();
  await app.answer('Site fetching failed !', 'OK');
  await expect(sites.cards.first()).toBeVisible();
  await expect(sites.card(site.SITE_ID)).toHaveCount(0);
});
