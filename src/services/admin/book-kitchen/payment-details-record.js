import { EMPTY_PAYMENT_DETAILS, } from '../../records/book-kitchen/payment-details';
import { fullName } from '../../session/admin-user';
import { dealerOf } from '../sites/dealers';
/** A record that is empty but for the site and these members, as a filter is. */
export const emptyPayment = (site, members) => ({
    ...EMPTY_PAYMENT_DETAILS,
    SITE_ID: Number(site.SITE_ID),
    ...members,
});
/** The record to store: a new one, unless the members name an `ID`. An unknown dealer's name is left out. */
export const paymentRecord = (site, user, members) => emptyPayment(site, {
    CRM_ID: site.CRM_LEAD_NUMBER ?? '',
    CLIENT_NAME: site.CUSTOMER_NAME ?? '',
    DEALER_NAME: dealerOf(site, user)?.DEALER_NAME,
    DESIGNER_NAME: fullName(user),
    SO_NUMBER: site.SO_NUMBER ?? '',
    DISPATCH_MEMO_TIME: '00:00:00',
    CREATED_BY: user.PCode,
    ...members,
});
