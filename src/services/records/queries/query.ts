import type { CommentDetails } from '../documents/comment';

/** What makes a comment a query. */
export const QUERY_KIND = { COMMENT_TITLE: 'Query', PAGE_TITLE: 'QUERIES' } as const;

/** Marks all queries of a lead as read, so it names no single comment. */
export interface QueryStatusUpdate {
  COMMENT_DETAILS: Pick<CommentDetails, 'APP_ID' | 'APP_VERSION' | 'BLOCK_ID'> &
    typeof QUERY_KIND & { QUERY_STATUS: 'Read' };
}
