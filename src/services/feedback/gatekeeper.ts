import { inject } from '@angular/core';
import type { Retriable } from '../requests/lookup';
import { OpenView } from '../views/open-view';
import { keepingKeyboard } from '../views/open-views';
import { Dialogs } from './dialogs';
import { Loader } from './loader';

type Reason = string | undefined;

/**
 * Gives a function that checks whether something can be done yet. If not, it says why, in an alert or by
 * `tell`. If the refusal depends on a `lookup`, it first reads that again, since a colleague may have done
 * what was missing.
 */
export function gatekeeper(
  tell?: (reason: string) => unknown,
): (lookup: Retriable | undefined, refusal: () => Reason | Promise<Reason>) => Promise<boolean> {
  const dialogs = inject(Dialogs);
  const loader = inject(Loader);
  const view = inject(OpenView);
  return async (lookup, refusal) => {
    let reason = await refusal();
    if (reason && lookup) {
      const isWanted = loader.untilClosed();
      await keepingKeyboard(() => loader.during(Promise.resolve(lookup.retry())));
      if (view.isLeft() || !isWanted()) return false;
      if (lookup.state() !== 'failed') reason = await refusal();
    }
    if (reason) await (tell ? tell(reason) : dialogs.failureAlert(reason));
    return !reason;
  };
}
