import { AMOUNTS, checkQuotationFieldInputs } from '@components/design/quotation/amounts';
import { day, leadForm } from '@services/records/leads/lead-form';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { amountOf } from '@services/values/amounts';
/** What is recorded when a lead is quoted at first contact. */
export const QUOTATION = leadForm({
    projectType: 'PROJECT_TYPE',
    selectedOrder: 'TYPE_OF_ORDER',
    readyDate: day('KITCHEN_READY_DATE', 'KITCHEN_READY_DATE_FORMATED'),
    amounts: AMOUNTS,
});
/** Amounts and the type of order make no step of their own. */
export function getLastUpdateActivity(quotation, lead) {
    if (QUOTATION.differs('projectType', quotation, lead))
        return 'PROJECT_TYPE_SUBMITTED';
    return QUOTATION.differs('readyDate', quotation, lead)
        ? 'KITCHEN_READY_DATE_UPDATE'
        : lead.LAST_UPDATE_ACTIVITY;
}
/** The project type and the type of order count once they are saved; the amounts and the date as typed. */
export function isReadyToBook(quotation, lead, { ownerShipFlag, isDocumentUploaded }) {
    if (!quotation.readyDate)
        return false;
    if (isProjectTypeSmall(lead))
        return ownerShipFlag;
    return ([quotation.projectType, lead.PROJECT_TYPE, quotation.selectedOrder, lead.TYPE_OF_ORDER].every(Boolean) &&
        !checkQuotationFieldInputs(quotation.amounts) &&
        lead.COMPLETE_SITE_ADDRESS_YN !== 'NO' &&
        isDocumentUploaded);
}
export function isReadyToClose({ amounts }, isDocumentUploaded) {
    return isDocumentUploaded && Object.values(amounts).every((text) => !!amountOf(text));
}
