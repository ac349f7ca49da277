import type { HelperRecord } from '../../records/carpenters/carpenter';
import { noneLeft } from '../../values/none-left';
import { numberPattern, phonePattern, TEN_DIGITS } from '../../values/patterns';
import type { Check } from '../../writes/submitter';
import type { FileComment } from '../uploads/file-comment';

/** The form of a new carpenter before anything is typed. The joining date is spelt "YYYY-MM-DD". */
export const NO_CARPENTER = {
  custName: '',
  primaryMob: '',
  presentAddress: '',
  email: '',
  fromDate: '',
  carpenterType: '',
};

type CarpenterEntries = typeof NO_CARPENTER;

const RUN = String.raw`[^<>()[\]\\.,;:@"\s]+`;
const DOMAIN = String.raw`\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,}`;
const EMAIL = new RegExp(String.raw`^(${RUN}(\.${RUN})*|".+")@(${DOMAIN})$`, 'i');

export const mobileChecks = (mobile: string, missing = 'Please Specify Mobile Number'): Check[] => [
  [!!mobile, missing],
  [numberPattern.test(mobile), 'Mobile Number cannot accept any character value'],
  [phonePattern.test(mobile), TEN_DIGITS],
];

export const emailChecks = (email: string): Check[] => [
  [!!email, 'Please Specify Email Id'],
  [EMAIL.test(email), 'Specify a proper Email Id'],
];

/** Only these two are checked. The form marks other fields as mandatory too, but accepts them empty. */
export const carpenterChecks = ({
  primaryMob,
  email,
}: Pick<CarpenterEntries, 'primaryMob' | 'email'>): Check[] => [
  ...mobileChecks(primaryMob),
  ...emailChecks(email),
];

export function carpenterRecord(entries: CarpenterEntries, helpers: HelperRecord[], CREATED_BY: string) {
  const { custName, primaryMob, presentAddress, email, fromDate, carpenterType, ...others } = entries;
  noneLeft(others);
  return {
    CARPENTER_NAME: custName,
    CARPENTER_MOBILE: primaryMob,
    CARPENTER_ADDRESS: presentAddress || undefined,
    CARPENTER_EMAIL: email,
    CARPENTER_TYPE: carpenterType || undefined,
    CARPENTER_JOINING_DATE: fromDate ? `${fromDate} 00:00:00` : null,
    HELPER_ASSIGNED: helpers.length ? helpers : [{ HELPER_NAME: '', HELPER_MOBILE: '' }],
    CREATED_BY,
  };
}

export type NewCarpenterRecord = ReturnType<typeof carpenterRecord>;

/** Makes a typed name fit as one folder in the store: without slashes, and never only dots. */
export const folderName = (name: string) => (/^\.*$/.test(name.trim()) ? '_' : name.replace(/[/\\]/g, '_'));

/**
 * The comment that files a proof of identity. `owner` holds "Carpenter" or "Helper", that person's name and
 * phone number, and the type of the proof.
 */
export function proofComment(carpenterId: string, userName: string, owner: string[]): FileComment {
  const body = 'CarpenterIdProofDetail';
  return {
    BLOCK_ID: carpenterId,
    COMMENT_BODY: body,
    COMMENT_TITLE: 'ID_UPLOAD_DOCUMENTS',
    COMMENT_TAG: [carpenterId, owner.join('_'), body].map((tag) => `#${tag}`),
    COMMENT_TYPE: 'ID_PROOF',
    KEYS: [
      { ID: carpenterId, TYPE: 'CARPENTER_ID' },
      { ID: userName, TYPE: 'UPLOADED_BY' },
      { ID: 'PENDING', TYPE: 'STATUS' },
    ],
    PEOPLE_TAG: [userName, carpenterId, body],
    PAGE_TITLE: 'IdProofUploadPage',
    COMMNENTED_BY: userName,
  };
}
