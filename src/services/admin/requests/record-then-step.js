import { inject } from '@angular/core';
import { UPDATING_SITES } from '../sites/site-looks';
import { Sites } from '../sites/sites';
import { ErrorPanel } from './error-panel';
import { olderRequest } from './older-request';
/** The update that follows a form, unless the form's own differs: `{ ...formStep(name), blanks: [] }`. */
export const formStep = (activity) => ({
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
const SAVING = { loader: 'Saving your Data...', needs: 'OK and SUCCESS' };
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
    return async (once, form) => {
        const entries = JSON.stringify(form.entries ?? form.record);
        if (entries !== latest.entries)
            latest = { entries, version: latest.version + 1 };
        const reply = await once(`record ${latest.version}`, () => request(form.operation, form.record, { ...SAVING, ...form.options }).catch((failure) => errorPanel.reject(failure)));
        form.recorded?.();
        await once(`step ${latest.version}`, () => sites.update(form.site, form.step, { ...UPDATING_SITES, limit: 0 }));
        return reply?.USER_DATA;
    };
}
