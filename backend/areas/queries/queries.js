import { ok } from "../../area.js";
import { seedThreads } from "./sample-threads.js";
export const queries = {
    operations: {
        'POST /api/front-line/UPDATE_QUERY_STATUS_COMMENT': ({ store, body }) => {
            const { BLOCK_ID, PAGE_TITLE, QUERY_STATUS } = body.COMMENT_DETAILS;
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
