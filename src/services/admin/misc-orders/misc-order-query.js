import { NO_FOLLOW_UP, SIZES, } from '../../records/misc-orders/misc-order';
import { textOf } from '../../values/held';
const NO_SIZES = Object.fromEntries(SIZES.map((size) => [size, '0.0']));
/** The body of `GetMiscOrders`. Without an order's id it asks for all orders of the site. */
export function miscOrderQuery(siteId, orderId = 0) {
    return {
        ...{ ID: 0, SITE_ID: Number(siteId), MISC_ORDER_ID: Number(orderId) },
        ...{ MISTAKE_HEAD: '', ISSUES: '', COLOR: '', QUANTITY_REQUIREMENT: 0, PRODUCT_NAME: '' },
        ...{ ...NO_SIZES, ADDITIONAL_REMARKS: '', ...NO_FOLLOW_UP },
        ...{ MISC_ORDER_CREATION_STAGE: '', TYPE_OF_ADDRESS: '', CLIENT_ADDRESS: '' },
        ...{ DEALER_CODE: '', DEALER_NAME: '', CREATED_BY: '', UPDATED_BY: '' },
    };
}
export const linesOf = ({ PRODUCT }) => Array.isArray(PRODUCT) ? PRODUCT.filter(Boolean) : [];
/** Gives a copy: `rows(reply).map(foldMiscOrder)`. */
export function foldMiscOrder(order) {
    const lines = linesOf(order);
    const last = lines.at(-1);
    return {
        ...order,
        PRODUCTS: lines
            .map((line) => textOf(line.PRODUCT_NAME))
            .filter(Boolean)
            .join(', '),
        ...(last && {
            CURRENT_STATUS: last.CURRENT_STATUS,
            CURRENT_STATUS_DATE: last.CURRENT_STATUS_DATE,
            ORDERED_DATE: last.CREATED_AT,
            DISPATCHED_DATE: last.WHEN_DISPATCHED_DATE,
            RECEIVED_DATE: last.WHEN_RECEIVED_DATE,
            INSTALLATION_DATE: last.INSTALLATION_END_DATE,
            DROP_REASON: last.DROP_REASON,
            REFER_BACK_REASON: last.REFER_BACK_REASON,
        }),
    };
}
/** Why the order was dropped or referred back. In any other state it has no reason to show. */
export function reasonOf({ CURRENT_STATUS, DROP_REASON, REFER_BACK_REASON, }) {
    if (CURRENT_STATUS === 'DROPPED')
        return textOf(DROP_REASON);
    return CURRENT_STATUS === 'ILF_REFFERED_BACK' ? textOf(REFER_BACK_REASON) : undefined;
}
