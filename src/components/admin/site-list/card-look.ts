import type { SiteRecord } from '@services/admin/sites/site-record';

export type Cell = readonly [label: string, value: string];

/** What the cards of one list show and offer. */
export interface CardLook {
  /** Whether a site of another group gets a grey card, or none. */
  greyCards: boolean;
  /** "crmCell" is the number under its caption, or the words that there is none. */
  thirdCell: 'source' | 'crmNumber' | 'crmCell';
  sqName: boolean;
  dealerCode?: boolean;
  /** What these cards show of a site besides what all cards do. */
  cells?: readonly ((site: SiteRecord) => Cell)[];
  stageBadge?: boolean;
  /** A "dot" tells of new queries, a "mark" is the icon that takes no tap, and a "button" takes one. */
  queries?: 'dot' | 'mark' | 'button';
  canBeLost: boolean;
  withoutCall?: boolean;
}

export type Tone = 'white' | 'red' | 'yellow' | 'green' | 'grey';

const TONES = new Map<unknown, Tone>([
  ['NO COLOR', 'white'],
  ['RED', 'red'],
  ['YELLOW', 'yellow'],
  ['GREEN', 'green'],
]);

/** The colour of a site's card, or nothing where it gets no card. A viewer without a group gets none at all. */
export function toneOf(site: SiteRecord, ownGroup: string | undefined, look: CardLook): Tone | undefined {
  if (!ownGroup) return undefined;
  if (site.OWNER_GROUP === ownGroup) return TONES.get(site.COLOR_CODE);
  return look.greyCards ? 'grey' : undefined;
}
