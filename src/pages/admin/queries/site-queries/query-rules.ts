import { designerOf, type Holder } from '@services/admin/queries/hand-over';
import { historyRows } from '@services/admin/sites/site-history';
import type { SiteHistoryBundle, SiteRecord } from '@services/admin/sites/site-record';
import { textOf } from '@services/values/held';

interface QueryContext {
  site: SiteRecord;
  /** Empty while it has not been read. The site then goes to the whole team, and not to one member. */
  history: SiteHistoryBundle;
  USERID: string;
}

export interface QueryRule {
  callers: readonly string[];
  /** The owner group that the site must have. Without it, the rule is for every group. */
  heldBy?: string;
  /** The team that gets the site, as the confirmation names it. */
  team: string;
  /** The designations between which the notification is sent. */
  from: string;
  to: string;
  author: 'USERID' | 'PCode';
  holder: (context: QueryContext) => Holder;
}

export const BOOK_KITCHEN_DETAIL = 'BookkitchendetailPage';
const APPROVAL = ['DnoSitesPage', 'DnoSiteDetailPage'];
const LOGGING = ['OlSitesPage', 'OlSiteDetailPage'];
const TECH_CHECK_PASSED: unknown[] = ['HO_TECHCHECK_REQUEST_APPROVED', 'BY_PASS_HO_TECH_CHECK'];

const memberOr = (row: SiteRecord | undefined, OWNER_GROUP: string): Holder => ({
  OWNER: textOf(row?.OWNER) || OWNER_GROUP,
  OWNER_GROUP,
});

/** Whether the dealer had the site after this step. An administrator's `USERID` isn't that of the dealer. */
const isDealers = ({ OWNER }: SiteRecord, { site, USERID }: QueryContext) =>
  OWNER === USERID || OWNER === site.AGENT_CODE;

const designCentre = (context: QueryContext) =>
  memberOr(
    historyRows(context.history, 'DESIGN').findLast((row) => !isDealers(row, context)),
    'DC',
  );

const decidingBookingRow = (context: QueryContext) =>
  historyRows(context.history, 'BOOK_KITCHEN').findLast(
    (row) => !isDealers(row, context) || TECH_CHECK_PASSED.includes(row.LAST_UPDATE_ACTIVITY),
  );

function techCheckOrLogging(context: QueryContext): Holder {
  const row = decidingBookingRow(context);
  return memberOr(row, row?.LAST_UPDATE_ACTIVITY === 'LOG_ORDER' ? 'OL' : 'TC');
}

const orderLogging = ({ history }: QueryContext) =>
  memberOr(
    historyRows(history, 'ORDER_LOGGING').findLast((row) => row.LAST_UPDATE_ACTIVITY === 'OL_RE-ASSIGNMENT'),
    'OL',
  );

const approver = () => memberOr(undefined, 'D&O');
const designer = ({ site }: QueryContext) => designerOf(site);

/** Who gets the site after a query. The first rule that fits counts. */
// prettier-ignore
const RULES: QueryRule[] = [
  { callers: ['DesigndetailviewPage'], team: 'DC Team', from: 'DESIGNER', to: 'DC', author: 'USERID', holder: designCentre },
  { callers: [BOOK_KITCHEN_DETAIL], team: 'HO Techcheck Team', from: 'DESIGNER', to: 'TC', author: 'USERID', holder: techCheckOrLogging },
  { callers: APPROVAL, heldBy: 'DESIGNER', team: 'D&O', from: 'DESIGNER', to: 'DNO', author: 'USERID', holder: approver },
  { callers: APPROVAL, heldBy: 'D&O', team: 'Designer', from: 'DNO', to: 'DESIGNER', author: 'PCode', holder: designer },
  { callers: APPROVAL, team: 'Designer', from: 'DNO', to: 'DESIGNER', author: 'USERID', holder: designer },
  { callers: LOGGING, heldBy: 'DESIGNER', team: 'Order Logging Team', from: 'DESIGNER', to: 'OL', author: 'USERID', holder: orderLogging },
  { callers: LOGGING, heldBy: 'OL', team: 'Designer', from: 'OL', to: 'DESIGNER', author: 'PCode', holder: designer },
  { callers: LOGGING, team: 'Designer', from: 'OL', to: 'DESIGNER', author: 'USERID', holder: designer },
];

/** The rule for a query from this caller. Gives nothing if no query can be raised from there. */
export function queryRule(caller: string | undefined, site: SiteRecord): QueryRule | undefined {
  return RULES.find(
    ({ callers, heldBy }) => callers.includes(caller ?? '') && (!heldBy || heldBy === site.OWNER_GROUP),
  );
}

/** After the tech check of a booked kitchen, no team takes a query until the order is logged. */
export const mustLogOrderFirst = (context: QueryContext) =>
  TECH_CHECK_PASSED.includes(decidingBookingRow(context)?.LAST_UPDATE_ACTIVITY);
