import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { TestApp } from '../../../testing/test-app';
import { ErpOrders, type OrderTypeFacts } from './erp-orders';

async function start() {
  const app = await TestApp.signedIn('ORDER_LOGGING_EXECUTIVE');
  const order = () => {
    const held = { OWNER: 'P1012', CURRENT_STAGE: 'ORDER_LOGGING', CRM_LEAD_NUMBER: 'CRM1' } as const;
    const { lead, project } = app.addDesign({ isFinalized: true }, held);
    return { lead, design: { projectId: project.id, order: { ...lead }, isZorez: false } };
  };
  return { app, order, ...order(), erp: app.get(ErpOrders) };
}

describe('the order type', () => {
  it('follows the first rule that holds', async () => {
    const { erp } = await start();
    await erp.getS4OrderTypeCode();
    // From the last rule to the first: each fact is added to those before it, and must outweigh them.
    const rules: [OrderTypeFacts, string][] = [
      [{ etoOrderType: '' }, 'ZQ08'],
      [{ etoOrderType: 'ETO_ORDER_FROM_2020' }, 'ZQ09'],
      [{ designerDesignation: 'OLD_ZAZA_DESIGNER' }, 'ZQ07'],
      [{ sourceOfLead: 'Retail Led Project' }, 'ZQ06'],
      [{ isDisplay: true }, 'ZQ05'],
      [{ isComponentsDisplay: true }, 'ZQ04'],
      [{ isCompanyOwnedStore: true }, 'ZQ03'],
      [{ appDistribution: 'KaviNestil' }, 'ZQ02'],
      [{ sourceOfLead: 'ZOREZ' }, 'ZQ01'],
    ];
    const facts = {};
    for (const [fact, code] of rules)
      expect(erp.determineOrderTypeCodeForS4(Object.assign(facts, fact))).toBe(code);
  });

  it('is unknown without a row for its category; the rows are asked for until they have come', async () => {
    const { app, erp } = await start();
    app.failNext('zivav_dropdown');
    await erp.getS4OrderTypeCode();
    expect(erp.determineOrderTypeCodeForS4({ isDisplay: true })).toBeNull();
    expect(app.toasts).toEqual(['Failed to fetch order type codes list required for SQ generation.!!']);

    app.answerNext('zivav_dropdown', { SUCCESS: 1, USER_DATA: [{ CATEGORY: 'DISPLAY', VALUE: 'D' }] });
    await erp.getS4OrderTypeCode();
    await erp.getS4OrderTypeCode();
    expect(erp.determineOrderTypeCodeForS4({ isDisplay: true })).toBe('D');
    expect(erp.determineOrderTypeCodeForS4({ isDisplay: true, sourceOfLead: 'ZOREZ' })).toBeNull();
  });
});

describe('a submission', () => {
  it('reaches the ERP and the planning team', async () => {
    const { app, lead, design, order, erp } = await start();
    const rest = { projectId: design.projectId, siteId: lead.SITE_ID, isZorez: false };
    expect(await erp.updateSAPB1QuotationNo(design, '5001')).toBe(true);
    expect(app.lastSent('api/sap')?.body).toEqual({ ...rest, uCid: 'CRM1', docNum: '5001' });
    expect(lead).toMatchObject({ SAP_B1_QUOTATION_NO: '5001' });

    const other = order();
    expect(await erp.submitQuotationToS4(other.design, 'DL001', null)).toBe('The order type is missing');
    expect(app.lastSent('sap/s4')?.body).toEqual({
      projectId: other.design.projectId,
      siteId: other.lead.SITE_ID,
      isZorez: false,
      crmId: 'CRM1',
      dealerCode: 'DL001',
      orderType: '',
      source: 'RODER_ERO',
    });
    expect(await erp.submitQuotationToS4(other.design, 'DL001', 'ZQ08')).toBe(true);
    expect(other.lead).toMatchObject({ SEND_TO_S4_SUBMISSION_STATUS: true });
    expect(await erp.submitDesignDetailsToPlanningTeam(lead)).toBe(true);
  });

  it('has a text for a refusal without one, and rejects without an answer', async () => {
    const { app, lead, design, erp } = await start();
    const help = 'please try again later or contact Zivav IT team for help.';
    app.answerNext('sap/s4', { status: 0 });
    expect(await erp.submitQuotationToS4(design, 'DL001', 'ZQ08')).toBe(
      `Unexpected error occurred while creating SQ in S4, ${help}`,
    );
    app.answerNext(`upload/${lead.SITE_ID}`, { status: 0 });
    expect(await erp.submitDesignDetailsToPlanningTeam(lead)).toBe(
      `Unexpected error occurred while sending Design details to planning team, ${help}`,
    );

    app.failNext('api/sap');
    await expect(erp.updateSAPB1QuotationNo(design, '5001')).rejects.toMatchObject({ status: 500 });
  });
});

