import { format } from 'date-fns';
import type { LeadInfo } from '../../../../src/services/records/leads/lead.ts';
import { day } from '../../../dates.ts';

/** A lead with the members that only the administrator build knows. */
export interface StoredSite extends LeadInfo {
  /** Only seeds set a colour. Without one, it follows from the target date. */
  COLOR_CODE?: string;
  IBNUMBER?: string;
  BUDGET?: string;
  SQ_ID?: string;
  CONFIRMED_READY_DATE?: string;
  SO_DUE_DATE?: string;
  PENDING_AMOUNT_FLAG?: string;
  PACKING_LIST?: string;
  USABLE_DATE_FORMATTED?: string;
  JOB_COMPLETION_DATE_FORMATTED?: string;
}

function colourOf({ TARGET_SLA_DATE: target }: LeadInfo): string {
  if (!target) return 'NO COLOR';
  if (target < day()) return 'RED';
  if (target <= day(2)) return 'YELLOW';
  return target <= day(7) ? 'NO COLOR' : 'GREEN';
}

/** A site, or a row of its history, as the administrator build reads it. */
export function siteRow(site: StoredSite) {
  return {
    COLOR_CODE: colourOf(site),
    IBNUMBER: '',
    BUDGET: '',
    SCHEDULED_DATE_FORMATED: site.SCHEDULED_DATE,
    FOLLOWUP_DATE_FORMATED: site.FOLLOWUP_DATE,
    KITCHEN_READY_DATE_FORMATED: site.KITCHEN_READY_DATE,
    EXPECTED_CLOSURE_DATE_FORMATTED: site.EXPECTED_CLOSURE_DATE,
    TECH_SITE_CHECK_DATE_FORMATED: site.TECH_SITE_CHECK_DATE,
    CONFIRMED_READY_DATE_FORMATED: site.CONFIRMED_READY_DATE,
    ...site,
    UPDATION_DATE_FORMATED: site.UPDATION_DATE ? format(new Date(site.UPDATION_DATE), 'dd-MMM-yyyy') : '',
  };
}

/** The rows of a list's reply, each with its position as `INDEX`. */
export const siteRows = (sites: StoredSite[]) => sites.map((site, INDEX) => ({ ...siteRow(site), INDEX }));
