import type { Referral } from '@services/records/book-kitchen/referrals';
import { JOB_CHECKS } from '@services/records/installation/job-checks';
import type { LeadInfo } from '@services/records/leads/lead';
import type { Needs } from '@services/values/needs';
import { noneLeft } from '@services/values/none-left';

const WARDROBES = ['Wardrobe', 'Fitted-Furniture(ZOREZ)', 'Fitted-Furniture(ZAZA)', 'Fitted-Furniture'];

export interface JcfImageEntry {
  UPLOADED_DATE: string;
  ASSET_URL: string;
}

export interface JobCompletion {
  /** Whether the signed paper form was collected. If not, the customer approves by a one-time password. */
  selectedRadio: string;
  mobileNo: string;
  imageArray: JcfImageEntry[];
  /** The checks that are on, in the order in which they were switched on. */
  selectedReason: string[];
  references: Referral[];
}

export const jobCompletionOf = (lead?: LeadInfo): JobCompletion => ({
  selectedRadio: 'Yes',
  mobileNo: String(lead?.MOBILE_NUMBER_PRIMARY ?? '').trim(),
  imageArray: [],
  selectedReason: [],
  references: [1, 2, 3].map(() => ({ REFERRAL_NAME: '', REFERRAL_NUMBER: '' })),
});

export const hasPaperForm = (job: JobCompletion) => job.selectedRadio === 'Yes';

export function needsOf(
  job: JobCompletion,
  { uploads, isCustomerApproved }: { uploads: Needs; isCustomerApproved: boolean },
): Needs {
  const phone = { 'client phone no': job.mobileNo };
  return hasPaperForm(job)
    ? { ...phone, 'the JCF form': job.imageArray.length > 0, ...uploads }
    : {
        ...phone,
        'all checks': job.selectedReason.length === JOB_CHECKS.length,
        'customer approval': isCustomerApproved,
      };
}

/** The body of `createJCform`. */
export function jobCompletionRecord(
  lead: LeadInfo,
  job: JobCompletion,
  supervisor: { id: string; name: string },
) {
  const { selectedRadio, mobileNo, imageArray, selectedReason, references, ...others } = job;
  noneLeft(others);
  const type = lead.PROJECT_TYPE;
  const referenceMembers = [0, 1, 2, 3, 4].flatMap((index): [string, string][] => [
    [`REFERENCE_NAME_${index + 1}`, references[index]?.REFERRAL_NAME ?? ''],
    [`REFERENCE_CONTACT_${index + 1}`, references[index]?.REFERRAL_NUMBER ?? ''],
  ]);
  const checks = hasPaperForm(job) ? [] : selectedReason;
  return {
    SITE_ID: Number(lead.SITE_ID),
    SITE_TYPE: lead.SITE_TYPE,
    CRM_ID: lead.CRM_LEAD_NUMBER,
    CLIENT_NAME: lead.CUSTOMER_NAME,
    CONTACT_NUMBER: mobileNo,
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
    ...Object.fromEntries(referenceMembers),
    CREATED_BY: supervisor.id,
    COLLECTED_PHYSICAL_JCFORM: hasPaperForm(job) ? 'YES' : 'NO',
    UPLOAD_JCF_IMAGE: hasPaperForm(job) ? imageArray : [],
  };
}
