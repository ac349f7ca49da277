import { textOf } from '../../values/held';
import type { SiteRecord } from './site-record';

const TEAMS: Partial<Record<string, string>> = {
  DC: 'the design centre',
  TC: 'the HO tech check team',
  'D&O': 'the D&O team',
  OL: 'the order logging team',
};

/** Who takes a site's steps: "the design centre", or "DL001". */
export const ownerOf = ({ OWNER, OWNER_GROUP }: SiteRecord): string =>
  TEAMS[textOf(OWNER_GROUP)] ?? TEAMS[textOf(OWNER)] ?? textOf(OWNER);
