import { randomInt } from 'node:crypto';
import type { QuotationPdfRequest, QuotationReply } from '../../../src/services/records/design/quotation.ts';
import { type Area, no, ok } from '../../area.ts';
import { samplePdf } from '../../sample-pdf.ts';
import { BOM } from '../../seed/design-contents.ts';
import { table } from '../../store/store.ts';
import { storeFile } from '../documents/files.ts';
import { withProject } from './design-projects.ts';

/** The one-time password that each lead's customer was last sent, by site id. */
export const quotationOtps = table(() => new Map<string | undefined, string>());

const GST = 18;

function category(type: string, discount: number, products: [name: string, qty: number, rate: number][]) {
  const items = products.map(([name, qty, rate]) => {
    const baseValue = qty * rate;
    const netValue = Math.round(baseValue * (1 - discount / 100));
    const gstValue = Math.round((netValue * GST) / 100);
    return { name, qty, baseValue, discount, netValue, gst: GST, gstValue, total: netValue + gstValue };
  });
  return { type, items, consolidatedTotal: totalsOf(items) };
}

function totalsOf(lines: Record<'baseValue' | 'netValue' | 'gstValue' | 'total', number>[]) {
  const sum = (figure: keyof (typeof lines)[number]) =>
    lines.reduce((total, line) => total + line[figure], 0);
  return {
    baseValueTotal: sum('baseValue'),
    netValueTotal: sum('netValue'),
    gstValueTotal: sum('gstValue'),
    total: sum('total'),
  };
}

function quoteFor({ discounts, multiplier = 1 }: Partial<QuotationPdfRequest>): QuotationReply['quote'] {
  const lineItems = [
    category(
      'Cabinets',
      Number(discounts?.materialDiscount ?? 0),
      BOM.map((item) => [item.shortDescription ?? '', Number(item.quantity), Number(item.rate) * multiplier]),
    ),
    category('Appliances', Number(discounts?.applianceDiscount ?? 0), [['Built-in oven', 1, 38500]]),
    category('Installation', Number(discounts?.installationDiscount ?? 0), [['Fitting on site', 1, 15000]]),
  ];
  const { gstValueTotal: gstValue, ...totals } = totalsOf(lineItems.flatMap(({ items }) => items));
  const headers = ['Item', 'Qty', 'Base value', 'Discount', 'Net value', 'GST %', 'GST value', 'Total'];
  return { headers, lineItems, gstValue, ...totals };
}

function quotationPdf(request: QuotationPdfRequest): Blob {
  const { clientInfo, dealerInfo, designerName, space, type, theme } = request;
  const { lineItems, total } = quoteFor(request);
  const rupees = (amount: unknown) => `₹${Number(amount).toLocaleString('en-IN')}`;
  return samplePdf([
    `Quotation for ${clientInfo.name}`,
    `${dealerInfo.name}, designed by ${designerName}`,
    `Site ${clientInfo.customerId}: ${space}, ${type}, ${theme}`,
    '',
    ...lineItems.map((line) => `${line.type}: ${rupees(line.consolidatedTotal?.total)}`),
    `Grand total: ${rupees(total)}`,
  ]);
}

const THEME = ['Contemporary', 'Classic', 'Minimal'];
/** What can be chosen for a quotation, by project type. Small orders get no quotation. */
const CHOICES: Record<string, object> = {
  'Modular Kitchen': {
    SPACE: ['Kitchen', 'Utility'],
    TYPE: ['L-shaped', 'U-shaped', 'Parallel', 'Island'],
    THEME,
  },
  Wardrobe: { SPACE: ['Master bedroom', 'Guest bedroom'], TYPE: ['Hinged', 'Sliding', 'Walk-in'], THEME },
  'Full Home': { SPACE: ['Whole home'], TYPE: ['2 BHK', '3 BHK', 'Villa'], THEME },
  Vanity: { SPACE: ['Bathroom'], TYPE: ['Wall-hung', 'Floor-standing'], THEME },
};

const DISCOUNT_CAPS = { MATERIAL: '15', APPLIANCES: '10', ADDITIONAL_PRODUCTS_NIP: '10', INSTALLATION: '20' };

export const quotations: Area = {
  operations: {
    'POST /api/platform/api/projects/:id/quotation/zivav': withProject((_, { body }) => ({
      status: true,
      quote: quoteFor(body as QuotationPdfRequest),
    })),

    'POST /api/platform/api/projects/:id/quotation/zivav/pdf': withProject(({ id }, { store, body }) => ({
      status: true,
      url: storeFile(store, `roderero/quotations/${id}.pdf`, quotationPdf(body as QuotationPdfRequest)),
    })),
  },

  masterLists: {
    QUOTATION_DROPDOWN: ({ query }) => ok(CHOICES[query.subCategoryType ?? ''] ?? {}),
    QUOTATION_DISCOUNT_MAX_CAP: () =>
      ok(Object.entries(DISCOUNT_CAPS).map(([CATEGORY, MAX_DISCOUNT]) => ({ CATEGORY, MAX_DISCOUNT }))),
    QUOTATION_TNC: [
      'Prices hold for 30 days.',
      '70% is due at booking, and the rest before dispatch.',
      'Civil, plumbing and electrical work is not included.',
    ],
  },

  leadServices: {
    SEND_QUOTATION_SMS: () => ok('', { RESPONSE_MESSAGE: 'Quotation sent to the customer' }),

    SEND_OTP_CUSTOMER: ({ store, body }) => {
      const { SITE_ID, CUSTOMER_MOBILE } = body as Record<string, string>;
      const otp = String(randomInt(100_000, 1_000_000));
      quotationOtps(store).set(SITE_ID, otp);
      // The console stands in for the customer's phone.
      console.log(`SMS to ${CUSTOMER_MOBILE}: ${otp} approves your quotation.`);
      return ok('', { RESPONSE_MESSAGE: 'OTP sent to the customer' });
    },

    VERIFY_CUSTOMER_OTP: ({ store, body }) => {
      const { SITE_ID, OTP } = body as Record<string, string>;
      return OTP && OTP === quotationOtps(store).get(SITE_ID) ? ok('OTP verified') : no('Incorrect OTP');
    },
  },
};
