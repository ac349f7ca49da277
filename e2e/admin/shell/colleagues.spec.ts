import { day } from '../../../backend/dates.ts';
import { changeLead } from '../../../backend/store/leads.ts';
import type { App } from '../../support/app.ts';
import type { Backend } from '../../support/backend.ts';
import { withoutReply } from '../../support/lost-reply.ts';
import { expect, inAdminBuild, test } from '../../support/test.ts';
import { submitDate } from '../lead-capture/steps.ts';

inAdminBuild();

const RECORDED = /This has been recorded meanwhile/;

interface Meeting {
  screen: string;
  caller?: string;
  /** The site's values when the screen opens. */
  has: Parameters<Backend['addSite']>[0];
  /** What a colleague changes on the site while the screen is open. */
  colleague: object;
  enter: (app: App) => Promise<unknown>;
  /** The text that the user then reads in a dialog, and the button to press there. */
  told?: [string | RegExp, string];
  stored: Record<string, unknown>;
}

const amounts = { BOOKING_AMOUNT: 100000, INSTALLATION_AMOUNT: 10000, TOTAL_SITE_VALUE: 110000 };
const submit = (app: App) => app.button('Submit').click();

const MEETINGS: Record<string, Meeting> = {
  'one amount of a quotation leaves the other as a colleague has corrected it': {
    screen: 'QuotationCollectedPage',
    has: { CURRENT_STAGE: 'BOOK_KITCHEN', ...amounts },
    colleague: { INSTALLATION_AMOUNT: 15000, TOTAL_SITE_VALUE: 115000 },
    enter: async (app) => {
      await app.screen.getByLabel('Enter the Booking amount').fill('120000');
      await submit(app);
    },
    stored: { BOOKING_AMOUNT: '120000', INSTALLATION_AMOUNT: '15000', TOTAL_SITE_VALUE: '135000' },
  },
  'a quotation that is only confirmed is the corrected one, once the user has read it': {
    screen: 'QuotationCollectedPage',
    has: { CURRENT_STAGE: 'BOOK_KITCHEN', ...amounts },
    colleague: { INSTALLATION_AMOUNT: 15000, TOTAL_SITE_VALUE: 115000 },
    enter: submit,
    told: [/15,000" meanwhile/, 'YES'],
    stored: {
      BOOKING_AMOUNT: '100000',
      INSTALLATION_AMOUNT: '15000',
      TOTAL_SITE_VALUE: '115000',
      LAST_UPDATE_ACTIVITY: 'QUOTATION_COLLECTED',
    },
  },
  'charges that the designer has just collected are not added again': {
    screen: 'CollectSiteVisitChargesPage',
    has: { CURRENT_STAGE: 'SITE_VISIT' },
    colleague: { MONEY_COLLECTED_YN: 'YES', MONEY_RECEIVED: '2000' },
    enter: async (app) => {
      await app.field('Rs').fill('500');
      await submit(app);
    },
    told: [RECORDED, 'OK'],
    stored: { MONEY_RECEIVED: '2000' },
  },
  'an advance that the designer has collected is replaced only on purpose': {
    screen: 'BookKitchenAdvancePage',
    has: { CURRENT_STAGE: 'DESIGN' },
    colleague: { ADVANCE_AMOUNT_RECEIVED: '30000' },
    enter: async (app) => {
      await app.screen.getByRole('textbox').fill('25000');
      await app.button('Book').click();
    },
    told: [/₹ 30,000 are recorded as the advance already/, 'NO'],
    stored: { CURRENT_STAGE: 'DESIGN', ADVANCE_AMOUNT_RECEIVED: '30000' },
  },
  'a stage keeps the expected closure date that it has just got': {
    screen: 'ExpectedClosureDatePage',
    caller: 'InstallationdetailPage',
    has: { CURRENT_STAGE: 'INSTALLATION', EXPECTED_CLOSURE_DATE: day(9) },
    colleague: { LAST_UPDATE_ACTIVITY: 'EXPECTED_CLOSURE_DATE_UPDATE', EXPECTED_CLOSURE_DATE: day(5) },
    enter: (app) => submitDate(app, day(3)),
    told: [RECORDED, 'OK'],
    stored: { EXPECTED_CLOSURE_DATE: day(5) },
  },
  'a tech check that has been done is not bypassed': {
    screen: 'TechCheckChoicePage',
    has: { CURRENT_STAGE: 'BOOK_KITCHEN' },
    colleague: { LAST_UPDATE_ACTIVITY: 'HO_TECHCHECK_REQUEST_APPROVED' },
    enter: (app) => app.step('Bypass Tech Check').click(),
    told: [/HO Tech Check already done !/, 'OK'],
    stored: { LAST_UPDATE_ACTIVITY: 'HO_TECHCHECK_REQUEST_APPROVED' },
  },
};

for (const [title, { screen, caller, has, colleague, enter, told, stored }] of Object.entries(MEETINGS))
  test(title, async ({ app, backend }) => {
    const site = backend.addSite(has);
    const lead = backend.lead(site.SITE_ID)!;
    await app.signInAsAdmin();
    await app.open(screen, { param1: site, ...(caller && { param2: caller }) });
    await app.idle();
    backend.store.history.push({ ...Object.assign(lead, colleague) });
    await enter(app);
    if (told) await app.answer(...told);
    await app.idle();
    expect(lead).toMatchObject(stored);
  });

test('charges of a colleague are not replaced either once another step got no answer', async ({
  app,
  backend,
}) => {
  const param1 = backend.addSite({ CURRENT_STAGE: 'SITE_VISIT' });
  await app.signInAsAdmin();
  await app.open('ProjectTypePage', { param1 });
  await app.field('Project Type:').selectOption('Civil');
  await withoutReply(app, backend, 'UPDATE_SITE', async () => {
    await app.button('Confirm Project Type').click();
    await app.answer('You have edited project type as', 'Yes');
    await app.answer('It may have been saved', 'OK');
  });
  await app.pressBack();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.open('CollectSiteVisitChargesPage', { param1 });
  changeLead(backend.store, backend.user('SUPERVISOR'), param1.SITE_ID, {
    LAST_UPDATE_ACTIVITY: 'COLLECT_SITE_VISIT_CHARGES',
    LAST_UPDATED_BY: 'P1002',
    MONEY_RECEIVED: '2000',
  });
  await app.field('Rs').fill('500');
  await submit(app);
  await app.answer(RECORDED, 'OK');
  expect(backend.lead(param1.SITE_ID)).toMatchObject({ MONEY_RECEIVED: '2000' });
});

test('a remark for the designer is not filed on an order that has been logged meanwhile', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE: 'D&O_APPROVAL', OWNER: 'D&O', OWNER_GROUP: 'D&O' });
  await app.signInAsAdmin({ DESIGNATION: 'DNO' });
  await app.open('DnoSiteDetailPage', { param1: site });
  await app.button('Back to Designer').click();
  await app.field('Remarks', app.dialog).fill('Wrong finish');
  await app.answer('Send site to back to Designer?', 'Submit');
  Object.assign(backend.lead(site.SITE_ID)!, {
    CURRENT_STAGE: 'ORDER_LOGGING',
    OWNER: 'OL',
    OWNER_GROUP: 'OL',
  });
  await app.answer(/You are transferring control/, 'YES');
  await app.answer(/It is in "Order Logging" now/, 'OK');
  expect(backend.sent('ADD_COMMENT2')).toEqual([]);
});
