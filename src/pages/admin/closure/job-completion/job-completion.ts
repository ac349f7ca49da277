import type { SiteRecord } from '@services/admin/sites/site-record';
import { asItCame } from '@services/requests/reader';
import { fullName, type StoredUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';

const WARDROBES = ['Wardrobe', 'Fitted-Furniture(Zorez)'];

export interface JobCompletion {
  checks: string[];
  references: { name: string; mobile: string }[];
}

/** The body of `CreateJCForm`. It has room for five references, two more than the screen. */
export function jobCompletionRecord(read: SiteRecord, job: JobCompletion, user: StoredUser) {
  const site = asItCame(read);
  const type = textOf(site.PROJECT_TYPE);
  const isWardrobe = WARDROBES.includes(type);
  const references = [1, 2, 3, 4, 5].flatMap((number): [string, string][] => {
    const { name = '', mobile = '' } = job.references[number - 1] ?? {};
    return [
      [`REFERENCE_NAME_${number}`, name],
      [`REFERENCE_CONTACT_${number}`, mobile],
    ];
  });
  return {
    SITE_ID: Number(site.SITE_ID),
    SITE_TYPE: site.SITE_TYPE,
    CRM_ID: site.CRM_LEAD_NUMBER,
    CLIENT_NAME: site.CUSTOMER_NAME,
    CONTACT_NUMBER: site.MOBILE_NUMBER_PRIMARY,
    MAIL_ID: site.EMAIL,
    SUPERVISOR_NAME: fullName(user).trim(),
    DESIGNER_NAME: '',
    STORE_NAME: '',
    INSTALLERS_CODE: '',
    MANAGER: '',
    HANDED_OVER_TO: '',
    KITCHEN_TYPE: isWardrobe ? '' : type,
    WARDROBE_TYPE: isWardrobe ? type : '',
    NUMBER_OF_WARDROBES: 0,
    JCF_STAGE: job.checks.map((STAGE_NAME) => ({ STAGE_NAME, STAGE_STATUS: 'Yes', REMARKS: '' })),
    ...Object.fromEntries(references),
    CREATED_BY: user.PCode,
  };
}
