import type { CommentDetails } from '../../src/services/records/documents/comment.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { Unread } from '../../src/services/requests/reader.ts';
import { stamp } from '../dates.ts';
import { samplePdf } from '../sample-pdf.ts';
import type { Store } from '../store/store.ts';
import { seedFile } from './pictures.ts';

/** Adds a comment to a lead: a discussion note of its designer, unless told otherwise. */
export function seedComment(store: Store, lead: LeadInfo, given: Unread<CommentDetails>): void {
  const written = given.CREATE_TIMESTAMP ?? stamp();
  store.comments.push({
    COMMENT_DETAILS: {
      LOCATION: ',',
      APP_ID: 'ZIVAV',
      APP_VERSION: '1.0.0',
      WEB_URL: '',
      COMMENT_ID: '1',
      KEYS: [],
      PEOPLE_TAG: [],
      COMMENT_TAG: [],
      ATTACHMENT_URL: [],
      COMMENT_BODY: '',
      COMMENT_TITLE: 'TEST',
      PAGE_TITLE: 'ADD_DISCUSSION_NOTES',
      COMMENT_TYPE: lead.CURRENT_STAGE,
      BLOCK_ID: lead.SITE_ID,
      COMMNENTED_BY: lead.AGENT_CODE,
      COMMENTED_BY_USER: lead.DSS_NAME,
      CREATE_TIMESTAMP: written,
      UPDATE_TIMESTAMP: written,
      ...given,
    } as CommentDetails,
  });
}

/** The keys of a comment on a lead: the customer's and the site's ids, and then the given ones, by type. */
export const keysOf = ({ CUST_ID, SITE_ID }: LeadInfo, keys: Record<string, string | undefined>) =>
  Object.entries({ CUST_ID, SITE_ID, ...keys }).map(([TYPE, ID]) => ({ ID: ID ?? '', TYPE }));

/** Gives a lead a design document in a group such as "RORI_DRAWING". */
export function seedDocument(
  store: Store,
  lead: LeadInfo,
  COMMENT_BODY: string,
  given: Unread<CommentDetails>,
  keys: Record<string, string> = {},
): void {
  seedComment(store, lead, {
    COMMENT_TITLE: 'DC_DOCUMENTS',
    COMMENT_BODY,
    PAGE_TITLE: 'DesigndetailviewPage',
    KEYS: keysOf(lead, { UPLOADED_BY: lead.AGENT_CODE, STATUS: 'PENDING', ...keys }),
    ...given,
  });
}

const FIRST_NOTES = [
  'Visited the store with family. Wants an L-shaped kitchen with a tall unit; budget about 3.5 lakh.',
  'Flat possession is next month. Call after 6 pm only.',
  'Came through a neighbour in the same society, and wants the same drawers.',
];

function seedNotes(store: Store, lead: LeadInfo, number: number): void {
  const firstDay = lead.CREATION_DATE?.slice(0, 10).replaceAll('-', '');
  seedComment(store, lead, {
    COMMENT_BODY: FIRST_NOTES[number % FIRST_NOTES.length],
    CREATE_TIMESTAMP: `${firstDay}113500`,
  });
  seedComment(store, lead, {
    COMMENT_BODY: 'Liked these two finishes. Will decide after seeing the samples in daylight.',
    ATTACHMENT_URL: [seedFile(store, lead, 'walnut-kitchen'), seedFile(store, lead, 'blue-kitchen')],
    CREATE_TIMESTAMP: `${firstDay}171000`,
  });
}

function seedEvidence(store: Store, lead: LeadInfo): void {
  const bytes = samplePdf([
    'Site readiness',
    `Site ${lead.SITE_ID}`,
    'Plumbing, wiring and tiling are complete.',
  ]);
  seedComment(store, lead, {
    COMMENT_TITLE: 'SITE_READINESS_DOCUMENT',
    COMMENT_BODY: lead.PROJECT_TYPE,
    PAGE_TITLE: 'SitereadinessformPage',
    ATTACHMENT_URL: [seedFile(store, lead, { name: 'site-readiness.pdf', bytes })],
  });
}

/** Gives every second lead notes, and evidence of the site's readiness once its installation has begun. */
export function seedComments(store: Store): void {
  for (const lead of store.leads) {
    const number = Number(lead.SITE_ID);
    if (number % 2) continue;
    seedNotes(store, lead, number);
    if (lead.INSTALLATION_PHASE) seedEvidence(store, lead);
  }
}
