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
 * One payment of a site, or the filter that finds it. The 70% payment has two records, one for each leg. The
 * 30% record also holds the dispatch instruction and the planned dispatch date, so a write with its `ID`
 * changes only the members that are not "" or 0. Its dates are spelt by `slashedDate`.
 */
export type AdminPayment = Omit<PaymentDetailsRecord, 'SITE_ID' | 'DEALER_NAME' | 'PAN_NUMBER'> & {
  /** The app always sends a number. */
  SITE_ID: number | string;
  DEALER_NAME?: string;
};

/** Finds payments: of one type, or without a `TYPE_OF_PAYMENT` all of the instalment in `PAYMENT_VALUE`. */
export interface PaymentFilter extends Partial<Pick<AdminPayment, 'TYPE_OF_PAYMENT' | 'REMARKS'>> {
  PAYMENT_VALUE: PaymentShare;
}

/** The members that a step fills in a payment record. */
type PaymentMembers = Partial<AdminPayment> & { PAYMENT_VALUE: PaymentShare };

type Sender = Pick<StoredUser, 'PCode' | 'FIRST_NAME' | 'LAST_NAME' | 'DEALER_DATA'>;

/** A payment record in which only the site and these members are filled. A filter looks like this too. */
export const emptyPayment = (site: SiteRecord, members: PaymentMembers): AdminPayment => ({
  ...EMPTY_PAYMENT_DETAILS,
  SITE_ID: Number(site.SITE_ID),
  ...members,
});

/** The payment record to store: a new one, unless `members` names an `ID`. It omits an unknown dealer. */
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
