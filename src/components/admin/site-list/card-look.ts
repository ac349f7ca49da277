import type { SiteRecord } from '@services/admin/sites/site-record';
import { dayText } from '@services/values/dates';
import { textOf } from '@services/values/held';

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

function thirdCell(site: SiteRecord, { thirdCell: kind }: CardLook): Cell {
  if (kind === 'source') return ['Source of Lead', textOf(site.SOURCE_OF_LEAD)];
  if (kind === 'crmCell' && site.CRM_LEAD_NUMBER === '') return ['', 'CRM_ID Not Uploaded'];
  return [kind === 'crmCell' ? 'CRM_ID' : 'CRM Number', textOf(site.CRM_LEAD_NUMBER)];
}

/** The values in the body of a site's card. */
export function cellsOf(site: SiteRecord, tone: Tone, look: CardLook): Cell[] {
  const isGrey = tone === 'grey';
  return [
    ['Project Type', textOf(site.PROJECT_TYPE)],
    [isGrey ? 'Site ID' : 'Site Id', textOf(site.SITE_ID)],
    isGrey ? ['Follow up date', dayText(site.FOLLOWUP_DATE_FORMATED, 'name')] : thirdCell(site, look),
    ...(look.cells ?? []).map((cell) => cell(site)),
    ...(isGrey && textOf(site.IBNUMBER) ? [['IB-NUMBER', textOf(site.IBNUMBER)] as const] : []),
  ];
}
