import { amountText } from '../../values/amounts';
import { noneLeft } from '../../values/none-left';
import type { LeadInfo, LeadNavParams } from '../leads/lead';

/** The lead that a payment is recorded on. Its stage tells the service which charge is meant. */
export interface PaymentTarget extends LeadNavParams {
  currentStage: string;
}

/** The parameters of the screens and the popover in which a payment is entered. */
export function paymentParamsOf(lead: LeadInfo) {
  return {
    leadId: lead.SITE_ID,
    dealerCode: lead.AGENT_CODE,
    moneyCollected: lead.MONEY_COLLECTED_YN,
    currentStage: lead.CURRENT_STAGE,
  };
}

/** The lead that such a screen has got by its parameters. */
export const targetOf = (page: Record<keyof PaymentTarget, () => string>): PaymentTarget => ({
  leadId: page.leadId(),
  dealerCode: page.dealerCode(),
  currentStage: page.currentStage(),
});

export const BLANK_PAYMENT = {
  /** The reference of a bank transfer, a cheque number, or the word cash. */
  utrNo: '',
  bankName: '',
  /** "YYYY-MM-DD" */
  paymentDate: '',
  amount: '',
};

export type CollectedPayment = typeof BLANK_PAYMENT;

/**
 * The record of the site-visit charge, or of the advance in the design stage. Without a `payment`, it says
 * that nothing was collected.
 */
export function sitePaymentUpdate(target: PaymentTarget, USER_ID: string, payment?: CollectedPayment) {
  const { utrNo, bankName, paymentDate, amount, ...others } = payment ?? BLANK_PAYMENT;
  noneLeft(others);
  return {
    SITE_ID: target.leadId,
    UTR_NUMBER: utrNo,
    BANK_NAME: bankName,
    PAYMENT_DATE: paymentDate,
    MONEY_RECEIVED: amount,
    MONEY_COLLECTED: payment ? 'YES' : 'NO',
    AGENT_CODE: target.dealerCode,
    USER_ID,
    CURRENT_STAGE: target.currentStage,
  };
}

export type SitePaymentUpdate = ReturnType<typeof sitePaymentUpdate>;

/** The members of the lead that a stored payment changes. */
export function paymentChange(payment: SitePaymentUpdate): Partial<LeadInfo> {
  const { SITE_ID, MONEY_COLLECTED, MONEY_RECEIVED } = payment;
  return payment.CURRENT_STAGE === 'DESIGN'
    ? { SITE_ID, ADVANCE_AMOUNT_COLLECTED_YN: MONEY_COLLECTED, ADVANCE_AMOUNT_RECEIVED: MONEY_RECEIVED }
    : { SITE_ID, MONEY_COLLECTED_YN: MONEY_COLLECTED, MONEY_RECEIVED };
}

/**
 * What a lead holds of a stage's charge. The administrator build stores an amount without an answer, which
 * counts as collected. After a "NO", a payment can still be stored.
 */
export function chargeOn(lead: LeadInfo, stage: string) {
  const [amount, answer] =
    stage === 'DESIGN'
      ? [lead.ADVANCE_AMOUNT_RECEIVED, lead.ADVANCE_AMOUNT_COLLECTED_YN]
      : [lead.MONEY_RECEIVED, lead.MONEY_COLLECTED_YN];
  return { amount, answer: Number(amountText(amount)) ? 'YES' : answer };
}

export type PaymentReceiptRequest =
  | {
      SITE_ID: string;
      USER_ID: string;
      CURRENT_STAGE: string;
      PAYMENT_TOWARDS_TYPE: 'SITE_VISIT' | 'ADVANCE_AMOUNT';
    }
  | {
      SITE_ID: string;
      PAYMENT_VALUE: '70%' | '30%';
      TYPE_OF_PAYMENT: string;
      PAYMENT_TOWARDS_TYPE: '70_PAYMENT' | '30_PAYMENT';
    };
