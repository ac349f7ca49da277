import {
  EMPTY_PAYMENT_DETAILS,
  type PaymentDetailsRecord,
  type PaymentShare,
} from '../../records/book-kitchen/payment-details';
import { asItCame } from '../../requests/reader';
import { fullName, type StoredUser } from '../../session/admin-user';
import { dealerOf } from '../sites/dealers';
import type { SiteRecord } from '../sites/site-record';

/**
 * One payment of a site, and also the filter that finds it. Each 70% leg has a record of its own. The 30% record
 * also holds the dispatch instruction and the planned dispatch date: a write with its `ID` changes only the members
 * that are not "" or 0. Dates travel as `slashedDate` writes them.
 */
export type AdminPayment = Omit<PaymentDetailsRecord, 'SITE_ID' | 'DEALER_NAME' | 'PAN_NUMBER'> & {
  /** Sent as a number. */
  SITE_ID: number | string;
  DEALER_NAME?: string;
};

/** Without a `TYPE_OF_PAYMENT` it matches every type of the instalment. */
export interface PaymentFilter extends Partial<Pick<AdminPayment, 'TYPE_OF_PAYMENT' | 'REMARKS'>> {
  PAYMENT_VALUE: PaymentShare;
}

/** What a step puts into a record. */
type PaymentMembers = Partial<AdminPayment> & { PAYMENT_VALUE: PaymentShare };

type Sender = Pick<StoredUser, 'PCode' | 'FIRST_NAME' | 'LAST_NAME' | 'DEALER_DATA'>;

/** A record that is empty but for the site and these members, as a filter is. */
export const emptyPayment = (site: SiteRecord, members: PaymentMembers): AdminPayment => ({
  ...EMPTY_PAYMENT_DETAILS,
  SITE_ID: Number(site.SITE_ID),
  ...members,
});

/** The record to store: a new one, unless the members name an `ID`. An unknown dealer's name is left out. */
export function paymentRecord(site: SiteRecord, user: Sender, members: PaymentMembers): AdminPayment {
  const { CRM_LEAD_NUMBER, CUSTOMER_NAME, SO_NUMBER } = asItCame(site);
  return emptyPayment(site, {
    CRM_ID: CRM_LEAD_NUMBER ?? '',
    CLIENT_NAME: CUSTOMER_NAME ?? '',
    DEALER_NAME: dealerOf(site, user)?.DEALER_NAME,
    DESIGNER_NAME: fullName(user),
    SO_NUMBER: SO_NUMBER ?? '',
    DISPATCH_MEMO_TIME: '00:00:00',
    CREATED_BY: user.PCode,
    ...members,
  });
}
