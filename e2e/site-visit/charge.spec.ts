import { day } from '../../backend/dates.ts';
import { changeLead } from '../../backend/store/leads.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import { linkOpenedBy } from '../support/files.ts';
import { withoutReply } from '../support/lost-reply.ts';
import { expect, test } from '../support/test.ts';
import { openVisit } from './visit.ts';

const REFERENCE = 'Enter UTR/Cheque No./Cash';

/** The expected record as pairs, so that the order of its members is compared too. */
function recordOf(lead: LeadInfo, [UTR_NUMBER, BANK_NAME, PAYMENT_DATE, MONEY_RECEIVED] = ['', '', '', '']) {
  return Object.entries({
    SITE_ID: lead.SITE_ID,
    UTR_NUMBER,
    BANK_NAME,
    PAYMENT_DATE,
    MONEY_RECEIVED,
    MONEY_COLLECTED: MONEY_RECEIVED ? 'YES' : 'NO',
    AGENT_CODE: 'DL001',
    USER_ID: 'P1001',
    CURRENT_STAGE: 'SITE_VISIT',
  });
}

const openCharges = (app: App, lead: LeadInfo, moneyCollected?: string | null) =>
  app.openLead('SiteVisitChargesPage', lead, { currentStage: 'SITE_VISIT', moneyCollected });

test('a collected charge is recorded once, and has a receipt', async ({ app, backend, request }) => {
  const lead = await openVisit(app, backend);
  await app.button('Yes').click();
  await app.button('Close', app.overlay).click();
  await expect(app.overlay).toHaveCount(0);

  await app.button('Yes').click();
  const submit = app.button('Submit', app.overlay);
  const reference = app.field('UTR/Cheque No./Cash', app.overlay);
  await expect(app.overlay).toContainText('Collect Site Visit Charges');
  await reference.fill('  ');
  await app.field('Amount', app.overlay).fill('12oo');
  await expect(app.overlay).toContainText('Please Enter Valid Amount.');
  await expect(submit).toBeDisabled();
  await app.button('₹ 2,000', app.overlay).click();
  await submit.click();
  await expect(app.overlay).toContainText('Please Enter Value.');

  await reference.fill(' Cash ');
  backend.refuseNext('update_sitepayment', 'The site is locked');
  await submit.click();
  await expect(app.toasts).toHaveText('The site is locked');
  await submit.click();
  await app.expectToast('Site visit charges updated successfully');
  const { body } = await backend.lastSent('update_sitepayment');
  expect(Object.entries(body)).toEqual(recordOf(lead, ['Cash', 'N/A', day(), '2000']));
  await expect(app.screen).toContainText('₹ 2,000 collected');
  await expect(app.button('No')).toBeDisabled();

  await app.button('Payment details').click();
  await app.answer('Site visit charges have already been entered.RS. 2000 collected.', 'OK');

  backend.refuseNext('pdf_receipt', 'No receipt today');
  await app.button('Generate Receipt').click();
  await app.expectToast('No receipt today');
  const receipt = await request.get(await linkOpenedBy(app.button('Generate Receipt')));
  expect(await receipt.text()).toMatch(/^%PDF.*Site visit charge: Rs. 2000/s);
  expect((await backend.lastSent('pdf_receipt')).body).toEqual({
    SITE_ID: lead.SITE_ID,
    USER_ID: 'P1001',
    CURRENT_STAGE: 'SITE_VISIT',
    PAYMENT_TOWARDS_TYPE: 'SITE_VISIT',
  });
});

for (const [answer, wayOut] of [
  ['Yes', 'Close'],
  ['No', 'CANCEL'],
] as const) {
  test(`a double tap on ${answer} asks once`, async ({ app, backend }) => {
    await openVisit(app, backend);
    await app.button(answer).evaluate((button: HTMLElement) => [button.click(), button.click()]);
    await app.button(wayOut, app.overlay).click();
    await expect(app.overlay).toHaveCount(0);
  });
}

