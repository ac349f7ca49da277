import { DestroyRef, ElementRef, inject, Injectable } from '@angular/core';
import { Loader } from '../feedback/loader';
import { Overlays } from '../feedback/overlays';
import { Toasts } from '../feedback/toasts';
import { Navigation } from './navigation';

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

  /** Overlays come first, then the showing screen's own action, then the app's `rule`. */
  press(rule: () => unknown): void {
    if (!this.answerForOverlay()) (this.screenAction() ?? rule)();
  }

  /** The arrow in a screen's header. */
  leaveScreen(): void {
    (this.screenAction() ?? (() => this.navigation.pop()))();
  }

  private screenAction(): BackAction['run'] | undefined {
    const screen = this.navigation.showing()?.element;
    return [...this.actions].findLast(({ owner }) => screen?.contains(owner))?.run;
  }

  private answerForOverlay(): boolean {
    const toast = this.toasts.shown().at(-1);
    const { opened } = this.overlays;
    // The topmost, so that a modal is never pulled from under its own question.
    const overlay = toast && !opened.some(({ kind }) => kind === 'modal') ? undefined : opened.at(-1);

    if (this.loader.loading() !== undefined) this.loader.dismissLoader();
    else if (overlay && !overlay.title) overlay.close();
    else if (toast && !overlay) this.toasts.dismiss(toast);
    else return !!overlay;
    return true;
  }
}

/** Gives the enclosing screen a back action of its own, which counts while that screen shows. */
export function onBack(run: () => unknown): void {
  const { actions } = inject(BackButton);
  const action = { owner: inject<ElementRef<HTMLElement>>(ElementRef).nativeElement, run };
  actions.add(action);
  inject(DestroyRef).onDestroy(() => actions.delete(action));
}
