import { inject, Injectable } from '@angular/core';
import type { RequestOptions } from '../requests/older-request';
import { hasStep } from '../sites/site-history';
import type { SiteRecord } from '../sites/site-record';
import { BOOKING_DATES, type SiteStep, type SiteUpdateRecord } from '../sites/site-update';
import { Sites } from '../sites/sites';

/** Here, or by the designer in the field, who leaves no such step. */
export const areChargesRecorded = (site: SiteRecord, steps: readonly SiteRecord[]) =>
  site.MONEY_COLLECTED_YN === 'YES' || hasStep(steps, 'COLLECT_SITE_VISIT_CHARGES');

/** The updates around a site visit, which differ in their activity and in what they set. */
@Injectable({ providedIn: 'root' })
export class VisitSteps {
  private readonly sites = inject(Sites);

  record(
    site: SiteRecord,
    activity: string,
    sets: SiteUpdateRecord | ((site: SiteRecord) => SiteUpdateRecord),
    look?: RequestOptions,
    gate?: SiteStep['gate'],
  ): Promise<SiteRecord> {
    const step = { activity, agent: 'user', blanks: BOOKING_DATES, values: 'texts', gate } as const;
    const setsOn = (now: SiteRecord) => (typeof sets === 'function' ? sets(now) : sets);
    return this.sites.update(site, (now) => ({ ...step, sets: setsOn(now) }), {
      needs: 'OK and SUCCESS',
      ...look,
    });
  }
}
