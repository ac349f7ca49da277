import type { CustomerUpdateRecord } from '@services/admin/lead-capture/site-customers';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { prefilled } from '@services/records/leads/lead-form';
import { asItCame } from '@services/requests/reader';
import { isAbsent, textOf } from '@services/values/held';
import { noneLeft } from '@services/values/none-left';
import type { Check } from '@services/writes/submitter';

export interface Names {
  SQ_NAME: string;
  BILLING_NAME: string;
}

export const NAMES = prefilled((site?: SiteRecord): Names => ({
  SQ_NAME: String(site?.SQ_NAME ?? ''),
  BILLING_NAME: String(site?.BILLING_NAME ?? ''),
}));

const isName = (text: string) => !isAbsent(text.trim()) && text.trim() !== 'undefined';

export const nameChecks = ({ SQ_NAME, BILLING_NAME }: Names): Check[] => [
  [isName(SQ_NAME), "SQ_Name can't be empty"],
  [isName(BILLING_NAME), "Billing Name can't be empty"],
];

export function customerUpdateRecord(
  site: SiteRecord,
  { SQ_NAME, BILLING_NAME, ...others }: Names,
): CustomerUpdateRecord {
  noneLeft(others);
  const { AGENT_CODE, CUST_ID, SITE_ID, CRM_LEAD_NUMBER } = asItCame(site);
  const names = { SQ_NAME: SQ_NAME.trim(), BILLING_NAME: BILLING_NAME.trim() };
  return { AGENT_CODE, CUST_ID, SITE_ID, ...names, CRM_LEAD_NUMBER };
}

/** The CRM lead number as a text. While there is none, the service gives an empty text. */
export const crmText = (id: SiteRecord['CRM_LEAD_NUMBER']) => (id === '' ? 'N/A' : textOf(id));