test('an earlier payment date can be corrected, but never to tomorrow', async ({ app, backend }) => {
  await openVisit(app, backend);
  await app.button('Yes').click();
  const popover = app.page.locator('page-amount-collected-modal');
  const date = app.field('Payment Date', popover);
  const shown = (days: number) => day(days).split('-').reverse().join('-');

  await app.pickDate('Payment Date', day(-5), popover);
  await app.pickDate('Payment Date', day(-1), popover);
  await date.fill(shown(1));
  await date.blur();
  await expect(date).toHaveValue(shown(1));
  await expect(date).toHaveAttribute('aria-invalid', 'true');
});

test('after the answer NO, a later payment is recorded on the charges screen', async ({ app, backend }) => {
  const lead = await openVisit(app, backend);
  const notice = 'Site Visit Charge will be updated as NO.';
  await app.button('No').click();
  await app.answer(notice, 'CANCEL');

  backend.refuseNext('update_sitepayment', 'The site is locked');
  await app.button('No').click();
  await app.answer(notice, 'OK');
  await expect(app.toasts).toHaveText('The site is locked');
  backend.traffic.interceptNext('update_sitepayment', () => new Response(''));
  await app.button('No').click();
  await app.answer(notice, 'OK');
  await app.expectToast('Something went wrong.');
  await app.button('No').click();
  await app.answer(notice, 'OK');
  await expect(app.button('Yes')).toBeDisabled();
  expect(backend.sent('update_sitepayment').map(({ body }) => Object.entries(body))).toEqual([
    recordOf(lead),
    recordOf(lead),
    recordOf(lead),
  ]);

  await app.button('Record a later payment').click();
  await app.expectScreen('SiteVisitChargesPage');
  await expect(app.field(REFERENCE)).toBeDisabled();
  await expect(app.button('₹ 500')).toBeDisabled();
  await app.field('Yes').check();
  await app.field(REFERENCE).fill('UTR 4471 ');
  await app.pickDate('Payment Date', day(-1));
  await app.field('Amount').fill('750');
  await expect(app.button('Submit')).toBeDisabled();
  await app.field('Bank Name').fill(' Canara Bank');
  await expect(app.button('Submit')).toBeEnabled();
  await app.field('Bank Name').press('Enter');
  await app.idle();
  expect(backend.sent('update_sitepayment')).toHaveLength(3);
  await app.button('Submit').click();

  await app.expectToast('Site visit charges has been updated successfully');
  await expect(app.screen).toContainText('₹ 750 collected');
  const { body } = await backend.lastSent('update_sitepayment');
  expect(Object.entries(body)).toEqual(recordOf(lead, ['UTR 4471', 'Canara Bank', day(-1), '750']));
});

test('a lead that has moved on to design takes no site visit charge', async ({ app, backend }) => {
  await openVisit(app, backend, { CURRENT_STAGE: 'DESIGN', MONEY_COLLECTED_YN: 'NO', MONEY_RECEIVED: '' });
  await expect(app.screen).toContainText('Not collected');
  await expect(app.button('Record a later payment')).toHaveCount(0);
});

test('an amount can be corrected after a try whose reply was lost', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'SITE_VISIT' });
  await app.signIn('DESIGNER');
  await openCharges(app, lead, '');
  await app.fill({ [REFERENCE]: 'UTR 4471', 'Bank Name': 'Canara Bank', Amount: '750' });
  await app.pickDate('Payment Date', day(-1));
  await withoutReply(app, backend, 'update_sitepayment', () => app.button('Submit').click());
  await app.field('Amount').fill('570');
  await app.button('Submit').click();
  await app.expectToast('Site visit charges has been updated successfully');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({ MONEY_RECEIVED: '570' });
});

