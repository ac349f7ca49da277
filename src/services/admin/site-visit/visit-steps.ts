import { inject, Injectable } from '@angular/core';
import type { RequestOptions } from '../requests/older-request';
import { UPDATING_SITES } from '../sites/site-looks';
import type { SiteRecord } from '../sites/site-record';
import { BOOKING_DATES, type SiteUpdateRecord } from '../sites/site-update';
import { Sites } from '../sites/sites';

const LOOK: RequestOptions = { ...UPDATING_SITES, needs: 'OK and SUCCESS' };

/** The updates around a site visit, which differ in their activity and in what they set. */
@Injectable({ providedIn: 'root' })
export class VisitSteps {
  private readonly sites = inject(Sites);

  record(
    site: SiteRecord,
    activity: string,
    sets: SiteUpdateRecord | ((site: SiteRecord) => SiteUpdateRecord),
    look?: RequestOptions,
  ): Promise<SiteRecord> {
    const step = { activity, agent: 'user', blanks: BOOKING_DATES, values: 'texts' } as const;
    const setsOn = (now: SiteRecord) => (typeof sets === 'function' ? sets(now) : sets);
    return this.sites.update(site, (now) => ({ ...step, sets: setsOn(now) }), { ...LOOK, ...look });
  }
}
