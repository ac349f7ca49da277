import { list, needed, optional, record, text, type ValueOf } from '../../requests/reader';
import { leadFields } from '../leads/lead-reader';

const designer = { FIRST_NAME: optional(text), LAST_NAME: optional(text) };

/** The members of a site on a desk, also for the readers of rows that have further members. */
export const deskFields = {
  ...leadFields,
  // A row without this id could be neither opened nor assigned.
  SITE_ID: needed(text),
  ...designer,
  STORE_NAME: optional(text),
  VERTICAL: optional(text),
};

export const deskSite = record(deskFields);

/** A site on a desk, with its designer's name. The detail screen works on this row, not on the lead. */
export type DeskSiteRow = ValueOf<typeof deskSite>;

const deskUser = record({ USERNAME: text, ...designer });

export type DeskUser = ValueOf<typeof deskUser>;

export const personName = ({ FIRST_NAME, LAST_NAME }: Omit<DeskUser, 'USERNAME'>) =>
  `${FIRST_NAME ?? ''} ${LAST_NAME ?? ''}`;

/** The reply that names a desk's members. */
export const deskMembers = record({ MASTER: list(deskUser) });
