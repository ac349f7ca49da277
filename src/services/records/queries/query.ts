import type { CommentDetails, CommentRecord } from '../documents/comment';

/** What makes a comment a query. */
export const QUERY_KIND = { COMMENT_TITLE: 'Query', PAGE_TITLE: 'QUERIES' } as const;

/** A question to another team, or its answer. Those of the administrator build name no author. */
export interface QueryComment extends CommentRecord {
  COMMENT_DETAILS: CommentDetails & {
    QUERY_STATUS?: 'New' | 'Read';
    /** Absent from the D&O approval's "Back To Designer", which is stored before its notification. */
    NOTIFICATION_ID?: string;
  };
}

/** It names no comment: it marks all of a lead's queries. */
export interface QueryStatusUpdate {
  COMMENT_DETAILS: Pick<CommentDetails, 'APP_ID' | 'APP_VERSION' | 'BLOCK_ID'> &
    typeof QUERY_KIND & { QUERY_STATUS: 'Read' };
}
