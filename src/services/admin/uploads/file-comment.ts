import type { CommentDetails } from '../../records/documents/comment';
import type { Held } from '../../values/held';

/** What differs from screen to screen. `FileComments` adds the link, the time, the position and the app. */
// prettier-ignore
export type FileComment = Pick<
  CommentDetails,
  | 'BLOCK_ID' | 'COMMENT_TITLE' | 'COMMENT_BODY' | 'COMMENT_TYPE' | 'COMMENT_TAG' | 'KEYS' | 'PEOPLE_TAG'
  | 'PAGE_TITLE' | 'COMMNENTED_BY' | 'COMMNENTED_BY_DESIGNATION'
>;

/**
 * The site that a comment belongs to: the site itself, or an order that has these members of it. What is
 * missing is sent as "".
 */
export type CommentedSite = Partial<
  Record<'SITE_ID' | 'CUST_ID' | 'CUSTOMER_NAME' | 'OWNER' | 'CURRENT_STAGE' | 'SITE_TYPE', Held>
>;

export interface SiteFiling {
  title: string;
  body: string;
  page: string;
  /** Who writes the comment. */
  by: Held;
  /** The comment's type: the site's stage, unless given. */
  type?: string;
  /** The tags after those of the stage and the site's type. Without them, the body is the only one. */
  tags?: string[];
  /** The keys after those of the customer and the site, each under its `TYPE`. `pendingKeys` unless given. */
  keys?: Record<string, Held>;
}

const text = (value: Held) => String(value ?? '');

export const pendingKeys = (site: CommentedSite) => ({ UPLOADED_BY: site.OWNER, STATUS: 'PENDING' });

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
