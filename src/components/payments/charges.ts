/** What a customer pays before the booking, by the stage in which it is collected. */
export const CHARGES = {
  SITE_VISIT: {
    heading: 'Site Visit Charges',
    question: 'Was the site visit charge collected?',
    popoverPageTitle: 'Collect Site Visit Charges',
    amountArray: ['500', '1000', '2000'],
    declineNotice: 'Site Visit Charge will be updated as NO.',
    updatedToast: 'Site visit charges updated successfully',
    receiptType: 'SITE_VISIT',
    receiptForDno: false,
  },
  DESIGN: {
    heading: 'Advance Amount',
    question: 'Was the advance amount collected?',
    popoverPageTitle: 'Advance Amount (50K)',
    amountArray: ['20000', '30000', '50000'],
    declineNotice: 'Advance Amount Collected will be updated as NO.',
    updatedToast: 'Advance amount collection updated successfully',
    receiptType: 'ADVANCE_AMOUNT',
    receiptForDno: true,
  },
} as const;

export type Charge = (typeof CHARGES)[keyof typeof CHARGES];

export function chargeOf(stage: string): Charge | undefined {
  return stage === 'SITE_VISIT' || stage === 'DESIGN' ? CHARGES[stage] : undefined;
}
