import { inject } from '@angular/core';
import type { Retriable } from '../requests/lookup';
import { Dialogs } from './dialogs';
import { Loader } from './loader';
import { OpenView } from './open-view';

/**
 * Gives the function that tells whether something can be done yet, and else says why not. A refusal that rests on a read
 * looks again first, since a colleague may have done what was missing.
 */
export function gatekeeper(): (lookup: Retriable, refusal: () => string | undefined) => Promise<boolean> {
  const dialogs = inject(Dialogs);
  const loader = inject(Loader);
  const view = inject(OpenView);
  return async (lookup, refusal) => {
    const known = refusal();
    if (!known) return true;
    const isWanted = loader.untilClosed();
    await loader.during(Promise.resolve(lookup.retry()));
    if (view.isLeft() || !isWanted()) return false;
    const reason = lookup.state() === 'failed' ? known : refusal();
    if (reason) await dialogs.failureAlert(reason);
    return !reason;
  };
}
