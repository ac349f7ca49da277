/** The parameters of the screens and the popover in which a payment is entered. */
export function paymentParamsOf(lead) {
    return {
        leadId: lead.SITE_ID,
        dealerCode: lead.AGENT_CODE,
        moneyCollected: lead.MONEY_COLLECTED_YN,
        currentStage: lead.CURRENT_STAGE,
    };
}
export const BLANK_PAYMENT = { utrNo: '', bankName: '', paymentDate: '', amount: '' };
/** What a stored payment leaves on its lead. */
export function paymentChange(payment) {
    const { SITE_ID, MONEY_COLLECTED, MONEY_RECEIVED } = payment;
    return payment.CURRENT_STAGE === 'DESIGN'
        ? { SITE_ID, ADVANCE_AMOUNT_COLLECTED_YN: MONEY_COLLECTED, ADVANCE_AMOUNT_RECEIVED: MONEY_RECEIVED }
        : { SITE_ID, MONEY_COLLECTED_YN: MONEY_COLLECTED, MONEY_RECEIVED };
}
/** Whether a lead holds the payment already that this one would leave there. "NO" can still become a payment. */
export const isCollected = (lead, left) => ['ADVANCE_AMOUNT_COLLECTED_YN', 'MONEY_COLLECTED_YN'].some((answer) => answer in left && lead[answer] === 'YES');
