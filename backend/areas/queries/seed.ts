import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { QUERY_KIND } from '../../../src/services/records/queries/query.ts';
import { stamp } from '../../dates.ts';
import { seedComment } from '../../seed/comments.ts';
import { type SeedFile, seedFile } from '../../seed/pictures.ts';
import type { Store } from '../../store/store.ts';
import { nameOf } from '../../store/users.ts';

export interface SeedQuery {
  text: string;
  /** The author's designation. */
  from: string;
  /** The designation that must answer. */
  to: string;
  isNew?: boolean;
  pictures?: SeedFile[];
}

/** Gives a lead a thread, with one query a day until yesterday. All are read, except for `isNew` ones. */
export function seedQueries(store: Store, lead: LeadInfo, thread: SeedQuery[]): void {
  thread.forEach(({ text, from, to, isNew, pictures = [] }, index) => {
    const author = store.users.find(({ DESIGNATION }) => DESIGNATION === from);
    if (!author) throw new Error(`No user is a ${from}`);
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
