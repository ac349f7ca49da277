import type { CommentDetails } from '../documents/comment';

/** What makes a comment a query. */
export const QUERY_KIND = { COMMENT_TITLE: 'Query', PAGE_TITLE: 'QUERIES' } as const;

/** It names no comment: it marks all of a lead's queries. */
export interface QueryStatusUpdate {
  COMMENT_DETAILS: Pick<CommentDetails, 'APP_ID' | 'APP_VERSION' | 'BLOCK_ID'> &
    typeof QUERY_KIND & { QUERY_STATUS: 'Read' };
}
