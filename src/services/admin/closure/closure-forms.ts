import { inject, Injectable } from '@angular/core';
import { FORM_STEPS } from '../../records/closure/closure';
import type { Presence } from '../../writes/only-one';
import { historyRows, stepsNamed } from '../sites/site-history';
import type { SiteRecord } from '../sites/site-record';
import { Sites } from '../sites/sites';

/** The forms of a site's closure. The service gives none back, so their steps in the history tell. */
@Injectable({ providedIn: 'root' })
export class ClosureForms {
  private readonly sites = inject(Sites);

  async count(site: SiteRecord, form: keyof typeof FORM_STEPS): Promise<number> {
    return stepsNamed(historyRows(await this.sites.history(site), 'SITE_CLOSURE'), FORM_STEPS[form]).length;
  }

  /** For a form that a site has only once. */
  presence(site: SiteRecord, form: 'jobCompletion' | 'jobCard'): Presence<number> {
    return { stored: async () => (await this.count(site, form)) || undefined };
  }
}
