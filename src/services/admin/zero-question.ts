import { inject } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';

/** Gives the question before an amount of 0, which a single tap would record for good. Any other needs none. */
export function zeroQuestion(): (amount: number | undefined) => Promise<boolean | undefined> {
  const dialogs = inject(Dialogs);
  return async (amount) => !!amount || dialogs.confirm('Do you want to record an amount of 0 ?');
}
