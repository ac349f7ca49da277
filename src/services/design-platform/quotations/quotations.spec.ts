import { describe, expect, it, vi } from 'vitest';
import { quotationOtps } from '../../../../backend/areas/design/quotations.ts';
import { TestApp } from '../../../testing/test-app';
import type { ProjectMediaItem } from '../../records/design/design-project';
import type { QuotationInputResult } from '../../records/design/quotation';
import type { LeadInfo } from '../../records/leads/lead';
import { QuotationSettings } from './quotation-settings';
import { Quotations } from './quotations';

const SHARE = 'Do you want to share this quotation to customer?';
const OTP_DIALOG = 'Verify Quotation by OTP';
const DOWNLOADED = 'Quotation downloaded successfully!!';
const MINUTE = 60_000;

const CHOICES: QuotationInputResult = {
  from: 'submit',
  space: 'Kitchen',
  type: 'Island',
  theme: 'Classic',
  materialDiscount: 10,
  appliancesDiscount: 5,
  installationDiscount: 0,
  bookingAmount: 25000,
  showGST: true,
};

async function start(designation = 'DESIGNER', fields: Partial<LeadInfo> = {}) {
  const app = await TestApp.signedIn(designation);
  const { lead, project } = app.addDesign({ isFinalized: true }, fields);
  const opened = vi.spyOn(window, 'open').mockReturnValue(window);
  vi.spyOn(console, 'log').mockReturnValue();
  const basis = { lead, designedBy: 'Ananya', choices: CHOICES };
  const generate = (renders: ProjectMediaItem[] = [], isFullHome = false) =>
    app.get(Quotations).generateQuotationPDF({ ...basis, renders }, project, isFullHome);
  return { app, lead, project, opened, generate };
}

describe('the quotation PDF', () => {
  it('is made from the lead and the choices, and opened; only a designer is asked to share it', async () => {
    const { app, lead, opened, generate } = await start('DNO', {
      MULTIPLIER: '1.2' as unknown as number,
      BOOK_KITCHEN_DATE: '2024-03-05',
    });
    await generate(
      [{ name: 'HQ rendering', typeMediaID: 2, url: 'https://a/1.png', selectedTag: 'View 2' }],
      true,
    );

    const sent = app.lastSent('quotation/zivav/pdf');
    expect(sent?.query).toEqual({ isZorezLead: 'true' });
    expect(sent?.body).toEqual({
      clientInfo: {
        address: lead.ADDRESS,
        crmNumber: lead.CRM_LEAD_NUMBER,
        mobileNumber: lead.CUST_ID,
        name: lead.CUSTOMER_NAME,
        customerId: lead.SITE_ID,
      },
      dealerInfo: {
        address: lead.DEALER_ADDRESS,
        contact: lead.DEALER_MOBILE,
        gstNumber: lead.DEALER_GST_NO,
        name: lead.DEALER_NAME,
      },
      designerName: 'Ananya',
      discounts: { applianceDiscount: 5, installationDiscount: 0, materialDiscount: 10 },
      initialAmount: 25000,
      multiplier: 1.2,
      projectType: lead.PROJECT_TYPE,
      renders: [{ name: 'View 2', url: 'https://a/1.png' }],
      showGST: true,
      space: 'Kitchen',
      theme: 'Classic',
      type: 'Island',
      orderBookingTime: '05-03-2024',
    });
    const document = await (await fetch(String(opened.mock.lastCall?.[0]))).text();
    expect(document).toContain(`Quotation for ${lead.CUSTOMER_NAME}`);
    expect(app.loaders).toEqual(['Please wait generating Quotation']);
    expect(app.toasts).toEqual([DOWNLOADED]);
  });

  it('is not opened when the platform fails or makes none', async () => {
    const { app, opened, generate } = await start();
    app.failNext('zivav/pdf');
    await generate();
    app.answerNext('zivav/pdf', { status: true });
    await generate();
    expect(app.lastSent('zivav/pdf')?.body).toMatchObject({
      multiplier: 1,
      renders: [],
      orderBookingTime: '',
    });
    expect(app.toasts).toEqual([
      'Unexpected error occured. Out of order',
      'No quotation document was made. Please try again later.',
    ]);
    expect(opened).not.toHaveBeenCalled();
  });

  it('has figures that can be asked for alone', async () => {
    const { app, project } = await start();
    const reply = await app.get(Quotations).getZivavQuotation(project.id, {});
    expect(reply?.quote.lineItems).toHaveLength(3);
    app.answerNext('quotation/zivav', { ...reply, status: false });
    expect(await app.get(Quotations).getZivavQuotation(project.id, {})).toBeNull();
  });
});

