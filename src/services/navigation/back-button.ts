import { DestroyRef, ElementRef, inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import { isAdminApp } from '../settings/environment';
import { Overlays } from '../views/overlays';
import { UnsavedEntries } from '../views/unsaved-entries';
import { Navigation } from './navigation';

interface BackAction {
  owner: HTMLElement;
  run: () => unknown;
  /** Whether the arrow in the header does the same. */
  takesArrow: boolean;
}

/** Decides what the device's back button and a browser's Back do. */
@Injectable({ providedIn: 'root' })
export class BackButton {
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly overlays = inject(Overlays);
  private readonly navigation = inject(Navigation);
  private readonly unsaved = inject(UnsavedEntries);

  readonly actions = new Set<BackAction>();

  /** Has the × of an overlay ask as Back does. Otherwise it would drop what was typed there. */
  constructor() {
    const inCorner = ':is(ion-modal, ion-popover) .icon-button[aria-label="Close"]';
    const heedCorner = (tap: Event) => {
      const overlay = this.overlays.opened.at(-1);
      if (!overlay || !this.unsaved.areIn(overlay.view) || !(tap.target as Element).closest(inCorner)) return;
      tap.stopPropagation();
      void this.leaveOverlay(overlay);
    };
    document.addEventListener('click', heedCorner, { capture: true });
  }

  /** Overlays come first, then the showing screen's own action, then the app's `rule`. */
  press(rule: () => unknown): void {
    (this.overlayAction() ?? this.screenAction() ?? rule)();
  }

  /**
   * Does what the Back arrow in a screen's header does. Like the device's button, it first closes the loader.
   * In the administrator build it then just closes the screen, unless that would drop what was typed.
   */
  leaveScreen(): void {
    if (this.loader.loading() !== undefined) return this.loader.putAside();
    const action = this.screenAction(({ takesArrow }) => takesArrow);
    (action ?? (() => this.navigation.pop()))();
  }

  /**
   * Closes all overlays before a push message opens a screen, since none may stand above that. Gives whether
   * all are closed: the user may want to keep one.
   */
  async leaveOverlays(): Promise<boolean> {
    for (const overlay of [...this.overlays.opened].reverse())
      if (!(await this.leaveOverlay(overlay))) return false;
    return true;
  }

  private async leaveOverlay(overlay: Overlays['opened'][number]): Promise<boolean> {
    const mayLeave = await this.unsaved.mayLeave(overlay.view, this.dialogs, { closes: true });
    if (mayLeave) overlay.close();
    return mayLeave;
  }

  private screenAction(counts: (action: BackAction) => boolean = () => true): BackAction['run'] | undefined {
    const screen = this.navigation.showing()?.element;
    return [...this.actions].findLast((action) => screen?.contains(action.owner) && counts(action))?.run;
  }

  /**
   * The action of what lies above the screen: the loader, a toast, an overlay or the side menu. An overlay
   * with a title ignores the press.
   */
  private overlayAction(): BackAction['run'] | undefined {
    if (this.loader.loading() !== undefined) return () => this.loader.putAside();

    const { opened } = this.overlays;
    const toast = this.toasts.shown().at(-1);
    if (toast && !opened.some(({ kind }) => kind === 'modal')) return () => this.toasts.dismiss(toast);

    // The topmost overlay, so that a modal never closes below its own question.
    const overlay = opened.at(-1);
    if (overlay) return () => overlay.title || this.leaveOverlay(overlay);

    const menu = document.querySelector<HTMLIonMenuElement>('ion-menu.show-menu');
    return menu ? () => menu.close() : undefined;
  }
}

/**
 * Gives the enclosing screen a back action of its own, which counts while that screen shows. In the
 * administrator build, the arrow in the header does the same only with `takesArrow`.
 */
export function onBack(run: () => unknown, { takesArrow = !isAdminApp } = {}): void {
  const { actions } = inject(BackButton);
  const action = { owner: inject<ElementRef<HTMLElement>>(ElementRef).nativeElement, run, takesArrow };
  actions.add(action);
  inject(DestroyRef).onDestroy(() => actions.delete(action));
}
