import type { CommentRecord } from '../../src/services/records/comment.ts';
import { type Area, filterOf, ok } from '../area.ts';

export const comments: Area = {
  operations: {
    'POST /api/front-line/GET_COMMENT2': ({ store, body }) => {
      const filter = Object.entries(filterOf(body as object));
      const found = store.comments.filter(({ COMMENT_DETAILS }) =>
        filter.every(([field, value]) => String(Reflect.get(COMMENT_DETAILS, field)) === value),
      );
      return ok(found.length ? found : [{}]);
    },

    'POST /api/front-line/ADD_COMMENT2': ({ store, body }) => {
      store.comments.push(body as CommentRecord);
      return ok('Comment added successfully');
    },
  },
};
