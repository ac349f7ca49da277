import type { CommentDetails } from '../../records/documents/comment';
import type { Held } from '../../values/held';

/** What sets the comment of one screen's files apart. `FileComments` adds link, time, position and app. */
// prettier-ignore
export type FileComment = Pick<
  CommentDetails,
  | 'BLOCK_ID' | 'COMMENT_TITLE' | 'COMMENT_BODY' | 'COMMENT_TYPE' | 'COMMENT_TAG' | 'KEYS' | 'PEOPLE_TAG'
  | 'PAGE_TITLE' | 'COMMNENTED_BY' | 'COMMNENTED_BY_DESIGNATION'
>;

/** A site's row, or an order's, which carries these of its site. What it lacks goes as "". */
export type CommentedSite = Partial<
  Record<'SITE_ID' | 'CUST_ID' | 'CUSTOMER_NAME' | 'OWNER' | 'CURRENT_STAGE' | 'SITE_TYPE', Held>
>;

export interface SiteFiling {
  title: string;
  body: string;
  page: string;
  /** The commenter. */
  by: Held;
  /** The site's stage unless given. */
  type?: string;
  /** Follow those of the stage and the site's type. The body unless given. */
  tags?: string[];
  /** By their `TYPE`, in their order, after the customer's and the site's. `pendingKeys` unless given. */
  keys?: Record<string, Held>;
}

const text = (value: Held) => String(value ?? '');

export const pendingKeys = (site: CommentedSite) => ({ UPLOADED_BY: site.OWNER, STATUS: 'PENDING' });

/** The comment of a site's file. */
export function siteFileComment(site: CommentedSite, filing: SiteFiling): FileComment {
  const {
    title,
    body,
    page,
    by,
    type = site.CURRENT_STAGE,
    tags = [body],
    keys = pendingKeys(site),
  } = filing;
  const allKeys = Object.entries<Held>({ CUST_ID: site.CUST_ID, SITE_ID: site.SITE_ID, ...keys });
  return {
    BLOCK_ID: text(site.SITE_ID),
    COMMENT_TITLE: title,
    COMMENT_BODY: body,
    COMMENT_TYPE: text(type),
    COMMENT_TAG: [site.CURRENT_STAGE, site.SITE_TYPE, ...tags].map((tag) => `#${text(tag)}`),
    KEYS: allKeys.map(([TYPE, ID]) => ({ ID: text(ID), TYPE })),
    PEOPLE_TAG: [by, site.CUST_ID, site.CUSTOMER_NAME].map(text),
    PAGE_TITLE: page,
    COMMNENTED_BY: text(by),
  };
}
