import { inject } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { olderSubmitter } from '../requests/older-submitter';
import { closeOnceStored } from '../sites/site-changes';
import { UPDATING_SITES } from '../sites/site-looks';
import { Sites } from '../sites/sites';
/** Closes the caller's screen once its site has gone to the design centre or past it. */
export function closeOnceDecided(site, stays) {
    closeOnceStored(site, ['DC_VALIDATION', 'BY_PASS_DC'], stays);
}
/** Gives the function that sends a site to the design centre, or past it. */
export function dcDecider(site) {
    const sites = inject(Sites);
    const dialogs = inject(Dialogs);
    const submit = olderSubmitter();
    let isSending = false;
    closeOnceDecided(site, () => isSending);
    return ({ step, look, success, leave }) => submit({
        send: () => {
            isSending = true;
            return sites.update(site(), step, { ...UPDATING_SITES, ...look }).finally(() => (isSending = false));
        },
        done: () => dialogs.successAlert(success, 'Ok').then(leave),
    });
}