describe('sharing a quotation', () => {
  it("sends its link by SMS, without the gateway's key", async () => {
    const { app, lead, project, generate } = await start();
    const ended = generate();
    (await app.overlays.dialog(SHARE)).press('Send to Customer');
    await ended;
    expect(app.lastSent('update_zivav_lead')?.body).toEqual({
      SERVICE_TYPE: 'SEND_QUOTATION_SMS',
      SITE_ID: lead.SITE_ID,
      PROJECT_ID: project.id,
      QUOTATION_URL: `${location.origin}/store/roderero/quotations/${project.id}.pdf`,
      CUSTOMER_MOBILE: lead.CUST_ID,
      CUSTOMER_NAME: lead.CUSTOMER_NAME,
    });
    expect(app.toasts).toEqual([DOWNLOADED, 'Quotation sent to the customer']);
  });

  it.each([200, 400])('asks for no OTP when sending it is refused with %i', async (status) => {
    const { app, generate } = await start();
    vi.spyOn(console, 'warn').mockReturnValue();
    app.answerNext('update_zivav_lead', { SUCCESS: '0', USER_DATA: 'No such number' }, status);
    const ended = generate();
    const question = await app.overlays.dialog(SHARE);
    question.press('Verify via Customer OTP');
    await expect.poll(() => app.toasts, { timeout: 10_000 }).toEqual([DOWNLOADED, 'No such number']);
    // The question is still open, so that the user can choose another way.
    question.press('Cancel');
    await ended;
  });

  it('keeps asking until the OTP is right', async () => {
    const { app, lead, generate } = await start();
    const ended = generate();
    (await app.overlays.dialog(SHARE)).press('Verify via Customer OTP');
    const dialog = await app.overlays.dialog(OTP_DIALOG);
    expect(app.lastSent('update_zivav_lead')?.body).toMatchObject({
      CREATED_BY: 'P1001',
      IS_FINALIZED: true,
    });

    app.answerNext('update_zivav_lead', {}, 502);
    dialog.press('Verify OTP', { 'Enter OTP': '1' });
    await expect
      .poll(() => app.toasts.at(-1), { timeout: 10_000 })
      .toBe('Something went wrong. Please try again.');
    dialog.press('Verify OTP', { 'Enter OTP': '1' });
    await expect.poll(() => app.toasts, { timeout: 10_000 }).toContain('Incorrect OTP. Please retry again!');
    expect(app.overlays.opened).toContain(dialog);
    dialog.press('Verify OTP', { 'Enter OTP': ` ${quotationOtps(app.store).get(lead.SITE_ID)} ` });
    await ended;
    expect(app.toasts.at(-1)).toBe('OTP verified successfully');
  });

  it('offers a new OTP five minutes after its own dialog opened', async () => {
    const { app, generate } = await start();
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    const askForOtp = async () => {
      void generate();
      (await app.overlays.dialog(SHARE)).press('Verify via Customer OTP');
      return app.overlays.dialog(OTP_DIALOG);
    };
    const mayResendAfter = async (minutes: number) => {
      await vi.advanceTimersByTimeAsync(minutes * MINUTE);
      return !(await app.overlays.dialog(OTP_DIALOG)).button('Resend OTP').disabled;
    };

    const first = await askForOtp();
    expect(await mayResendAfter(4)).toBe(false);
    first.press('Cancel');
    const second = await askForOtp();
    expect(await mayResendAfter(4)).toBe(false);
    expect(await mayResendAfter(1)).toBe(true);

    second.press('Resend OTP');
    expect(await mayResendAfter(0)).toBe(false);
    expect(app.toasts.filter((toast) => toast === 'OTP sent to the customer')).toHaveLength(3);
  });
});

describe('the master data of quotations', () => {
  it('keeps a cap that has no row, and allows no discount without any', async () => {
    const app = await TestApp.signedIn();
    const settings = app.get(QuotationSettings);
    const load = async (reply?: object, status?: number) => {
      if (reply) app.answerNext('zivav_dropdown', reply, status);
      await settings.getQuotationDiscountList();
      return Object.values<number>(settings.discountCaps());
    };
    const rows = [
      { CATEGORY: 'MATERIAL', MAX_DISCOUNT: '7.5' },
      { CATEGORY: 'APPLIANCES', MAX_DISCOUNT: 'NA' },
    ];

    expect(await load()).toEqual([15, 10, 10, 20]);
    expect(await load({ SUCCESS: 1, USER_DATA: rows })).toEqual([7.5, 0, 10, 20]);
    expect(await load({ SUCCESS: 0, USER_DATA: 'No data' })).toEqual([0, 0, 0, 0]);
    await load();
    expect(await load({}, 500)).toEqual([0, 0, 0, 0]);
    expect(app.toasts).toEqual(['Failed to fetch list of discounts required for quotation generation.!!']);
  });

  it('keeps the caps that have come when an earlier read of them fails late', async () => {
    const app = await TestApp.signedIn();
    const settings = app.get(QuotationSettings);
    const held = app.holdNext('zivav_dropdown');
    const earlier = settings.getQuotationDiscountList();
    const answer = await held;
    await settings.getMissingDiscounts();
    answer(null, 504);
    await earlier;
    expect(Object.values(settings.discountCaps())).toEqual([15, 10, 10, 20]);
    expect(app.toasts).toEqual([]);
  });

  it('sorts the terms by number, and forgets them on a failure', async () => {
    const app = await TestApp.signedIn();
    const settings = app.get(QuotationSettings);
    app.answerNext('zivav_dropdown', {
      SUCCESS: 1,
      USER_DATA: [
        { ID: '10', VALUE: 'Tenth' },
        { ID: '9', VALUE: 'Ninth' },
      ],
    });
    await settings.getQuotationTerms();
    expect(settings.quoatationTNCList()).toEqual([
      { ID: 9, VALUE: 'Ninth' },
      { ID: 10, VALUE: 'Tenth' },
    ]);

    app.failNext('zivav_dropdown');
    await settings.getQuotationTerms();
    expect(settings.quoatationTNCList()).toEqual([]);
    expect(app.toasts).toEqual([
      'Failed to fetch Terms & Consitions list required for quotation generation.!!',
    ]);
  });

  it('offers choices by project type', async () => {
    const app = await TestApp.signedIn();
    const choices = (type: string) => app.get(QuotationSettings).getQuotationDropdownList(type);
    expect((await choices('Full Home'))?.spaceArray).toEqual(['Whole home']);
    expect(await choices('Small Order')).toEqual({ spaceArray: [], typeArray: [], themeArray: [] });
    app.answerNext('zivav_dropdown', { SUCCESS: 0, USER_DATA: 'No data' });
    expect(await choices('Vanity')).toBeNull();
  });
});
