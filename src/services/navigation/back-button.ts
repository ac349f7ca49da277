import { DestroyRef, ElementRef, inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { Loader } from '../feedback/loader';
import { SendingScreens } from '../feedback/sending-screens';
import { Overlays } from '../feedback/overlays';
import { Toasts } from '../feedback/toasts';
import { isAdminApp } from '../settings/environment';
import { Navigation } from './navigation';
import { screenCloser } from './screen-hooks';

interface BackAction {
  owner: HTMLElement;
  run: () => unknown;
}

/** What the device's back button, and a browser's Back, does. */
@Injectable({ providedIn: 'root' })
export class BackButton {
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly overlays = inject(Overlays);
  private readonly navigation = inject(Navigation);

  readonly actions = new Set<BackAction>();
  /** In the administrator build, those of the header's arrow. */
  readonly arrowActions = new Set<BackAction>();

  /** Overlays come first, then the showing screen's own action, then the app's `rule`. */
  press(rule: () => unknown): void {
    (this.overlayAction() ?? this.screenAction() ?? rule)();
  }

  /**
   * The arrow in a screen's header, marked with `data-back`. It closes the loader first, like the device's button. In
   * the administrator build it otherwise just closes the screen, unless that would drop what was typed.
   */
  leaveScreen(): void {
    if (this.loader.loading() !== undefined) return this.loader.dismissLoader();
    const action = this.screenAction(isAdminApp ? this.arrowActions : this.actions);
    (action ?? (() => this.navigation.pop()))();
  }

  private screenAction(actions = this.actions): BackAction['run'] | undefined {
    const screen = this.navigation.showing()?.element;
    return [...actions].findLast(({ owner }) => screen?.contains(owner))?.run;
  }

  /** What lies above the screen and takes the press, if anything does. An overlay with a title ignores it. */
  private overlayAction(): BackAction['run'] | undefined {
    if (this.loader.loading() !== undefined) return () => this.loader.dismissLoader();

    const { opened } = this.overlays;
    const toast = this.toasts.shown().at(-1);
    if (toast && !opened.some(({ kind }) => kind === 'modal')) return () => this.toasts.dismiss(toast);

    // The topmost, so that a modal is never pulled from under its own question.
    const overlay = opened.at(-1);
    if (overlay) return () => !overlay.title && overlay.close();

    const menu = document.querySelector<HTMLIonMenuElement>('ion-menu.show-menu');
    return menu ? () => menu.close() : undefined;
  }
}

function addAction(actions: Set<BackAction>, run: () => unknown): void {
  const action = { owner: inject<ElementRef<HTMLElement>>(ElementRef).nativeElement, run };
  actions.add(action);
  inject(DestroyRef).onDestroy(() => actions.delete(action));
}

/** Gives the enclosing screen a back action of its own, which counts while that screen shows. */
export const onBack = (run: () => unknown): void => addAction(inject(BackButton).actions, run);

/**
 * Back from the enclosing screen asks before it drops what somebody has typed there. Gives the question, for a back
 * action that leads elsewhere than to the screen below. What is on its way is stored all the same.
 */
export function asksBeforeLeaving(hasEntries: () => boolean): () => Promise<boolean> {
  const dialogs = inject(Dialogs);
  const sending = inject(SendingScreens);
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const closeScreen = screenCloser();
  const mayLeave = async () =>
    !hasEntries() ||
    sending.isSending(host) ||
    (await dialogs.ask('Do you want to discard the changes?')) === true;
  const leave = async () => {
    if (await mayLeave()) await closeScreen();
  };
  onBack(leave);
  addAction(inject(BackButton).arrowActions, leave);
  return mayLeave;
}
