import { ok } from '../../backend/area.ts';
import { day } from '../../backend/dates.ts';
import { PASSWORD } from '../../backend/seed/users.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { expect, test } from '../support/test.ts';

/** Fills a step's form. Gives the tap that sends it, and a way to read what was typed. */
type Prepare = (app: App) => Promise<{ tap: () => Promise<void>; typed: () => Promise<string> }>;

const writeNote: Prepare = async (app) => {
  await app.tab('Add Note').click();
  await app.button('Write a note').click();
  await app.field('Note').fill('Kept');
  return { tap: () => app.button('Send').click(), typed: () => app.field('Note').inputValue() };
};

const setTarget: Prepare = async (app) => {
  await app.screen.getByRole('button', { name: 'Target SLA' }).click();
  const popover = app.page.locator('app-target-sla-popover');
  await app.pickDate('Target SLA', day(2), popover);
  await app.field('Enter Reason', popover).fill('Kept');
  return {
    tap: () => app.button('Done', popover).click(),
    typed: () => app.field('Enter Reason', popover).inputValue(),
  };
};

const editCustomer: Prepare = async (app) => {
  await app.tab('View Details').click();
  await app.button('Edit Billing Name').click();
  await app.field('Billing Name').fill('Kept');
  return { tap: () => app.button('Submit').click(), typed: () => app.field('Billing Name').inputValue() };
};

async function openLead(app: App, backend: Backend): Promise<LeadInfo> {
  const lead = backend.addLead({ TARGET_SLA_DATE: day(-2) });
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', lead);
  return lead;
}

const STILL_SENDING = 'A step is still on its way';

/** Leaves an overlay while its step is being sent. The first Back only closes the loader. */
async function leaveOverlay(app: App): Promise<void> {
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.pressBack();
  await app.answer(STILL_SENDING, 'YES');
  await expect(app.overlay).toHaveCount(0);
}

for (const [name, operation, prepare] of [
  ['a note', 'ADD_COMMENT2', writeNote],
  ['a target', 'PUT update_site', setTarget],
  ['a customer', 'update_customerdetails', editCustomer],
] as const) {
  test(`every failure to save ${name} is told, and loses nothing`, async ({ app, backend }) => {
    await openLead(app, backend);
    const { tap, typed } = await prepare(app);
    const told = async (text: string) => {
      await app.expectToast(text);
      await app.settle();
      expect(await typed()).toBe('Kept');
    };

    backend.refuseNext(operation, 'The site is locked');
    await tap();
    await told('The site is locked');

    backend.traffic.interceptNext(operation, () => new Response('<h1>Bad Gateway</h1>', { status: 502 }));
    await tap();
    await told('Something went wrong. Please try again.');

    await app.page.context().setOffline(true);
    await tap();
    await told('No connection. Please check your network and try again.');
    await app.page.context().setOffline(false);

    // Lets the test end the time limit of a minute.
    await app.page.evaluate(() => {
      AbortSignal.timeout = (time) => {
        const patience = new AbortController();
        if (time === 60_000) addEventListener('time-is-up', () => patience.abort());
        return patience.signal;
      };
    });
    const sent = backend.sent(operation).length;
    backend.holdNext(operation);
    await tap();
    await backend.lastSent(operation, sent + 1);
    await app.pressBack();
    await app.settle();
    await tap();
    await expect(app.loader).toBeVisible();
    await app.page.evaluate(() => dispatchEvent(new Event('time-is-up')));
    await told('No reply from the server. Please try again.');
    expect(backend.sent(operation)).toHaveLength(sent + 1);
  });
}

