import { DestroyRef, ElementRef, inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { SendingScreens } from '../feedback/sending-screens';
import { onBack } from './back-button';
import { screenCloser } from './screen-hooks';

interface Entries {
  owner: HTMLElement;
  exist: () => boolean;
  discard?: () => unknown;
}

/** What has been typed and not saved yet, on all screens. */
@Injectable({ providedIn: 'root' })
class UnsavedEntries {
  readonly all = new Set<Entries>();
}

const screenOf = (part: HTMLElement) => part.closest('[data-screen]');

/**
 * Gives the function that tells whether to leave the enclosing screen for something else. It asks when anything typed
 * there would be lost, and drops that.
 */
export function leaveQuestion(): () => Promise<boolean> {
  const { all } = inject(UnsavedEntries);
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const dialogs = inject(Dialogs);
  const sending = inject(SendingScreens);
  return async () => {
    const unsaved = [...all].filter(({ owner, exist }) => screenOf(owner) === screenOf(host) && exist());
    // What is on its way is stored all the same.
    if (!unsaved.length || sending.isSending(host)) return true;
    if (!(await dialogs.ask('Do you want to discard the changes?'))) return false;
    for (const { discard } of unsaved) discard?.();
    return true;
  };
}

/**
 * Back asks before it drops what somebody has typed. For a screen as for each part of it that holds entries. Gives the
 * question too, for a back action that leads elsewhere than to the screen below.
 */
export function askBeforeLeaving(exist: () => boolean, discard?: () => unknown): () => Promise<boolean> {
  const { all } = inject(UnsavedEntries);
  const entries = { owner: inject<ElementRef<HTMLElement>>(ElementRef).nativeElement, exist, discard };
  all.add(entries);
  inject(DestroyRef).onDestroy(() => all.delete(entries));

  const mayLeave = leaveQuestion();
  const closeScreen = screenCloser();
  const leave = async () => {
    if (await mayLeave()) await closeScreen();
  };
  onBack(leave, { takesArrow: true });
  return mayLeave;
}
