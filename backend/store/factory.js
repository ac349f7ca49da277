import { day } from "../dates.js";
const AFTER_MANUFACTURING = /^(DISPATCH|INSTALLATION|SITE_CLOSURE|IN_SERVICE|CLOSED)/;
const COURIERS = ['Deccan Cargo Movers', 'Sahyadri Logistics', 'Rajdhani Roadlines'];
export const isDispatched = (lead) => AFTER_MANUFACTURING.test(lead.CURRENT_STAGE);
/** What the factory's system knows of a lead in its stage. No screen writes these fields. */
export function factoryFields(lead) {
    const hasLeft = isDispatched(lead);
    if (!hasLeft && lead.CURRENT_STAGE !== 'ORDER_LOG')
        return {};
    const number = Number(lead.SITE_ID) % 10000;
    const readyIn = !hasLeft ? 4 : lead.CURRENT_STAGE === 'DISPATCH' ? -3 : -30;
    const after = (days) => day(readyIn + days);
    const sent = after(1);
    return {
        SO_NUMBER: String(7100399 + number),
        PO_NUMBER: String(4500899 + number),
        SO_NO: String(lead.BOOKING_AMOUNT || 250000),
        EXPECTED_READY_DATE: after(0),
        ACTUAL_READY_DATE: after(-1),
        MEMO_NUMBER: `DM-${31000 + number}`,
        MEMO_DATE: after(-5),
        ...(hasLeft && {
            INVOICE_NUMBER: `INV-${88000 + number}`,
            INVOICE_DATE: sent,
            DISPATCH_DATE: sent,
            DISPATCH_DATE_FORMATED: sent,
            DOCKET_NUMBER: String(60418000 + number),
            COURIER_NAME: COURIERS[number % COURIERS.length],
            DC_DELIVERY_DATE: after(3),
        }),
    };
}
