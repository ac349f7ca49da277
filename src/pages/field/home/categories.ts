/** The groups of leads that the dashboard counts: their names in the services, with their labels. */
export const CATEGORY_LABELS = {
  hot: 'Hot Leads',
  hota: 'HOT F/A Leads',
  warm: 'Warm Leads',
  cold: 'Cold Leads',
  ol_pending: 'OL Pending > 15 Days',
  UNPLANNED_SITE: 'Unplanned Sites',
  SITE_CROSSED_30DAYS: 'No of Sites Crossed 30 Days',
  NEXT_3DAYS_CARPENTER_VISIT: 'Next 3 Days Planned Carpenter Visits',
  SITE_CLOSURE_10DAYS: 'JCF Pending > 10 Days',
  MISCELLANEOUS: 'Miscellaneous',
  HANDED_OVER_JCF_PENDING: 'Handed Over JCF Pending',
};

export type Category = keyof typeof CATEGORY_LABELS;
