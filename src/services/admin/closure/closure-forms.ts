import { inject, Injectable } from '@angular/core';
import { FORM_STEPS } from '../../records/closure/closure';
import type { Presence } from '../../writes/only-one';
import { hasStep, historyRows } from '../sites/site-history';
import type { SiteRecord } from '../sites/site-record';
import { Sites } from '../sites/sites';

/** A site has one job completion form and one job card. The service gives neither back, so their steps tell. */
@Injectable({ providedIn: 'root' })
export class ClosureForms {
  private readonly sites = inject(Sites);

  presence(site: SiteRecord, form: 'jobCompletion' | 'jobCard'): Presence<true> {
    const steps = async () => historyRows(await this.sites.history(site), 'SITE_CLOSURE');
    return { stored: async () => hasStep(await steps(), FORM_STEPS[form]) || undefined };
  }
}
