import { amount, list, optional, places, record, text, type ValueOf } from '../../requests/reader';
import type { Amount } from '../leads/lead';

/** What may be chosen for a quotation of one project type. */
export interface QuotationDropdownLists {
  spaceArray: string[];
  typeArray: string[];
  themeArray: string[];
}

/** The highest discounts allowed, in percent. */
export interface DiscountCaps {
  material_discount_maxCap: number;
  appliances_discount_maxCap: number;
  additionalProducts_discount_maxCap: number;
  installation_discount_maxCap: number;
}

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

export interface QuotationPdfRequest {
  clientInfo: {
    address?: string;
    crmNumber?: string;
    mobileNumber: string;
    name?: string;
    customerId: string;
  };
  dealerInfo: { address?: string; contact?: string; gstNumber?: string; name?: string };
  designerName: string;
  discounts: { applianceDiscount: Amount; installationDiscount: Amount; materialDiscount: Amount };
  initialAmount: Amount;
  multiplier: number;
  projectType?: string;
  renders: { name?: string; url: string }[];
  showGST: boolean;
  space: string;
  theme: string;
  type: string;
  /** "DD-MM-YYYY", or empty. */
  orderBookingTime: string;
}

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
