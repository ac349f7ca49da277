import { inject } from '@angular/core';
import type { Once } from '../../feedback/submitter';
import type { OlderOperation } from '../../requests/older/operations';
import { UPDATING_SITES } from '../sites/site-looks';
import type { SiteRecord } from '../sites/site-record';
import type { SiteStep } from '../sites/site-update';
import { Sites } from '../sites/sites';
import { ErrorPanel } from './error-panel';
import { olderRequest, type RequestOptions } from './older-request';

/** The update that follows a form, unless the form's own differs: `{ ...formStep(name), blanks: [] }`. */
export const formStep = (activity: string): SiteStep => ({
  activity,
  agent: 'owner',
  blanks: ['BOOK_KITCHEN_DATE'],
  // prettier-ignore
  orEmpty: [
    'SCHEDULED_DATE', 'FOLLOWUP_DATE', 'UPDATION_DATE', 'BOOK_KITCHEN_DATE', 'TECH_SITE_CHECK_DATE',
    'EXPECTED_CLOSURE_DATE',
  ],
  values: 'held',
});

export interface FormSubmission {
  operation: OlderOperation;
  record: object;
  /** What the user has entered, if the record also holds something that changes by itself, such as the time. */
  entries?: unknown;
  /** Where the record's request differs from `SAVING`. Without a `failure` title it fails in the error panel. */
  options?: RequestOptions;
  /** Hears that the record is stored, before the step is sent. */
  recorded?: () => unknown;
  site: SiteRecord;
  step: SiteStep;
}

const SAVING: RequestOptions = { loader: 'Saving your Data...', needs: 'OK and SUCCESS' };

/**
 * Gives the `send` of a form that posts its record and then records its step on the site:
 * `this.submit({ send: (once) => this.recordThenStep(once, { … }), done })`. It tells its failures, and resolves with
 * the `USER_DATA` of the record's reply. A retry posts the record again only if the entries have changed.
 */
export function recordThenStep() {
  const request = olderRequest();
  const sites = inject(Sites);
  const errorPanel = inject(ErrorPanel);
  let latest = { entries: '', version: 0 };

  return async (once: Once, form: FormSubmission): Promise<unknown> => {
    const entries = JSON.stringify(form.entries ?? form.record);
    if (entries !== latest.entries) latest = { entries, version: latest.version + 1 };

    const reply = await once(`record ${latest.version}`, () =>
      request(form.operation, form.record, { ...SAVING, ...form.options }).catch((failure: unknown) =>
        errorPanel.reject(failure),
      ),
    );
    form.recorded?.();
    await once(`step ${latest.version}`, () =>
      sites.update(form.site, form.step, { ...UPDATING_SITES, limit: 0 }),
    );
    return reply?.USER_DATA;
  };
}
