import { paramValueLists } from '../../requests/param-value';
import type { Held } from '../../values/held';
import type { SiteRecord } from './site-record';

type Site = Pick<SiteRecord, 'SITE_ID' | 'CUST_ID'>;

function query(AGENT_CODE: string, filter: Record<string, Held>) {
  const texts = Object.entries(filter).map(([member, value]) => [member, String(value ?? '')]);
  return { AGENT_CODE, ...paramValueLists(Object.fromEntries(texts) as object) };
}

/** The bodies of the site lookups. `dealer` is the stored `USERID`. */
export const siteQuery = {
  one: (dealer: string, { SITE_ID }: Site) => query(dealer, { AGENT_CODE: dealer, SITE_ID }),
  all: (dealer: string) => query(dealer, { AGENT_CODE: dealer }),
  /** `getSiteForVisits` also takes several stages, joined by ",". */
  ofStage: (dealer: string, CURRENT_STAGE: string) => ({
    ...query(dealer, { AGENT_CODE: dealer, CURRENT_STAGE }),
    CURRENT_STAGE,
  }),
  /** `day` is spelt "YYYYMMDD". */
  onDay: (dealer: string, day: string) => query(dealer, { SCHEDULED_DATE: day, FOLLOWUP_DATE: day }),
  history: (dealer: string, { SITE_ID, CUST_ID }: Site) => query(dealer, { SITE_ID, CUST_ID }),
  requirementForm: (dealer: string, { SITE_ID }: Site) => query(dealer, { SITE_ID }),
};

// prettier-ignore
const SEARCHED = [
  'AGENT_CODE', 'SITE_ID', 'MOBILE_NUMBER_PRIMARY', 'CUSTOMER_NAME', 'EMAIL', 'BILLING_NAME', 'BILLING_ADDRESS',
  'ADDRESS', 'PROJECT_TYPE', 'SITE_TYPE', 'CURRENT_STAGE', 'OWNER', 'CRM_LEAD_NUMBER', 'LAST_UPDATE_ACTIVITY',
  'TOTAL_SITE_VALUE', 'MONEY_RECEIVED', 'LAST_UPDATED_BY', 'CREATED_BY', 'PCODE', 'SQ_NAME', 'SQ_ID',
  'ADVANCE_AMOUNT_RECEIVED', 'REMARKS', 'SOURCE_OF_LEAD', 'BUDGET', 'IBNUMBER',
] as const;

type SiteSearchRecord = Record<(typeof SEARCHED)[number], string>;
export type SearchedMember = 'SITE_ID' | 'MOBILE_NUMBER_PRIMARY' | 'CUSTOMER_NAME' | 'SQ_NAME';

/** Searches one `member` for a text. Names go in lower case, in which the service compares them. */
export function siteSearch(AGENT_CODE: string, member: SearchedMember, text: string): SiteSearchRecord {
  const empty = Object.fromEntries(SEARCHED.map((name) => [name, ''])) as SiteSearchRecord;
  return { ...empty, AGENT_CODE, [member]: member.endsWith('_NAME') ? text.toLowerCase() : text };
}
