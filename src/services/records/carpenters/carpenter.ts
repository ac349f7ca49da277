import type { VisitTimes } from '../planner/visit-plan';

export type CarpenterId = number | string;

export interface IdProofImage {
  /** "2024-03-05 | 14:05 PM" */
  UPLOADED_DATE: string;
  ASSET_URL: string;
}

/** Its proofs are sent as entries, and come back as one JSON text each. */
export interface HelperRecord<Proof = string> {
  HELPER_MOBILE: string;
  HELPER_NAME: string;
  /** The administrator build doesn't ask for it. */
  HELPER_IDTYPE?: string;
  HELPER_IMAGE?: Proof[];
}

interface CarpenterDetails {
  CARPENTER_ADDRESS: string;
  CARPENTER_EMAIL: string;
  /** "YYYY-MM-DD 00:00:00" */
  CARPENTER_JOINING_DATE: string;
  CARPENTER_MOBILE: string;
  CARPENTER_NAME: string;
  CARPENTER_TYPE: string;
  /** The user to whose roster the carpenter belongs. */
  CREATED_BY: string;
}

/** A carpenter as it is registered. */
export interface NewCarpenter extends CarpenterDetails {
  CARPENTER_IMAGES: IdProofImage[];
  HELPER_ASSIGNED: HelperRecord<IdProofImage>[];
}

/** A booked visit, on whichever lead. */
export interface CarpenterVisitEntry extends VisitTimes {
  SITE_ID: string;
  SUPERVISOR_ID: string;
  /** "YYYY-MM-DD" */
  VISIT_DATE_FROM: string;
  /** The reason. */
  NAME: string;
  HELPER_ASSIGNED: string;
}

/** A carpenter as the roster returns it. */
export interface CarpenterRecord extends CarpenterDetails {
  CARPENTER_ID: CarpenterId;
  CARPENTER_CITY?: string;
  CARPENTER_STATE?: string;
  /** The JSON text of a list of `IdProofImage`, or empty. */
  CARPENTER_IMAGE_UPLOAD: string;
  HELPER_ASSIGNED: HelperRecord[];
  /** Filled for a query that names a lead, and by the search. */
  CARPENTER_VISIT_DONE: CarpenterVisitEntry[];
}

/** An empty text or a zero doesn't narrow the selection. */
export interface CarpenterQuery extends CarpenterDetails {
  CARPENTER_ID: CarpenterId;
  SITE_ID?: string;
}
