/** What makes a comment a query. */
export const QUERY_KIND = { COMMENT_TITLE: 'Query', PAGE_TITLE: 'QUERIES' } as const;
