import { inject } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { onBack } from './back-button';
import { screenCloser } from './screen-hooks';

/**
 * Back asks before it drops what somebody has typed. Gives the function that asks, for any other way out of the form.
 * Call it in the class of a screen or of a part of it.
 */
export function askBeforeLeaving(hasEntries: () => boolean, discard?: () => unknown): () => Promise<boolean> {
  const dialogs = inject(Dialogs);
  const closeScreen = screenCloser();
  const mayDiscard = async () => {
    if (!hasEntries()) return true;
    if (!(await dialogs.ask('Do you want to discard the changes?'))) return false;
    discard?.();
    return true;
  };
  onBack(async () => {
    if (await mayDiscard()) await closeScreen();
  });
  return mayDiscard;
}
