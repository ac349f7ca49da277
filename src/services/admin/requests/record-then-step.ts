import { inject } from '@angular/core';
import type { Once } from '../../feedback/submitter';
import { Toasts } from '../../feedback/toasts';
import type { OlderStoring } from '../../requests/older/operations';
import type { ApiResponse } from '../../requests/replies';
import type { Presence } from '../../writes/only-one';
import { UPDATING_SITES } from '../sites/site-looks';
import type { SiteRecord } from '../sites/site-record';
import type { SiteStep } from '../sites/site-update';
import { Sites, type StepOn } from '../sites/sites';
import { ErrorPanel } from './error-panel';
import { olderWrite, type RequestOptions } from './older-request';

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

export interface FormSubmission<Stored> {
  operation: OlderStoring;
  record: object;
  /** What the user has entered, if the record also holds something that changes by itself, such as the time. */
  entries?: unknown;
  /** A changed form may follow an earlier one, in whose place it goes. */
  replaces?: boolean;
  /** Looks whether the record is stored, after a reply that was lost. */
  find?: () => Promise<ApiResponse | undefined>;
  /** In place of `find`, for a form that a site has only once: how to read it. */
  onlyOne?: Presence<Stored>;
  /** Where the record's request differs from `SAVING`. Without a `failure` title it fails in the error panel. */
  options?: RequestOptions;
  /** Hears that the record is stored, before the step is sent. */
  recorded?: () => unknown;
  site: SiteRecord;
  /** A function, where it takes more from the site than its own values. */
  step: SiteStep | StepOn;
}

const SAVED_BEFORE = 'This had been saved before you changed it. Your change was not saved.';

const SAVING: RequestOptions = { loader: 'Saving your Data...', needs: 'OK and SUCCESS' };

/**
 * Gives the `send` of a form that stores its record and then records its step on the site:
 * `this.submit({ send: (once) => this.recordThenStep(once, { … }), done })`. It tells its failures, and resolves with
 * the `USER_DATA` of the record's reply. After a failed step, a retry stores the record again only if the entries have
 * changed, and never one that a site has only once.
 */
export function recordThenStep() {
  const store = olderWrite();
  const sites = inject(Sites);
  const toasts = inject(Toasts);
  const errorPanel = inject(ErrorPanel);
  let latest = { entries: '', version: 0 };

  return async <Stored = unknown>(once: Once, form: FormSubmission<Stored>): Promise<unknown> => {
    const { operation, record, replaces, find, onlyOne, site, step } = form;
    const entries = JSON.stringify(form.entries ?? record);
    if (entries !== latest.entries) latest = { entries, version: latest.version + 1 };
    const version = onlyOne ? '' : latest.version;

    const { USER_DATA, storedEntries } = await once(`record ${version}`, async () => {
      const { activity: kind } = typeof step === 'function' ? step(site) : step;
      const write = { kind, operation, record, replaces };
      const checks = onlyOne
        ? sites.onlyOne(site, onlyOne)
        : { before: async () => void (await sites.stillWhere(site)), find };
      const reply = await store(site.SITE_ID, { ...write, ...checks }, { ...SAVING, ...form.options }).catch(
        (failure: unknown) => errorPanel.reject(failure),
      );
      return { ...reply, storedEntries: entries };
    });
    form.recorded?.();
    await once(`step ${version}`, () => sites.update(site, step, { ...UPDATING_SITES, limit: 0 }));
    if (storedEntries !== entries) toasts.showToast(SAVED_BEFORE);
    return USER_DATA;
  };
}
