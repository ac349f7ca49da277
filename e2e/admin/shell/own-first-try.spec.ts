import { paymentRows } from '../../../backend/areas/book-kitchen/payment-details.ts';
import { ordersOfSite } from '../../../backend/areas/misc-orders/order-store.ts';
import { day } from '../../../backend/dates.ts';
import { FORM_STEPS } from '../../../src/services/records/closure/closure.ts';
import { upload } from '../../support/admin-uploads.ts';
import type { App } from '../../support/app.ts';
import type { Backend } from '../../support/backend.ts';
import { pictureFile } from '../../support/files.ts';
import { withoutReply } from '../../support/lost-reply.ts';
import { ProductCard } from '../../support/product-card.ts';
import { expect, inAdminBuild, test } from '../../support/test.ts';
import { ADMIN_WORK_WRITES } from '../../whole-app/admin-work-writes.ts';
import { ADMIN_WRITES } from '../../whole-app/admin-writes.ts';
import { commentsOf } from '../../whole-app/writes.ts';
import { SAVED, startCarpenter } from '../carpenters/steps.ts';
import { submitDate } from '../lead-capture/steps.ts';

inAdminBuild();

/** Takes a step that gets no reply, and reads the alert that says so. */
const unanswered = (app: App, backend: Backend, operation: string, tap: () => Promise<void>) =>
  withoutReply(app, backend, operation, async () => {
    await tap();
    await app.answer('It may have been saved', 'OK');
  });

test('a 30% payment can be corrected after a try that got no answer', async ({ app, backend }) => {
  const { lead, tap } = await ADMIN_WORK_WRITES['a 30% payment']!.make(app, backend);
  await unanswered(app, backend, 'CREATE_PAYMENT_DETAILS', tap);
  await app.field('Amount Debit from Dealer').fill('6000');
  await tap();
  await app.idle();
  const rows = paymentRows(backend.store).filter(
    (row) => String(row.SITE_ID) === lead.SITE_ID && row.PAYMENT_VALUE === '30%',
  );
  expect(rows.map(({ AMOUNT }) => Number(AMOUNT))).toEqual([6000]);
});

test('an expected closure date can be corrected after a try that got no answer', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'INSTALLATION' });
  await app.signInAsAdmin();
  await app.open('ExpectedClosureDatePage', { param1: site, param2: 'InstallationdetailPage' });
  await unanswered(app, backend, 'UPDATE_SITE', () => submitDate(app, day(3)));
  await submitDate(app, day(4));
  await app.idle();
  expect(backend.lead(site.SITE_ID)).toMatchObject({ EXPECTED_CLOSURE_DATE: day(4) });
});

test('an advance that is corrected after its booking got no answer says which one is stored', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DESIGN' });
  await app.signInAsAdmin();
  await app.open('BookKitchenAdvancePage', { param1: site });
  const book = async (advance: string) => {
    await app.screen.getByRole('textbox').fill(advance);
    await app.button('Book').click();
  };
  await unanswered(app, backend, 'UPDATE_SITE', () => book('250000'));
  await book('25000');
  await app.answer('This had been saved before you changed it.', 'OK');
  expect(backend.lead(site.SITE_ID)).toMatchObject({ ADVANCE_AMOUNT_RECEIVED: 250000 });
});

test('a query that is corrected after its hand-over got no answer says that the first one has gone out', async ({
  app,
  backend,
}) => {
  const { lead, tap } = await ADMIN_WRITES['a query about a site']!.make(app, backend);
  // The thread is read after each part of the step. Without a network, an alert says that this failed.
  await app.acceptWhenever('Comments fetching failed');
  await unanswered(app, backend, 'workFlowController', tap);
  await app.field('Query').fill('Which hob, and which sink?');
  await tap();
  await app.answer('This had been saved before you changed it.', 'OK');
  expect(commentsOf(backend, lead)).toBe(1);
});

test('a closure form that is not to be sent again counts as stored, and its step follows', async ({
  app,
  backend,
}) => {
  const { lead, tap } = await ADMIN_WORK_WRITES['a job completion form']!.make(app, backend);
  await unanswered(app, backend, 'CREATE_JC_FORM', tap);
  await tap();
  await app.answer('Do you want to send it again?', 'NO');
  await app.idle();
  expect(backend.sent('CREATE_JC_FORM')).toHaveLength(1);
  expect(backend.lead(lead.SITE_ID)?.LAST_UPDATE_ACTIVITY).toBe(FORM_STEPS.jobCompletion);
});

test('whoever corrects a closure form, and does not send it again, reads that the first one is stored', async ({
  app,
  backend,
}) => {
  const { tap } = await ADMIN_WORK_WRITES['a job completion form']!.make(app, backend);
  await unanswered(app, backend, 'CREATE_JC_FORM', tap);
  await app.screen.getByRole('switch').nth(1).check();
  await tap();
  await app.answer('Do you want to send it again?', 'NO');
  await app.answer('This had been saved before you changed it.', 'OK');
});

test('a job card can be corrected after its step got no answer', async ({ app, backend }) => {
  const { tap } = await ADMIN_WORK_WRITES['a job card']!.make(app, backend);
  await unanswered(app, backend, 'UPDATE_SITE', tap);
  await app.field('Installer Code').fill('INS-8');
  await tap();
  await app.answer('Do you want to send it again?', 'YES');
  const { body } = await backend.lastSent('CREATE_IJC_FORM', 2);
  expect(body).toMatchObject({ INSTALLER_CODE: 'INS-8' });
});

