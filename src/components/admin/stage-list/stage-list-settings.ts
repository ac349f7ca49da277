import type { HomeScreen } from '@services/admin/back-rules';
import type { RequestOptions } from '@services/admin/requests/older-request';
import type { SiteRecord } from '@services/admin/sites/site-record';
import type { Navigation } from '@services/navigation/navigation';
import type { CardLook } from '../site-list/card-look';
import type { FloatingEntry } from '../site-list/floating-menu.component';
import { SEARCH_HINT } from '../site-list/list-search.component';

/** What differs from stage to stage. A list spreads `STAGE_LIST` and names its differences. */
export interface StageListSettings {
  title: string;
  stage: string;
  /** Opens a site's detail screen. */
  open: (navigation: Navigation, site: SiteRecord) => unknown;
  floating?: readonly FloatingEntry[];

  request: 'getSiteStatus' | 'get100SiteNow';
  /** What counts as success when the list or the lost reasons are read, and when a site is marked as lost. */
  needs?: RequestOptions['needs'];
  /** Whether the numbers of new queries are read along with the list. */
  counts: boolean;
  /** Keeps the loader "Getting Leads..." until the reply comes, and not for 30 seconds at most. */
  waitsForList?: boolean;
  searchHint: string;

  /**
   * The group whose sites get coloured cards. It is either the same for everybody, or depends on the user's
   * designation; a designation without a group sees no cards.
   */
  ownGroup: string | Partial<Record<string, string>>;
  card: CardLook;
  /** For cards with a query button: the name under which `QueriesPage` knows the list. */
  queriesFrom?: string;
  /** The alert that the query button of a grey card shows, in place of the queries. */
  pendingAlert?: string;
  lost: { noReason: string; loader: string; done: string };

  /** What the device's Back does. */
  back: 'nothing' | 'logOff' | { opens: HomeScreen } | { asksFor: HomeScreen };
}

export const STAGE_LIST = {
  request: 'getSiteStatus',
  counts: true,
  searchHint: SEARCH_HINT,
  ownGroup: 'DESIGNER',
  card: { greyCards: true, thirdCell: 'crmCell', sqName: true, queries: 'button', canBeLost: true },
  lost: {
    noReason: 'Lost reason is mandatory',
    loader: 'Updating Sites...',
    done: 'Site updated successfully !',
  },
  back: { asksFor: 'NotificationPage' },
} satisfies Partial<StageListSettings>;

/** What the home list and the list of all leads share. */
export const LEAD_LIST = {
  ...STAGE_LIST,
  title: 'Lead Capture',
  stage: 'LEAD_CREATION',
  open: (navigation, param1): unknown => navigation.push('LeadcapturedetailPage', { param1 }),
  waitsForList: true,
  card: { greyCards: false, thirdCell: 'source', sqName: true, canBeLost: true },
  lost: { ...STAGE_LIST.lost, done: 'Lead moved to lost successfully !' },
} satisfies Partial<StageListSettings>;
