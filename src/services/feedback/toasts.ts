import { inject, Injectable, signal } from '@angular/core';
import { describeFailure } from '../requests/replies';
import type { Held } from '../values/held';
import { OpenView } from '../views/open-view';
import { OpenViews } from '../views/open-views';

/** Milliseconds. A message about another site than the one on top takes longer to understand. */
const DURATION = 2500;
const DURATION_ELSEWHERE = 6000;

interface Toast {
  message: string;
  /** The name of the toast's site, if the user could take it to be about another one. */
  about?: string;
  /** What the toast's button "Open" does, if it has one. Such a toast stays until the user decides. */
  open?: () => unknown;
}

@Injectable({ providedIn: 'root' })
class ShownToasts {
  readonly list = signal<Toast[]>([]);
}

/** Ends a step without a further message: the user knows the reason already, or has called the step off. */
export class AlreadyTold extends Error {
  override readonly name = 'AlreadyTold';
}

/** Shows the short messages of a view. Once the user has left the view, a message names its site. */
@Injectable({ providedIn: 'root' })
export class Toasts {
  static readonly isOfEachView = true;

  private readonly list = inject(ShownToasts).list;
  private readonly views = inject(OpenViews);
  private readonly view = inject(OpenView);

  readonly shown = this.list.asReadonly();

  /** The toasts for work that knows only its site: those of the view whose step is being sent. */
  of(siteId: Held): Toasts {
    return this.views.workingOn(siteId).get(Toasts);
  }

  /** Shows a message. If it shows already, its time starts anew: requests that fail together say it once. */
  showToast(message: string | undefined): void {
    if (!message) return;
    const toast: Toast = { message, about: this.views.nameFor(this.view) };
    const isSame = (other: Toast) => other.message === message && other.about === toast.about;
    this.list.update((toasts) => [...toasts.filter((other) => !isSame(other)), toast]);
    const time = () => setTimeout(() => this.dismiss(toast), toast.about ? DURATION_ELSEWHERE : DURATION);
    // In a hidden tab nobody can read the message yet, so its time starts when the tab is seen again.
    if (document.hidden) document.addEventListener('visibilitychange', time, { once: true });
    else time();
  }

  /** Offers to open something that would be in the way if it just opened. It replaces the last offer. */
  offer(message: string, about: string, open: () => unknown): void {
    this.withdrawOffer();
    this.list.update((toasts) => [...toasts, { message, about, open }]);
  }

  withdrawOffer(): void {
    this.list.update((toasts) => toasts.filter(({ open }) => !open));
  }

  /** Says why a request has failed, see `describeFailure`. */
  showFailure(failure: unknown, ownText?: string): void {
    if (failure instanceof AlreadyTold) return;
    console.warn(failure instanceof Error ? `${failure.name}: ${failure.message}` : 'A request failed');
    this.showToast(describeFailure(failure, ownText));
  }

  /** Says if a notification or SMS after a stored step has failed. Never rejects, as the step is done. */
  async tellUnlessNotified(...messages: Promise<unknown>[]): Promise<void> {
    const outcomes = await Promise.allSettled(messages);
    if (outcomes.some(({ status }) => status === 'rejected'))
      this.showToast('Saved, but the others could not be notified.');
  }

  dismiss(toast: Toast): void {
    this.list.update((toasts) => toasts.filter((other) => other !== toast));
  }
}
