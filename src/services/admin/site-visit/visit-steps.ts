import { hasStep } from '../sites/site-history';
import type { SiteRecord } from '../sites/site-record';

/** Here, or by the designer in the field, who leaves no such step. */
export const areChargesRecorded = (site: SiteRecord, steps: readonly SiteRecord[]) =>
  site.MONEY_COLLECTED_YN === 'YES' || hasStep(steps, 'COLLECT_SITE_VISIT_CHARGES');

/** What counts as success in the updates around a site visit. */
export const VISIT_LOOK = { needs: 'OK and SUCCESS' } as const;
