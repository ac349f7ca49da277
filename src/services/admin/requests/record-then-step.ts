import { inject } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import type { OlderStoring } from '../../requests/older/operations';
import { SAVED_BEFORE } from '../../writes/only-one';
import type { Step } from '../../writes/submitter';
import { AGAIN, type Attempt, NotAgain } from '../../writes/writes';
import { historyRows, stepsNamed } from '../sites/site-history';
import type { SiteRecord } from '../sites/site-record';
import type { SiteStep } from '../sites/site-update';
import { Sites, type StepOn } from '../sites/sites';
import { ErrorPanel } from './error-panel';
import { olderWrite, type RequestOptions } from './older-request';

/** The step that follows a form. A form can change parts of it: `{ ...formStep(name), blanks: [] }`. */
export const formStep = (activity: string): SiteStep => ({
  activity,
  restsOn: ['stage'],
  agent: 'owner',
  blanks: ['BOOK_KITCHEN_DATE'],
  // prettier-ignore
  orEmpty: [
    'SCHEDULED_DATE', 'FOLLOWUP_DATE', 'UPDATION_DATE', 'BOOK_KITCHEN_DATE', 'TECH_SITE_CHECK_DATE',
    'EXPECTED_CLOSURE_DATE',
  ],
  values: 'held',
});

interface FormSubmission {
  operation: OlderStoring;
  record: object;
  /** How the request for the record differs from `SAVING`. */
  options?: RequestOptions;
  site: SiteRecord;
  /** The step on the site. It is a function if its values depend on the site as it is stored. */
  step: SiteStep | StepOn;
  /**
   * Only for a form that a site can have several of: how many it had when the user began this one. If there
   * are more by now, one may be the user's own first try, so the user is asked before another is stored.
   */
  earlier?: number;
}

const SAVING: RequestOptions = { loader: 'Saving your Data...', needs: 'OK and SUCCESS' };

/**
 * Stores a form of the closure, and then its step on the site:
 * `this.submit({ ...this.recordThenStep({ … }), done })`. No service gives such a form back, so only the step
 * in the history shows that it exists. After a failed step, a retry stores the record again only if it has
 * changed.
 */
export function recordThenStep() {
  const store = olderWrite();
  const sites = inject(Sites);
  const dialogs = inject(Dialogs);
  const errorPanel = inject(ErrorPanel);

  return ({
    operation,
    record,
    options,
    site,
    step,
    earlier,
  }: FormSubmission): Pick<Step<void>, 'kind' | 'send'> => {
    const { activity: kind, restsOn } = typeof step === 'function' ? step(site) : step;
    const entries = JSON.stringify(record);
    const count = async () => stepsNamed(historyRows(await sites.history(site), 'SITE_CLOSURE'), kind).length;

    const send: Step<void>['send'] = async (once, isHalfDone) => {
      const before = async ({ ask }: Attempt) => {
        const [forms] = await Promise.all([count(), sites.stillWhere(site, restsOn)]);
        if (forms > (earlier ?? 0) || (isHalfDone && earlier !== undefined)) await ask(AGAIN);
      };
      const existing = async () => (await count()) || undefined;
      // After a first try, the step in the history can be the user's own, whose reply was lost.
      const isFirst = earlier === undefined && !isHalfDone;
      const checks = isFirst ? sites.onlyOne(site, { existing }, restsOn) : { before };
      const storing = () =>
        store(site.SITE_ID, { kind, operation, entries: record, ...checks }, { ...SAVING, ...options }).then(
          () => true,
          (failure: unknown) => (failure instanceof NotAgain ? failure.isSame : errorPanel.reject(failure)),
        );
      const isStored = await once('record', storing, entries);
      await sites.update(site, step, { limit: 0 });
      if (!isStored) await dialogs.failureAlert(SAVED_BEFORE);
    };
    return { kind, send };
  };
}
