import type { SiteRecord } from '@services/admin/sites/site-record';
import { textOf } from '@services/values/held';
import { plainMobile } from '@services/values/patterns';
import { arrayFilter } from '@services/values/sorting';

export type SiteOrder = 'Name' | 'Stage' | 'Date';

const SEARCHED = ['CUSTOMER_NAME', 'SITE_ID', 'MOBILE_NUMBER_PRIMARY', 'SQ_NAME', 'CRM_LEAD_NUMBER'] as const;
const RANKED_STAGES = ['LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN', 'ORDER_LOG'];

/** The sites that contain a text. Blanks in it count, but a text of nothing but blanks finds every site. */
export function sitesContaining(
  sites: readonly SiteRecord[],
  text: string,
  searched: readonly (typeof SEARCHED)[number][] = SEARCHED,
): readonly SiteRecord[] {
  if (!text.trim()) return sites;
  const wanted = plainMobile(text).toLowerCase();
  return sites.filter((site) =>
    searched.some((member) => textOf(site[member]).toLowerCase().includes(wanted)),
  );
}

/** Sorts sites by name, by stage (stages without a rank last) or by date (newest first). Gives a new list. */
export function sortedSites(sites: readonly SiteRecord[], order: SiteOrder): SiteRecord[] {
  if (order === 'Stage') {
    const rank = (site: SiteRecord) =>
      RANKED_STAGES.indexOf(textOf(site.CURRENT_STAGE)) + 1 || RANKED_STAGES.length + 1;
    return sites.toSorted((one, other) => rank(one) - rank(other));
  }
  const keys = sites.map((site) => ({
    site,
    CUSTOMER_NAME: textOf(site.CUSTOMER_NAME),
    CREATION_DATE: textOf(site.CREATION_DATE),
  }));
  return arrayFilter(order === 'Name' ? 'name' : 'date', keys).map(({ site }) => site);
}
