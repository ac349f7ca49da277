import { filterOf, no, ok } from "../../area.js";
import { seedComments } from "../../seed/comments.js";
export const comments = {
    operations: {
        'POST /api/front-line/GET_COMMENT2': ({ store, body }) => {
            const filter = Object.entries(filterOf(body));
            const found = store.comments.filter(({ COMMENT_DETAILS }) => filter.every(([field, value]) => String(Reflect.get(COMMENT_DETAILS, field)) === value));
            return ok(found.length ? found : [{}]);
        },
        'POST /api/front-line/ADD_COMMENT2': ({ store, body }) => {
            store.comments.push(body);
            return ok('Comment added successfully');
        },
        'PUT /api/main/delete_document': ({ store, body }) => {
            const { IMAGE_CREATION_TIME, SITE_ID, COMMNENTED_BY } = body;
            const position = store.comments.findIndex(({ COMMENT_DETAILS: comment }) => comment.CREATE_TIMESTAMP === IMAGE_CREATION_TIME &&
                String(comment.BLOCK_ID) === String(SITE_ID) &&
                comment.COMMNENTED_BY === COMMNENTED_BY);
            if (position < 0)
                return no('No such document exist');
            store.comments.splice(position, 1);
            return ok('Document deleted successfully');
        },
    },
    seed: seedComments,
};
