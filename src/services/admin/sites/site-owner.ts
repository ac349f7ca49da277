import { TEAMS } from '../../session/designations';
import { textOf } from '../../values/held';
import type { SiteRecord } from './site-record';

export const nameOf = (site: SiteRecord): string =>
  textOf(site.CUSTOMER_NAME).trim() || `Site ${site.SITE_ID}`;

/** Who takes a site's steps: "the design centre", or "DL001". */
export const ownerOf = ({ OWNER, OWNER_GROUP }: SiteRecord): string =>
  TEAMS[textOf(OWNER_GROUP)] ?? TEAMS[textOf(OWNER)] ?? textOf(OWNER);