test.describe('a reply that comes late', () => {
  test('takes a lost lead off its list, and off limits', async ({ app, backend, list }) => {
    const { SITE_ID } = backend.addLead();
    await app.signIn('DESIGNER');
    await app.open('LeadCaptureListPage');
    const release = backend.holdNext('update_site');
    await list.moveToLost(SITE_ID, 'Duplicate lead', 'Entered twice');
    await leaveOverlay(app);
    await list.open(SITE_ID);
    await expect(app.button('Save')).toBeVisible();

    release();
    await expect(app.screen).toContainText("This lead has moved on and can't be changed here.");
    await expect(app.button('Save')).toHaveCount(0);
    await app.pressBack();
    await app.settle();
    await expect(list.row(SITE_ID)).toHaveCount(0);
  });

  test('shows the new target, and leaves the form beneath as it was typed', async ({ app, backend }) => {
    const lead = await openLead(app, backend);
    await app.pickDate('Site Visit Date', day(5));
    const release = backend.holdNext('PUT update_site');
    await (await setTarget(app)).tap();
    await leaveOverlay(app);

    release();
    await expect(app.screen).toContainText(day(2).split('-').reverse().join('-'));
    await app.button('Save').click();
    await app.expectToast('Data Saved Successfully.');
    expect(backend.lead(lead.SITE_ID)).toMatchObject({ SCHEDULED_DATE: day(5), TARGET_SLA_DATE: day(2) });
  });

  test('keeps a note that was typed meanwhile', async ({ app, backend }) => {
    await openLead(app, backend);
    const { tap, typed } = await writeNote(app);
    const release = backend.holdNext('ADD_COMMENT2');
    await tap();
    await backend.lastSent('ADD_COMMENT2');
    await app.pressBack();
    await app.field('Note').fill('The next one');

    release();
    await expect(app.screen.getByRole('article')).toContainText('Kept');
    expect(await typed()).toBe('The next one');
  });

  test('holds up nobody who leaves a note on its way, unless more was typed', async ({ app, backend }) => {
    const lead = await openLead(app, backend);
    const { tap } = await writeNote(app);
    const release = backend.holdNext('ADD_COMMENT2');
    await tap();
    await backend.lastSent('ADD_COMMENT2');
    await app.pressBack();
    await app.field('Note').fill('The next one');
    await app.button('Back').click();
    await app.answer(STILL_SENDING, 'NO');
    await app.field('Note').fill('Kept');
    await app.button('Back').click();
    await app.expectScreen('DashboardPage');

    release();
    await app.expectToast(`(${lead.SITE_ID}) Notes Added Successfully`);
  });

  test('to a sign-in is dropped once another user has tried', async ({ app, backend }) => {
    await app.start();
    const release = backend.holdNext('login');
    await app.submitLogin('P1001', PASSWORD);
    await backend.lastSent('login');
    await app.pressBack();
    await app.submitLogin('P1002', PASSWORD);
    await app.expectScreen('DashboardPage');

    const lateReply = app.page.waitForEvent('requestfinished', (request) => request.url().endsWith('login'));
    release();
    await lateReply;
    await app.openFromMenu('Dispatch');
    await app.expectScreen('DispatchListPage');
    expect(backend.sent('zivav_authorization').map(({ body }) => body.AGENT_CODE)).toEqual(['P1002']);
  });
});

test('an authorization without a user signs nobody in, and nobody out', async ({ app, backend, list }) => {
  const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
  await app.start();
  backend.answerNext('zivav_authorization', { SUCCESS: 1 });
  await app.submitLogin('P1002', PASSWORD);
  await app.answer('You are not authorized to use this app.', 'OK');
  await app.button('Login').click();
  await app.openFromMenu('Dispatch');

  backend.answerNext('zivav_authorization', ok({}));
  await list.act(SITE_ID, 'Add to favourites');
  await backend.lastSent('zivav_authorization', 3);
  await app.openFromMenu('Manufacturing');
  await app.expectScreen('ManufacturingListPage');
  await expect(app.menu).toContainText('P1002');
});

test("after a dealer switch and Back, the heart is still the first dealer's", async ({
  app,
  backend,
  list,
}) => {
  const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
  await app.signIn('SUPERVISOR');
  await app.openFromMenu('Dispatch');
  await expect(list.row(SITE_ID)).toBeVisible();
  await app.button('Menu').click();
  await app.menu.getByRole('combobox').selectOption('DL002');
  await expect(app.page.locator('app-stage-list')).toHaveCount(2);
  await expect(app.menu).not.toHaveClass(/show-menu/);
  await expect(list.rows.first()).toBeVisible();
  await app.settle();
  await app.pressBack();

  await list.act(SITE_ID, 'Add to favourites');
  await app.expectToast('Lead added to favorite list.');
});

test('a drop-down whose list did not come offers to try again', async ({ app, backend }) => {
  backend.failNext('zivav_dropdown?categoryType=CUST_CALLING_REMARKS');
  await openLead(app, backend);
  await app.button('Try again').click();
  await app.screen.getByRole('combobox').selectOption('Interested');
});

test('one odd note or field spoils nothing else', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'SITE_VISIT', PROJECT_TYPE: 12 as unknown as string });
  await app.signIn('DESIGNER');
  await app.openLead('SiteVisitDetailPage', lead);
  await expect(app.field('Project Type')).toHaveValue('12');

  const note = { COMMENT_DETAILS: { COMMENT_BODY: 'Still here', ATTACHMENT_URL: null } };
  backend.answerNext('GET_COMMENT2', ok([{ ID: 1 }, note]));
  await app.tab('Add Note').click();
  await expect(app.screen.getByRole('article')).toContainText('Still here');
});

test('a pasted number with a country code is understood, and any other of that length is refused, not cut', async ({
  app,
}) => {
  await app.signIn('DESIGNER');
  await app.open('CreateLeadPage');
  await app.field('Client Number').focus();
  await app.page.keyboard.insertText('919876543210');
  await app.field('Client Number').blur();
  await expect(app.field('Client Number')).toHaveValue('9876543210');
  await app.field('Client Number').fill('449876543210');
  await app.field('Client Number').blur();
  await expect(app.field('Client Number')).toHaveAccessibleDescription('Please Enter Valid Mobile Number');
});
