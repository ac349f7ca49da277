import { inject, Injectable, signal } from '@angular/core';
import { Loader } from './loader';
import { type Follower, Writes } from '../writes/writes';

/** The screen or overlay around a part. */
export const screenOf = (part: Element) => part.closest('[data-screen], ion-modal, ion-popover');

/**
 * The screens and overlays that have a step on its way. `submitter()` enters them, and `<app-field>` locks its control
 * in them: what is being sent must stay what is shown, also once Back has closed the loader.
 */
@Injectable({ providedIn: 'root' })
export class SendingScreens {
  private readonly writes = inject(Writes);
  private readonly loader = inject(Loader);
  private readonly sending = signal<readonly { screen: Element | null; takesMore: boolean }[]>([]);

  /** The lead that the part's screen is about, if that follows one. */
  leadOn(part: HTMLElement): string | number | undefined {
    return this.followersOn(part)[0]?.about();
  }

  /** Whether a write has taken that lead elsewhere. */
  hasMoved(part: HTMLElement): boolean {
    return this.followersOn(part).some((follower) => follower.hasMoved?.());
  }

  isSending(part: Element): boolean {
    const screen = screenOf(part);
    return this.sending().some((other) => other.screen === screen);
  }

  /** Whether its entries must stay as they are. */
  isLocked(part: Element): boolean {
    const screen = screenOf(part);
    const isOpen = this.loader.loading() === undefined;
    return this.sending().some((other) => other.screen === screen && !(other.takesMore && isOpen));
  }

  private followersOn(part: HTMLElement): Follower[] {
    const screen = screenOf(part);
    return [...this.writes.followers].filter((follower) => screenOf(follower.part) === screen);
  }

  /** A locked control loses the keyboard, so it gets it back at the end. */
  async during(part: HTMLElement, work: Promise<unknown>, takesMore = false): Promise<void> {
    const entry = { screen: screenOf(part), takesMore };
    const typing = document.activeElement;
    this.sending.update((entries) => [...entries, entry]);
    await work.catch(() => undefined);
    this.sending.update((entries) => entries.filter((other) => other !== entry));
    setTimeout(() => {
      if (document.activeElement === document.body && typing instanceof HTMLElement) typing.focus();
    });
  }
}
