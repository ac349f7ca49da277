/** A discussion note, a query, or the link of an uploaded document. */
export interface CommentRecord {
  COMMENT_DETAILS: CommentDetails;
}

export interface CommentDetails {
  LOCATION: string;
  APP_ID: string;
  /** With `BLOCK_ID` and `COMMNENTED_BY` it identifies the comment. */
  CREATE_TIMESTAMP: string;
  ATTACHMENT_URL?: string[];
  /** What the comment belongs to: as a rule the site id. */
  BLOCK_ID: string;
  /** The text; of a document, its category. */
  COMMENT_BODY: string;
  COMMENT_TITLE: string;
  APP_VERSION: string;
  WEB_URL: string;
  COMMENT_TAG: string[];
  /** The lead's stage when the comment was written. */
  COMMENT_TYPE: string;
  /** Some readers pick an entry by its position, so the order counts. */
  KEYS: { ID: string; TYPE: string }[];
  PEOPLE_TAG: string[];
  COMMENT_ID: string;
  /** The feature that wrote the comment. */
  PAGE_TITLE: string;
  /** A dealer code or a user id, as the feature chooses. */
  COMMNENTED_BY: string;
  COMMENTED_BY_USER?: string | null;
  UPDATE_TIMESTAMP: string;
  COMMNENTED_BY_DESIGNATION?: string;
  QUERY_STATUS?: string;
  NOTIFICATION_ID?: string;
  NOTIFICATION_SENT_TO_DESIGNATION?: string;
}

/** A row without details is no comment, and the lists of the others are always there. */
export function soundComments(rows: Partial<CommentRecord>[]): CommentRecord[] {
  return rows.flatMap(({ COMMENT_DETAILS: details, ...row }) => {
    if (!details || typeof details !== 'object') return [];
    const ATTACHMENT_URL = [details.ATTACHMENT_URL ?? []].flat().filter((link) => typeof link === 'string');
    const KEYS = Array.isArray(details.KEYS) ? details.KEYS : [];
    const COMMENT_BODY = String(details.COMMENT_BODY ?? '');
    return { ...row, COMMENT_DETAILS: { ...details, ATTACHMENT_URL, KEYS, COMMENT_BODY } };
  });
}
