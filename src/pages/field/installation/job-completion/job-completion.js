import { JOB_CHECKS } from '@services/records/installation/job-checks';
const WARDROBES = ['Wardrobe', 'Fitted-Furniture(ZOREZ)', 'Fitted-Furniture(ZAZA)', 'Fitted-Furniture'];
export const jobCompletionOf = (lead) => ({
    selectedRadio: 'Yes',
    mobileNo: String(lead?.MOBILE_NUMBER_PRIMARY ?? '').trim(),
    imageArray: [],
    selectedReason: [],
    references: [1, 2, 3].map(() => ({ REFERRAL_NAME: '', REFERRAL_NUMBER: '' })),
});
export const hasPaperForm = (job) => job.selectedRadio === 'Yes';
export function isComplete(job, isCustomerApproved) {
    if (!job.mobileNo)
        return false;
    return hasPaperForm(job)
        ? job.imageArray.length > 0
        : job.selectedReason.length === JOB_CHECKS.length && isCustomerApproved;
}
/** `JobCompletionFormRecord` */
export function jobCompletionRecord(lead, job, supervisor) {
    const type = lead.PROJECT_TYPE ?? '';
    const references = [0, 1, 2, 3, 4].flatMap((index) => [
        [`REFERENCE_NAME_${index + 1}`, job.references[index]?.REFERRAL_NAME ?? ''],
        [`REFERENCE_CONTACT_${index + 1}`, job.references[index]?.REFERRAL_NUMBER ?? ''],
    ]);
    const checks = hasPaperForm(job) ? [] : job.selectedReason;
    return {
        SITE_ID: Number(lead.SITE_ID),
        SITE_TYPE: lead.SITE_TYPE,
        CRM_ID: lead.CRM_LEAD_NUMBER,
        CLIENT_NAME: lead.CUSTOMER_NAME,
        CONTACT_NUMBER: job.mobileNo,
        MAIL_ID: lead.EMAIL,
        DESIGNER_NAME: '',
        SUPERVISOR_NAME: supervisor.name,
        STORE_NAME: '',
        INSTALLERS_CODE: '',
        MANAGER: '',
        HANDED_OVER_TO: '',
        KITCHEN_TYPE: WARDROBES.includes(type) ? '' : type,
        WARDROBE_TYPE: WARDROBES.includes(type) ? type : '',
        NUMBER_OF_WARDROBES: 0,
        JCF_STAGE: checks.map((STAGE_NAME) => ({ STAGE_NAME, STAGE_STATUS: 'Yes', REMARKS: '' })),
        ...Object.fromEntries(references),
        CREATED_BY: supervisor.id,
        COLLECTED_PHYSICAL_JCFORM: hasPaperForm(job) ? 'YES' : 'NO',
        UPLOAD_JCF_IMAGE: hasPaperForm(job) ? job.imageArray : [],
    };
}
