import { DestroyRef, inject } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { OpenView } from '../views/open-view';
import { type Entries, type Leaving, UnsavedEntries } from '../views/unsaved-entries';
import { onBack } from './back-button';
import { screenCloser } from './screen-hooks';

/**
 * Gives the function that tells whether to leave the enclosing screen for something else. It asks when anything typed
 * there would be lost, and drops that. A step that closes the screen from an overlay names what it `takesAlong`, as others
 * do.
 */
export function leaveQuestion(leaving?: Leaving): () => Promise<boolean> {
  const unsaved = inject(UnsavedEntries);
  const dialogs = inject(Dialogs);
  const view = inject(OpenView);
  return () => unsaved.mayLeave(view, dialogs, leaving);
}

/** Makes something typed known to all that could lose it: Back, a step that ends its screen, a logout, a closed tab. */
export function holdsEntries(entries: Omit<Entries, 'owner'>): void {
  inject(DestroyRef).onDestroy(inject(UnsavedEntries).add({ ...entries, owner: inject(OpenView) }));
}

/**
 * Back asks before it drops what somebody has typed. For a screen as for each part of it that holds entries. Gives the
 * question too, for a back action that leads elsewhere than to the screen below.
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
