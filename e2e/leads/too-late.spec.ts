import { READY_TO_SEND, seedBooking } from '../../backend/areas/book-kitchen/bookings.ts';
import { seedApproval } from '../../backend/areas/order-approval/approvals.ts';
import { openSite, siteAtDc } from '../desks/desk.ts';
import { openVisit } from '../site-visit/visit.ts';
import { QueryThread } from '../support/query-thread.ts';
import { expect, test } from '../support/test.ts';

test.describe('what was typed when a colleague took the lead can still be read, under its label:', () => {
  for (const [name, taken] of [
    ['to another stage', { CURRENT_STAGE: 'DESIGN' }],
    ['to another team', { OWNER_GROUP: 'DC', OWNER: 'DC' }],
  ] as const)
    test(`on a stage's detail, ${name}`, async ({ app, backend }) => {
      const lead = await openVisit(app, backend, { TYPE_OF_SITE: 'Apartment' });
      await app.field('Type Of Site').selectOption('Bungalow');
      await app.tab('View Details').click();
      await app.button('Edit Billing Name').click();
      await app.field('Billing Name').fill('Rao & Sons');
      await app.tab('Add Note').click();
      await app.button('Write a note').click();
      await app.field('Note').fill('The lift is small');
      await app.tab('TO DO').click();

      Object.assign(backend.lead(lead.SITE_ID)!, taken);
      await app.button('Save').click();
      await app.expectToast('Your entry was not saved.');
      const notice = app.screen.locator('app-too-late');
      for (const [label, text] of [
        ['Type Of Site', 'Bungalow'],
        ['Billing Name', 'Rao & Sons'],
        ['Note', 'The lift is small'],
      ])
        await expect(notice.locator('dt', { hasText: label }).locator('+ dd')).toHaveText(text!);
      await expect(notice.locator('dt')).toHaveCount(3);
      await expect(app.field('Type Of Site')).toHaveValue('Apartment');
    });

  test('in the cards of a booking and of an approval', async ({ app, backend }) => {
    const booking = seedBooking(backend.store, READY_TO_SEND);
    await app.signIn('DESIGNER');
    await app.openLead('KitchenBookingDetailPage', booking);
    await app.button('Customer Referrals').click();
    await app.field('Name').first().fill('Asha Rao');
    Object.assign(backend.lead(booking.SITE_ID)!, { CURRENT_STAGE: 'HO_TECH_CHECK' });
    await app.button('Save').click();
    await expect(app.screen.locator('app-too-late dd')).toHaveText('Asha Rao');

    const { lead } = seedApproval(backend.store, { SOURCE_OF_LEAD: 'A-ID / A-ID Lead' });
    await app.signIn('DNO');
    await app.openLead('DnoApprovalDetailPage', lead);
    await app.field('AID ARCHITECT NAME').fill('Meera Kapoor');
    Object.assign(backend.lead(lead.SITE_ID)!, { CURRENT_STAGE: 'HO_TECH_CHECK' });
    await app.button('Update AID Details').click();
    await expect(app.screen.locator('app-too-late dd')).toHaveText('Meera Kapoor');
  });

  test("on a desk's detail", async ({ app, backend }) => {
    const lead = siteAtDc(backend);
    await openSite(app, 'DC_MANAGER', lead);
    await app.button('Query').click();
    const thread = new QueryThread(app);
    await thread.input.fill('Where is the drain?');
    Object.assign(backend.lead(lead.SITE_ID)!, { OWNER_GROUP: 'DESIGNER', OWNER: lead.AGENT_CODE });
    await thread.send();
    await app.answer('transfering control to designer', 'YES');
    await app.expectToast('Your entry was not saved.');
    await expect(app.screen.locator('app-too-late dd:visible')).toHaveText('Where is the drain?');
    await app.button('Back').click();
    await expect(app.screen.locator('app-too-late dd:visible')).toHaveText('Where is the drain?');
  });
});
