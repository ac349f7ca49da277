import { DestroyRef, inject } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { OpenView } from '../views/open-view';
import { type Entries, type Leaving, UnsavedEntries } from '../views/unsaved-entries';
import { onBack } from './back-button';
import { screenCloser } from './screen-hooks';

/**
 * Gives a function that tells whether the user may leave the enclosing screen. If something typed there
 * would be lost, it asks first. A step that closes the screen from an overlay names in `takesAlong` the
 * drafts that it sends.
 */
export function leaveQuestion(leaving?: Leaving): () => Promise<boolean> {
  const unsaved = inject(UnsavedEntries);
  const dialogs = inject(Dialogs);
  const view = inject(OpenView);
  return () => unsaved.mayLeave(view, dialogs, leaving);
}

/**
 * Makes typed entries known to everything that could lose them: Back, a step that ends the screen, a logout,
 * a closed tab.
 */
export function holdsEntries(entries: Omit<Entries, 'owner'>): void {
  inject(DestroyRef).onDestroy(inject(UnsavedEntries).add({ ...entries, owner: inject(OpenView) }));
}

/**
 * Has Back ask before it drops what was typed. Call it in a screen, or in each part that holds entries. Gives
 * the question too, for a back action that leads elsewhere than to the screen below.
 */
export function askBeforeLeaving(
  exist: () => boolean,
  more?: Pick<Entries, 'name' | 'discard' | 'draft' | 'question'>,
): () => Promise<boolean> {
  const view = inject(OpenView);
  holdsEntries({ exist: () => !view.isOver() && exist(), ...more });
  const mayLeave = leaveQuestion({ closes: true });
  const closeScreen = screenCloser();
  onBack(async () => (await mayLeave()) && closeScreen(), { takesArrow: true });
  return mayLeave;
}