/**
 * Records that something else has to follow, each with a field that is locked until the next try, and the
 * operation that has to follow.
 */
const FOLLOWED: Record<string, [field: string, follows: string]> = {
  'a delivery': ['Remarks', 'ADD_COMMENT2'],
  'a misc order': ['Remarks', 'ADD_COMMENT2'],
  'a visit of a carpenter': ['To:', 'createNotification'],
};

for (const [name, [field, follows]] of Object.entries(FOLLOWED))
  test(`what belongs to ${name} follows after a try that got no answer`, async ({ app, backend }) => {
    const { make, operation, count } = ADMIN_WORK_WRITES[name]!;
    const { lead, tap } = await make(app, backend);
    await unanswered(app, backend, operation, tap);
    await expect(app.field(field)).toBeDisabled();
    await tap();
    await backend.lastSent(follows);
    expect(count(backend, lead)).toBe(1);
  });

test("a carpenter's proofs follow after a try that got no answer", async ({ app, backend }) => {
  await app.signInAsAdmin({}, 'SUPERVISOR');
  await startCarpenter(app, 'Babu Rao');
  await upload(app, [pictureFile('licence.png')], { label: 'Add ID Proof' });
  await app.idle();
  await app.button('Next').click();
  await unanswered(app, backend, 'ADD_CARPENTER', () => app.button('Submit').click());
  await app.tab('Carpenter Detail').click();
  await expect(app.field('Address')).toBeDisabled();
  await app.button('Next').click();
  await app.button('Submit').click();
  await app.answer(SAVED, 'Ok');
  expect(backend.sent('ADD_COMMENT2')).toHaveLength(1);
});

test('a misc order is corrected once more after a try that got no answer', async ({ app, backend }) => {
  const { lead, tap } = await ADMIN_WORK_WRITES['a corrected misc order']!.make(app, backend);
  await unanswered(app, backend, 'EDIT_MISC_ORDER', tap);
  const color = new ProductCard(app, 1).field('Color');
  await color.fill('Teal');
  const release = backend.holdNext('EDIT_MISC_ORDER');
  await tap();
  await backend.lastSent('EDIT_MISC_ORDER', 2);
  await app.pressBack();
  await expect(color).toBeDisabled();
  release();
  await app.answer('updated successfully', 'Ok');
  expect(ordersOfSite(backend.store, lead.SITE_ID)[0]?.PRODUCT[0]?.COLOR).toBe('Teal');
});

/** Steps that somebody else waits for: how a user takes them, and which notification tells the others. */
const AWAITED: Record<
  string,
  {
    has: Parameters<Backend['addSite']>[0];
    as: string;
    screen: string;
    operation: string;
    tap: (app: App) => Promise<void>;
    tells: string;
  }
> = {
  'an order for the approvers': {
    has: { CURRENT_STAGE: 'BOOK_KITCHEN' },
    as: 'DESIGNER',
    screen: 'SendForDnoApprovalPage',
    operation: 'TestUpdate',
    tap: async (app) => {
      await app.pickDate('Kitchen ready date', day(30));
      await app.button('Submit').click();
      await app.answer('Do you want to send the site for D&O Approval?', 'Yes');
    },
    tells: 'Site sent for D&O Approval',
  },
  'an approved order': {
    has: { CURRENT_STAGE: 'D&O_APPROVAL', OWNER_GROUP: 'D&O' },
    as: 'DNO',
    screen: 'DnoSiteDetailPage',
    operation: 'UPDATE_SITE',
    tap: async (app) => {
      await app.button('Log Order').click();
      await app.answer('Send site for Order logging?', 'Yes');
    },
    tells: 'D&O Approved the Site ',
  },
};

for (const [name, { has, as, screen, operation, tap, tells }] of Object.entries(AWAITED))
  test(`the others hear of ${name} once the app knows that it is stored, though the user has gone on`, async ({
    app,
    backend,
  }) => {
    await app.signInAsAdmin({ DESIGNATION: as });
    await app.open(screen, { param1: backend.addSite(has) });
    await app.idle();
    await app.page.clock.install();
    await unanswered(app, backend, operation, () => tap(app));
    await app.open('LeadcapturePage');
    await app.idle();
    expect(backend.sent('createNotification')).toEqual([]);

    await app.page.clock.runFor(20_000);
    const { body } = await backend.lastSent('createNotification');
    expect(body).toMatchObject({ LAST_ACTION_PERFORMED: tells });
  });

test('the approvers hear once of an order that is sent again after it turned out to be stored', async ({
  app,
  backend,
}) => {
  const { has, as, screen, operation, tap } = AWAITED['an order for the approvers']!;
  await app.signInAsAdmin({ DESIGNATION: as });
  await app.open(screen, { param1: backend.addSite(has) });
  await app.page.clock.install();
  await unanswered(app, backend, operation, () => tap(app));
  await app.page.clock.runFor(20_000);
  await backend.lastSent('createNotification');
  await tap(app);
  await app.answer('Your Order sent for D&O Approval', 'Ok');
  await app.idle();
  expect(backend.sent('createNotification')).toHaveLength(1);
});
