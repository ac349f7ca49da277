import type { CommentRecord } from '../../../src/services/records/documents/comment.ts';
import { type Area, ok } from '../../area.ts';
import { seedThreads } from './sample-threads.ts';

export const queries: Area = {
  operations: {
    'POST /api/front-line/UPDATE_QUERY_STATUS_COMMENT': ({ store, body }) => {
      const { BLOCK_ID, PAGE_TITLE, QUERY_STATUS } = (body as CommentRecord).COMMENT_DETAILS;
      for (const { COMMENT_DETAILS: comment } of store.comments) {
        if (comment.PAGE_TITLE === PAGE_TITLE && String(comment.BLOCK_ID) === String(BLOCK_ID)) {
          comment.QUERY_STATUS = QUERY_STATUS;
        }
      }
      return ok('Query status updated');
    },
  },

  seed: seedThreads,
};
