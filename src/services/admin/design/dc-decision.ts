import { inject, type Signal } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import type { RequestLook } from '../requests/older-request';
import { olderSubmitter } from '../requests/older-submitter';
import { closeOnceStored } from '../sites/site-changes';
import { UPDATING_SITES } from '../sites/site-looks';
import type { SiteRecord } from '../sites/site-record';
import type { SiteStep } from '../sites/site-update';
import { Sites, type StepOn } from '../sites/sites';

/** Closes the caller's screen once its site has gone to the design centre or past it. */
export function closeOnceDecided(site: Signal<SiteRecord>, stays?: () => boolean): void {
  closeOnceStored(site, ['DC_VALIDATION', 'BY_PASS_DC'], stays);
}

interface Decision {
  step: SiteStep | StepOn;
  look: RequestLook;
  success: string;
  /** Runs after "Ok". */
  leave: () => unknown;
}

/** Gives the function that sends a site to the design centre, or past it. */
export function dcDecider(site: Signal<SiteRecord>): (decision: Decision) => Promise<boolean> {
  const sites = inject(Sites);
  const dialogs = inject(Dialogs);
  const submit = olderSubmitter();
  let isSending = false;
  closeOnceDecided(site, () => isSending);

  return ({ step, look, success, leave }) =>
    submit({
      send: () => {
        isSending = true;
        return sites.update(site(), step, { ...UPDATING_SITES, ...look }).finally(() => (isSending = false));
      },
      done: () => dialogs.successAlert(success, 'Ok').then(leave),
    });
}
