import { day } from '../../requests/day-reader';
import { id, type Kind, list, optional, record, text, type ValueOf } from '../../requests/reader';

export const CARPENTER_TYPES = ['Zivav Carpenter', 'Vendor'];
export const ID_TYPES = ['Aadhar Card', 'PAN Card', 'Voter Id Card', 'Driving License'];

export type CarpenterId = number | string;

export interface IdProofImage {
  /** "2024-03-05 | 14:05 PM" */
  UPLOADED_DATE: string;
  ASSET_URL: string;
}

/** A carpenter's helper. His ID proofs are sent as entries, and each comes back as a JSON text. */
export interface HelperRecord<Proof = string> {
  HELPER_MOBILE: string;
  HELPER_NAME: string;
  /** Absent in the administrator build, which doesn't ask for it. */
  HELPER_IDTYPE?: string;
  HELPER_IMAGE?: Proof[];
}

/** A query for all carpenters: an empty text or a zero stands for any value. */
export const ANY_CARPENTER = {
  CARPENTER_ADDRESS: '',
  CARPENTER_EMAIL: '',
  CARPENTER_ID: 0 as CarpenterId,
  /** "YYYY-MM-DD 00:00:00" */
  CARPENTER_JOINING_DATE: '',
  CARPENTER_MOBILE: '',
  CARPENTER_NAME: '',
  CARPENTER_TYPE: '',
  /** The user to whose roster the carpenter belongs. */
  CREATED_BY: '',
};

export type CarpenterQuery = typeof ANY_CARPENTER & { SITE_ID?: string };

/** What is sent to register a carpenter. */
export interface NewCarpenter extends Omit<typeof ANY_CARPENTER, 'CARPENTER_ID'> {
  CARPENTER_IMAGES: IdProofImage[];
  HELPER_ASSIGNED: HelperRecord<IdProofImage>[];
}

/** A day without a time: "YYYY-MM-DD" */
const dayAlone: Kind<string> = { read: (value) => day.read(value)?.slice(0, 10), absent: () => '' };

const visit = record({
  SITE_ID: text,
  SUPERVISOR_ID: text,
  VISIT_DATE_FROM: dayAlone,
  VISIT_TIME_FROM: text,
  VISIT_TIME_TO: text,
  /** The reason for the visit. */
  NAME: text,
  HELPER_ASSIGNED: text,
});

/** A visit that is booked with a carpenter, for any lead. */
export type CarpenterVisitEntry = ValueOf<typeof visit>;

/** A carpenter as the roster returns it. */
export const carpenter = record({
  CARPENTER_ID: id,
  CARPENTER_ADDRESS: text,
  CARPENTER_EMAIL: text,
  CARPENTER_JOINING_DATE: text,
  CARPENTER_MOBILE: text,
  CARPENTER_NAME: text,
  CARPENTER_TYPE: text,
  CREATED_BY: text,
  CARPENTER_CITY: optional(text),
  CARPENTER_STATE: optional(text),
  /** The JSON text of a list of `IdProofImage`, or empty. */
  CARPENTER_IMAGE_UPLOAD: text,
  HELPER_ASSIGNED: list(
    record({
      HELPER_MOBILE: text,
      HELPER_NAME: text,
      HELPER_IDTYPE: optional(text),
      HELPER_IMAGE: list(text),
    }),
  ),
  /** The carpenter's booked visits. They come only with a search, or with a query that names a lead. */
  CARPENTER_VISIT_DONE: list(visit),
});

export type CarpenterRecord = ValueOf<typeof carpenter>;
