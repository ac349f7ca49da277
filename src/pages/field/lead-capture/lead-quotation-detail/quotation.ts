import { amountsOf, checkQuotationFieldInputs } from '@components/design/quotation/amounts';
import type { LeadInfo } from '@services/records/leads/lead';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { amountOf } from '@services/values/amounts';
import { backEndDate, sameDay } from '@services/values/dates';

/** What is recorded when a lead is quoted at first contact. */
export function quotationOf(lead?: LeadInfo) {
  return {
    projectType: lead?.PROJECT_TYPE ?? '',
    selectedOrder: lead?.TYPE_OF_ORDER ?? '',
    readyDate: backEndDate(lead?.KITCHEN_READY_DATE_FORMATED),
    amounts: amountsOf(lead),
  };
}

export type Quotation = ReturnType<typeof quotationOf>;

/** The step that a save would be. Amounts and the type of order make none of their own. */
function pendingStep({ projectType, readyDate }: Quotation, lead?: LeadInfo): string | undefined {
  if (projectType.trim() !== (lead?.PROJECT_TYPE ?? '')) return 'PROJECT_TYPE_SUBMITTED';
  return sameDay(readyDate, lead?.KITCHEN_READY_DATE_FORMATED) ? undefined : 'KITCHEN_READY_DATE_UPDATE';
}

export const hasPendingChange = (quotation: Quotation, lead?: LeadInfo) => !!pendingStep(quotation, lead);

export function getLastUpdateActivity(quotation: Quotation, lead: LeadInfo): string | undefined {
  return pendingStep(quotation, lead) ?? lead.LAST_UPDATE_ACTIVITY;
}

/** The project type and the type of order count once they are saved; the amounts and the date as typed. */
export function isReadyToBook(
  quotation: Quotation,
  lead: LeadInfo,
  { ownerShipFlag, isDocumentUploaded }: { ownerShipFlag: boolean; isDocumentUploaded: boolean },
): boolean {
  if (!quotation.readyDate) return false;
  if (isProjectTypeSmall(lead)) return ownerShipFlag;
  return (
    [quotation.projectType, lead.PROJECT_TYPE, quotation.selectedOrder, lead.TYPE_OF_ORDER].every(Boolean) &&
    !checkQuotationFieldInputs(quotation.amounts) &&
    lead.COMPLETE_SITE_ADDRESS_YN !== 'NO' &&
    isDocumentUploaded
  );
}

export function isReadyToClose({ amounts }: Quotation, isDocumentUploaded: boolean): boolean {
  return isDocumentUploaded && Object.values(amounts).every((text) => !!amountOf(text));
}
