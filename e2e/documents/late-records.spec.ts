import { seedBooking } from '../../backend/areas/book-kitchen/bookings.ts';
import { seedMiscOrder } from '../../backend/areas/misc-orders/seed.ts';
import { seedOrder } from '../../backend/areas/order-approval/order-desk-seed.ts';
import { openSite } from '../desks/desk.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { chooseFiles, documentFile, pictureFile, PictureList } from '../support/files.ts';
import { withoutReply } from '../support/lost-reply.ts';
import { expect, test } from '../support/test.ts';

const UNSENT = /(was|were) not sent\./;

/**
 * Chooses files whose records are stored while the replies are lost, as well as those of the operations
 * `beside` them. After 20 seconds, the app finds the records.
 */
async function recordedLate(
  app: App,
  backend: Backend,
  choose: () => Promise<void>,
  beside: string[] = [],
): Promise<void> {
  await app.idle();
  await app.page.clock.install();
  await withoutReply(app, backend, [...beside, 'ADD_COMMENT2'], choose);
  await expect(app.screen).toContainText(UNSENT);
  await app.page.clock.fastForward(20_000);
  await app.expectToast('has been saved after all');
  await expect(app.screen).not.toContainText(UNSENT);
  await app.idle();
}

test('evidence that is found to be stored lets its order be submitted again', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'INSTALLATION' });
  seedMiscOrder(backend.store, lead, 'ILF_REFFERED_BACK');
  await app.signIn('SUPERVISOR');
  await app.openLead('MiscOrderListPage', lead);
  await app.screen.getByRole('article').click();
  await expect(app.button('Submit Order')).toBeDisabled();
  await recordedLate(app, backend, () =>
    chooseFiles(app.button('Choose files'), pictureFile('close up.png')),
  );
  await expect(app.button('Submit Order')).toBeEnabled();
});

for (const [ending, sent] of [
  ['been refused', 2],
  ['got no answer either', 1],
] as const)
  test(`the SMS about an SO document that is found to be stored is sent ${sent} time(s) if it had ${ending}`, async ({
    app,
    backend,
  }) => {
    const { lead } = seedOrder(backend.store, { OWNER: 'P1012', VERTICAL: 'DEALER' });
    await openSite(app, 'ORDER_LOGGING_EXECUTIVE', lead);
    if (sent === 2) backend.refuseNext('sms_sodocument', 'Busy');
    const upload = () => chooseFiles(app.button('Upload SO Document'), documentFile('so.pdf'));
    await recordedLate(app, backend, upload, sent === 1 ? ['sms_sodocument'] : []);
    expect(backend.sent('sms_sodocument')).toHaveLength(sent);
  });

test('drawings that are found to be stored trigger one push', async ({ app, backend }) => {
  const lead = seedBooking(backend.store, { steps: ['SITE_CHECK_CONFIRM_BY_SUPERVISOR'] });
  await app.signIn('SUPERVISOR');
  await app.openLead('KitchenBookingDetailPage', lead);
  const drawings = new PictureList(app, 'Upload Site Visit Images');
  const choose = () => drawings.choose(pictureFile('north.png'), pictureFile('south.png'));
  await recordedLate(app, backend, choose, ['ADD_COMMENT2']);
  expect(backend.sent('push_notification')).toHaveLength(1);
});