test('the charges screen clears on a switch, and stays open when refused', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'SITE_VISIT' });
  await app.signIn('DESIGNER');
  await openCharges(app, lead, '');
  await app.field(REFERENCE).fill('Cash');
  await app.field('No').check();
  await expect(app.field(REFERENCE)).toHaveValue('');

  backend.refuseNext('update_sitepayment', 'The site is locked');
  await app.button('Submit').click();
  await expect(app.toasts).toHaveText('The site is locked');
  await app.expectScreen('SiteVisitChargesPage');
  expect(Object.entries((await backend.lastSent('update_sitepayment')).body)).toEqual(recordOf(lead));
});

test('a reply that comes after the charges screen was left closes no other', async ({ app, backend }) => {
  await openVisit(app, backend, { MONEY_COLLECTED_YN: 'NO' });
  await app.button('Record a later payment').click();
  await app.expectScreen('SiteVisitChargesPage');
  const answer = backend.holdNext('update_sitepayment');
  await app.button('Submit').click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.button('Back').click();
  await expect(app.page.locator('page-site-visit-charges')).toHaveCount(0);

  answer();
  await app.expectToast('Site visit charges has been updated successfully');
  await app.tab('View Details').click();
  await app.expectScreen('SiteVisitDetailPage');
});

for (const moneyCollected of [null, undefined]) {
  test(`a lead that was never asked (${moneyCollected}) opens with Yes`, async ({ app, backend }) => {
    await app.signIn('DESIGNER');
    await openCharges(app, backend.addLead(), moneyCollected);
    await expect(app.field('Yes')).toBeChecked();
  });
}

test('a D&O user can only read the charges screen', async ({ app, backend }) => {
  await app.signIn('DNO');
  await openCharges(app, backend.addLead(), '');
  for (const control of [app.field('No'), app.field('Amount'), app.button('₹ 500')]) {
    await expect(control).toBeDisabled();
  }
  await expect(app.button('Submit')).toHaveCount(0);
});

test('an amount that the office has recorded counts as collected', async ({ app, backend }) => {
  const lead = await openVisit(app, backend, { MONEY_RECEIVED: '1000' });
  await expect(app.screen).toContainText('₹ 1,000 collected');
  await expect(app.button('No')).toBeDisabled();
  await app.button('Payment details').click();
  await app.answer('have already been entered.RS. 1000 collected.', 'OK');

  // Now the office records the amount while the designer has the form open.
  Object.assign(backend.lead(lead.SITE_ID)!, { MONEY_RECEIVED: '' });
  await app.openLead('SiteVisitDetailPage', lead);
  await expect(app.button('No')).toBeEnabled();
  Object.assign(backend.lead(lead.SITE_ID)!, { MONEY_RECEIVED: '1000' });
  await app.button('No').click();
  await app.answer('Site Visit Charge will be updated as NO.', 'OK');
  await expect(app.screen).toContainText('₹ 1,000 collected');
  expect(backend.sent('update_sitepayment')).toEqual([]);
});

test('an advance of a colleague is not replaced once the charge got no answer', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'SITE_VISIT' });
  const pay = async (amount: string) => {
    await app.field(REFERENCE).fill('Cash');
    await app.field('Bank Name').fill('None');
    await app.pickDate('Payment Date', day());
    await app.field('Amount').fill(amount);
    await app.button('Submit').click();
  };
  await app.signIn('DESIGNER');
  await openCharges(app, lead);
  await withoutReply(app, backend, 'update_sitepayment', async () => {
    await pay('500');
    await app.expectToast('It may have been saved');
  });
  changeLead(backend.store, backend.user('DESIGNER'), lead.SITE_ID, { CURRENT_STAGE: 'DESIGN' });
  await app.openLead('AdvanceAmountPage', lead, { currentStage: 'DESIGN' });
  const advance = { ADVANCE_AMOUNT_COLLECTED_YN: 'YES', ADVANCE_AMOUNT_RECEIVED: '50000' };
  changeLead(backend.store, backend.user('ADMIN'), lead.SITE_ID, advance);
  await pay('30000');
  await app.expectToast('This has been recorded meanwhile');
  expect(backend.lead(lead.SITE_ID)).toMatchObject(advance);
});