/** The dealer is debited for each quotation, so a second one would cost money. */
describe('a second quotation of one order', () => {
  const ALREADY = 'The ERP has a quotation of this order already. Yours was not sent.';
  const ASKED_AGAIN =
    'SAP S/4 has been asked again since it refused this order, and may not have answered yet. Do you want to send it once more?';
  const AGAIN = 'The last try got no answer, and may have been saved. Do you want to send it again?';
  const sent = (app: TestApp) => [...app.traffic.sent('api/sap'), ...app.traffic.sent('sap/s4')];

  it('is not sent, whichever way the first went, and whether or not the order records it', async () => {
    const { app, design, erp } = await start();
    expect(await erp.updateSAPB1QuotationNo(design, '5001')).toBe(true);
    expect(await erp.updateSAPB1QuotationNo(design, '5001')).toBe(true);
    expect(await erp.submitQuotationToS4(design, 'DL001', 'ZQ08')).toBe(ALREADY);
    erp.recorded(design.order.SITE_ID);
    await expect(erp.submitQuotationToS4(design, 'DL001', 'ZQ08')).rejects.toMatchObject({
      error: { USER_DATA: ALREADY },
    });
    expect(sent(app)).toHaveLength(1);
  });

  it('is sent on request only, while the ERP has neither answered nor shown the first', async () => {
    const { app, design, erp } = await start();
    const send = () => erp.submitQuotationToS4(design, 'DL001', 'ZQ08');
    app.answerNext('sap/s4', 'Bad Gateway', 502);
    await expect(send()).rejects.toMatchObject({
      error: { USER_DATA: expect.stringContaining('It may have been saved') as string },
    });

    const declined = expect(send()).rejects.toMatchObject({ name: 'AlreadyTold' });
    (await app.overlays.dialog(AGAIN)).press('NO');
    await declined;
    const other = expect(erp.updateSAPB1QuotationNo(design, '5001')).rejects.toMatchObject({
      name: 'AlreadyTold',
    });
    (await app.overlays.dialog(AGAIN)).press('NO');
    await other;
    expect(sent(app)).toHaveLength(1);

    const again = send();
    (await app.overlays.dialog(AGAIN)).press('YES');
    expect(await again).toBe(true);
    expect(sent(app)).toHaveLength(2);
  });

  it('is none when the reply to the first was lost', async () => {
    const { app, design, erp } = await start();
    app.traffic.interceptNext('sap/s4', async (proceed) => {
      await proceed();
      return new Response('<h1>Bad Gateway</h1>', { status: 502 });
    });
    expect(await erp.submitQuotationToS4(design, 'DL001', 'ZQ08')).toBe(true);
    expect(sent(app)).toHaveLength(1);
  });

  it('may follow a refusal of S4, and asks first while that has not changed since the last', async () => {
    const { app, lead, design, erp } = await start();
    Object.assign(lead, { SEND_TO_S4_CLICKED: true, S4_SQ_RESPONSE_MESSAGE: 'The dealer is blocked' });
    const refused = { ...lead };
    expect(erp.isQuoted(refused)).toBe(false);
    expect(await erp.submitQuotationToS4(design, 'DL001', 'ZQ08')).toBe(true);
    erp.recorded(lead.SITE_ID);

    // S4 refuses it for the same reason once more, a little later.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 });
    onTestFinished(() => void vi.useRealTimers());
    Object.assign(lead, { ...refused, SEND_TO_S4_SUBMISSION_STATUS: false });
    expect(erp.isQuoted(lead)).toBe(false);
    const declined = expect(erp.submitQuotationToS4(design, 'DL001', 'ZQ08')).rejects.toMatchObject({
      name: 'AlreadyTold',
    });
    (await app.overlays.dialog(ASKED_AGAIN)).press('NO');
    await declined;
    expect(sent(app)).toHaveLength(1);
    const again = erp.submitQuotationToS4(design, 'DL001', 'ZQ08');
    (await app.overlays.dialog(ASKED_AGAIN)).press('YES');
    expect(await again).toBe(true);
    expect(sent(app)).toHaveLength(2);
  });
});
