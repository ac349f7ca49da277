import { installationUpdate } from '@services/records/installation/installation-update';
const filedAs = (eventType) => ({
    eventType,
    takes: 'documents',
    inUserFolder: true,
    deletion: {
        question: 'Are you sure you want to delete the image?',
        toast: 'Document Deleted Successfully.',
    },
});
/** Each answer has its own list of files. */
export const SERVICE_FILES = {
    feedback: filedAs('SERVICE_FEEDBACK'),
    approval: filedAs('NON_SERVICE_APPROVAL_DOCUMENT'),
};
export const takesService = (answer) => answer.selectedOption === 'Yes';
export function serviceUpdate(lead, userId, answer) {
    const remarks = takesService(answer) ? answer.serviceRemarksEntered.trim() || 'N/A' : answer.reasonEntered;
    return {
        ...installationUpdate(lead, userId, {
            CURRENT_STAGE: 'CLOSED_SERVICE',
            LAST_UPDATE_ACTIVITY: 'CLOSED_SERVICE',
            OWNER_GROUP: lead.OWNER_GROUP,
        }),
        EXPECTED_CLOSURE_DATE: lead.EXPECTED_CLOSURE_DATE,
        IS_CLIENT_WILLING_TO_TAKE_SERVICE: answer.selectedOption,
        SERVICE_CLOSED_REMARKS: remarks.replaceAll('\n', ' '),
    };
}
