import { amount, list, optional, places, record, text, type ValueOf } from '../../requests/reader';
import { convertDateStamp } from '../../values/dates';
import { isAbsent } from '../../values/held';
import type { Amount, LeadInfo } from '../leads/lead';
import type { ProjectMediaItem } from './design-project';

/** The options for a quotation of one project type. */
export interface QuotationDropdownLists {
  spaceArray: string[];
  typeArray: string[];
  themeArray: string[];
}

export const NO_DISCOUNTS = {
  material_discount_maxCap: 0,
  appliances_discount_maxCap: 0,
  additionalProducts_discount_maxCap: 0,
  installation_discount_maxCap: 0,
};

/** The highest discounts allowed, in percent. */
export type DiscountCaps = typeof NO_DISCOUNTS;

/** What the user has chosen for one quotation. */
export interface QuotationInputResult {
  from: 'submit';
  space: string;
  type: string;
  theme: string;
  materialDiscount: Amount;
  appliancesDiscount: Amount;
  installationDiscount: Amount;
  bookingAmount: Amount;
  showGST: boolean;
}

/** What a quotation is made from, beside its design. */
export interface QuotationBasis {
  lead: LeadInfo;
  designedBy: string;
  choices: QuotationInputResult;
  renders: readonly ProjectMediaItem[];
}

export function quotationPdfRequest({ lead, designedBy, choices, renders }: QuotationBasis) {
  return {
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
    designerName: designedBy,
    discounts: {
      applianceDiscount: choices.appliancesDiscount,
      installationDiscount: choices.installationDiscount,
      materialDiscount: choices.materialDiscount,
    },
    initialAmount: choices.bookingAmount,
    multiplier: isAbsent(lead.MULTIPLIER) ? 1 : Number(lead.MULTIPLIER),
    projectType: lead.PROJECT_TYPE,
    renders: renders.map(({ selectedTag, url }) => ({ name: selectedTag, url })),
    showGST: choices.showGST,
    space: choices.space,
    theme: choices.theme,
    type: choices.type,
    orderBookingTime: convertDateStamp(lead.BOOK_KITCHEN_DATE),
  };
}

export type QuotationPdfRequest = ReturnType<typeof quotationPdfRequest>;

const line = record({
  name: optional(text),
  description: optional(text),
  qty: optional(amount),
  baseValue: optional(amount),
  /** Percent. */
  discount: optional(amount),
  netValue: optional(amount),
  /** Percent. */
  gst: optional(amount),
  gstValue: optional(amount),
  total: optional(amount),
});

const category = record({
  type: text,
  items: list(line),
  consolidatedTotal: optional(
    record({
      baseValueTotal: optional(amount),
      netValueTotal: optional(amount),
      gstValueTotal: optional(amount),
      total: optional(amount),
    }),
  ),
});

export type QuotationLine = ValueOf<typeof line>;
export type QuotationCategory = ValueOf<typeof category>;

/** A quotation's figures. The platform computes every one of them. */
export const quotationReply = record({
  quote: record({
    headers: places(text, ''),
    lineItems: list(category),
    baseValueTotal: optional(amount),
    netValueTotal: optional(amount),
    gstValue: optional(amount),
    total: optional(amount),
  }),
});

export type QuotationReply = ValueOf<typeof quotationReply>;
