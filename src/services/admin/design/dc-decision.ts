import { inject, type Signal } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import type { RequestLook } from '../requests/older-request';
import { olderSubmitter } from '../requests/older-submitter';
import type { SiteRecord } from '../sites/site-record';
import type { SiteStep } from '../sites/site-update';
import { Sites, type StepOn } from '../sites/sites';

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

  return ({ step, look, success, leave }) =>
    submit({
      send: () => sites.update(site(), step, look),
      done: () => dialogs.successAlert(success, 'Ok').then(leave),
    });
}
