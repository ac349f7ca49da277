import {
  choice,
  id,
  type Kind,
  list,
  optional,
  places,
  record,
  text,
  type ValueOf,
} from '../../requests/reader';

/** A list of links. A single link may also come as a text. */
const links: Kind<string[]> = {
  read: (value) => list(text).read(Array.isArray(value) ? value : [value]),
  absent: () => [],
};

const details = record({
  LOCATION: text,
  APP_ID: text,
  /** With `BLOCK_ID` and `COMMNENTED_BY` it identifies the comment. */
  CREATE_TIMESTAMP: text,
  ATTACHMENT_URL: links,
  /** What the comment belongs to: as a rule the site id. */
  BLOCK_ID: text,
  /** The text of a comment, or the category of a document. */
  COMMENT_BODY: text,
  COMMENT_TITLE: text,
  APP_VERSION: text,
  WEB_URL: text,
  COMMENT_TAG: list(text),
  /** The lead's stage when the comment was written. */
  COMMENT_TYPE: text,
  /** The order counts, since some entries are found by their position. */
  KEYS: places(record({ ID: text, TYPE: text }), { ID: '', TYPE: '' }),
  PEOPLE_TAG: list(text),
  COMMENT_ID: text,
  /** Names the feature that wrote the comment. */
  PAGE_TITLE: text,
  /** A dealer code or a user id, as the feature chooses. */
  COMMNENTED_BY: text,
  COMMENTED_BY_USER: optional(text),
  UPDATE_TIMESTAMP: text,
  COMMNENTED_BY_DESIGNATION: optional(text),
  QUERY_STATUS: optional(choice('New', 'Read')),
  /** Absent from the D&O approval's "Back To Designer", which is stored before its notification. */
  NOTIFICATION_ID: optional(id),
  NOTIFICATION_SENT_TO_DESIGNATION: optional(text),
});

export type CommentDetails = ValueOf<typeof details>;

/** The `PAGE_TITLE` that makes a comment a discussion note. */
export const NOTES_PAGE = 'ADD_DISCUSSION_NOTES';

/** A discussion note, a query, or the link of an uploaded document. */
export const comment = record({ COMMENT_DETAILS: details });

export type CommentRecord = ValueOf<typeof comment>;

export const linksOf = (comments: readonly CommentRecord[]) =>
  comments.flatMap(({ COMMENT_DETAILS }) => COMMENT_DETAILS.ATTACHMENT_URL);

/** Whether both are the same comment. The time stamp isn't enough, as files of one form can share it. */
export const isSameComment = (
  { COMMENT_DETAILS: one }: CommentRecord,
  { COMMENT_DETAILS: other }: CommentRecord,
) =>
  one.CREATE_TIMESTAMP === other.CREATE_TIMESTAMP &&
  one.COMMNENTED_BY === other.COMMNENTED_BY &&
  one.COMMENT_BODY === other.COMMENT_BODY &&
  one.ATTACHMENT_URL.every((link) => other.ATTACHMENT_URL.includes(link));
