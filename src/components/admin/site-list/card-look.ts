import type { SiteRecord } from '@services/admin/sites/site-record';
import { dayText } from '@services/values/dates';
import { textOf } from '@services/values/held';

export type Cell = readonly [label: string, value: string];

/** What the cards of one list show and offer. */
export interface CardLook {
  /** Whether a site of another group gets a grey card. Otherwise it gets no card. */
  greyCards: boolean;
  /** "crmNumber" and "crmCell" both show the CRM number, but only "crmCell" says when there is none. */
  thirdCell: 'source' | 'crmNumber' | 'crmCell';
  sqName: boolean;
  dealerCode?: boolean;
  /** Further values that only these cards show. */
  cells?: readonly ((site: SiteRecord) => Cell)[];
  stageBadge?: boolean;
  /** How a card tells of new queries. A "button" also opens them; a "dot" and a "mark" take no tap. */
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

/** The colour of a site's card, or nothing if it gets none. A user without a group sees no cards. */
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
