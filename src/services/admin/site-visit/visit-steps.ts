import { hasStep } from '../sites/site-history';
import type { SiteRecord } from '../sites/site-record';

/** Whether the charges are recorded. The field app leaves no step for that, but sets `MONEY_COLLECTED_YN`. */
export const areChargesRecorded = (site: SiteRecord, steps: readonly SiteRecord[]) =>
  site.MONEY_COLLECTED_YN === 'YES' || hasStep(steps, 'COLLECT_SITE_VISIT_CHARGES');

/** What counts as success in the updates around a site visit. */
export const VISIT_LOOK = { needs: 'OK and SUCCESS' } as const;
