import { isAbsent, type SiteRecord } from '@services/admin/sites/site-record';
import { writeDate } from '@services/values/dates';

/** What the "Order Detail" row says. The order is complete with both of its numbers and both ready dates. */
export function orderRow(site: SiteRecord) {
  const [expected, actual] = [site.EXPECTED_READY_DATE, site.ACTUAL_READY_DATE].map((date) => writeDate(date, 'dd-MMM-yyyy'));
  return {
    note: `Expected Ready Date: ${expected}`,
    isComplete: ![site.SO_NUMBER, site.PO_NUMBER, expected, actual].some(isAbsent),
  };
}
