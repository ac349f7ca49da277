import { AMOUNTS, checkQuotationFieldInputs } from '@components/design/quotation/amounts';
import type { LeadInfo } from '@services/records/leads/lead';
import { day, type EntriesOf, leadForm } from '@services/records/leads/lead-form';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { asItCame } from '@services/requests/reader';
import { amountOf } from '@services/values/amounts';
import type { Needs } from '@services/values/needs';

/** What is recorded when a lead is quoted at first contact. */
export const QUOTATION = leadForm({
  projectType: 'PROJECT_TYPE',
  selectedOrder: 'TYPE_OF_ORDER',
  readyDate: day('KITCHEN_READY_DATE', 'KITCHEN_READY_DATE_FORMATED'),
  amounts: AMOUNTS,
});

export type Quotation = EntriesOf<typeof QUOTATION>;

/** The activity that names a save in the history. Amounts and the type of order have none. */
export function getLastUpdateActivity(quotation: Quotation, lead: LeadInfo): string | undefined {
  if (QUOTATION.differs('projectType', quotation, lead)) return 'PROJECT_TYPE_SUBMITTED';
  return QUOTATION.differs('readyDate', quotation, lead)
    ? 'KITCHEN_READY_DATE_UPDATE'
    : asItCame(lead).LAST_UPDATE_ACTIVITY;
}

/** Project type and type of order must be saved before a booking. Amounts and date need not be saved. */
export function needsForBooking(
  quotation: Quotation,
  lead: LeadInfo,
  { ownerShipFlag, isDocumentUploaded }: { ownerShipFlag: boolean; isDocumentUploaded: unknown },
): Needs {
  const always = { 'site ready date': quotation.readyDate };
  if (isProjectTypeSmall(lead)) return { ...always, 'the lead back with its designer': ownerShipFlag };
  return {
    'a saved project type': quotation.projectType && lead.PROJECT_TYPE,
    'a saved type of order': quotation.selectedOrder && lead.TYPE_OF_ORDER,
    ...always,
    'site address': lead.COMPLETE_SITE_ADDRESS_YN !== 'NO',
    documents: isDocumentUploaded,
    'both amounts': !checkQuotationFieldInputs(quotation.amounts),
  };
}

export const needsForClosing = ({ amounts }: Quotation, isDocumentUploaded: unknown): Needs => ({
  documents: isDocumentUploaded,
  'both amounts': Object.values(amounts).every((text) => !!amountOf(text)),
});
