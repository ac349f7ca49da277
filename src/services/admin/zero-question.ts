import { inject } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';

/** Gives the function that asks before a tap records an amount of 0, which can't be changed afterwards. */
export function zeroQuestion(): (amount: number | undefined) => Promise<boolean | undefined> {
  const dialogs = inject(Dialogs);
  return async (amount) => !!amount || dialogs.confirm('Do you want to record an amount of 0 ?');
}
