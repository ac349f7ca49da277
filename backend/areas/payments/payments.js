import { no, ok } from "../../area.js";
import { day } from "../../dates.js";
import { samplePdf } from "../../sample-pdf.js";
import { changeLead, findLead } from "../../store/leads.js";
import { storeFile } from "../documents/files.js";
const share = (lead, part) => Math.round(Number(lead.TOTAL_SITE_VALUE) * part);
function paidTowards(lead, type) {
    return {
        SITE_VISIT: `Site visit charge: Rs. ${lead.MONEY_RECEIVED}`,
        ADVANCE_AMOUNT: `Advance amount: Rs. ${lead.ADVANCE_AMOUNT_RECEIVED}`,
        '70_PAYMENT': `70% payment: Rs. ${share(lead, 0.7)}`,
        '30_PAYMENT': `30% payment: Rs. ${share(lead, 0.3)}`,
    }[type];
}
export const payments = {
    operations: {
        'PUT /api/main/update_sitepayment': ({ store, user, body }) => {
            const { SITE_ID, CURRENT_STAGE, MONEY_COLLECTED, MONEY_RECEIVED } = body;
            changeLead(store, user, SITE_ID, {
                ...(CURRENT_STAGE === 'DESIGN'
                    ? { ADVANCE_AMOUNT_COLLECTED_YN: MONEY_COLLECTED, ADVANCE_AMOUNT_RECEIVED: MONEY_RECEIVED }
                    : { MONEY_COLLECTED_YN: MONEY_COLLECTED, MONEY_RECEIVED }),
                ...(MONEY_COLLECTED === 'YES' && { CANSHOWRECEIPT: 'YES' }),
            });
            return ok('Payment updated successfully');
        },
        'POST /api/main/pdf_receipt': ({ store, body }) => {
            const { SITE_ID, PAYMENT_TOWARDS_TYPE } = body;
            const lead = findLead(store, SITE_ID);
            if (!lead)
                return no('No such site exist');
            const receipt = samplePdf([
                'Payment Receipt',
                `${lead.DEALER_NAME}, ${day()}`,
                `Received from ${lead.BILLING_NAME} for site ${SITE_ID}`,
                paidTowards(lead, PAYMENT_TOWARDS_TYPE),
            ]);
            return ok(storeFile(store, `receipts/${SITE_ID}-${PAYMENT_TOWARDS_TYPE}.pdf`, receipt));
        },
    },
    seed: (store) => {
        for (const lead of store.leads)
            if (lead.MONEY_COLLECTED_YN === 'YES')
                lead.CANSHOWRECEIPT = 'YES';
    },
};
