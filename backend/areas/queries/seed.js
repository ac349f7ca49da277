import { QUERY_KIND } from "../../../src/services/records/queries/query.js";
import { stamp } from "../../dates.js";
import { seedComment } from "../../seed/comments.js";
import { seedFile } from "../../seed/pictures.js";
import { nameOf } from "../../store/users.js";
/** Gives a lead a thread, a query a day until yesterday. They have been read, unless told otherwise. */
export function seedQueries(store, lead, thread) {
    thread.forEach(({ text, from, to, isNew, pictures = [] }, index) => {
        const author = store.users.find(({ DESIGNATION }) => DESIGNATION === from);
        if (!author)
            throw new Error(`No user is a ${from}`);
        seedComment(store, lead, {
            ...QUERY_KIND,
            COMMENT_BODY: text,
            ATTACHMENT_URL: pictures.map((picture) => seedFile(store, lead, picture)),
            COMMNENTED_BY: author.USERNAME,
            COMMENTED_BY_USER: nameOf(author),
            CREATE_TIMESTAMP: stamp(index - thread.length).slice(0, 8) + (index % 2 ? '154000' : '111500'),
            NOTIFICATION_SENT_TO_DESIGNATION: to,
            QUERY_STATUS: isNew ? 'New' : 'Read',
        });
    });
}
