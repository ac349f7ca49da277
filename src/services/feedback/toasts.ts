import { inject, Injectable, signal } from '@angular/core';
import { describeFailure } from '../requests/replies';
import type { Held } from '../values/held';
import { OpenView } from '../views/open-view';
import { OpenViews } from '../views/open-views';

/** Milliseconds. What is about another site than the one on top takes longer to understand. */
const DURATION = 2500;
const DURATION_ELSEWHERE = 6000;

interface Toast {
  message: string;
  /** Names the site that it is about, where that isn't plain. */
  about?: string;
  /** What it offers. It stays until then. */
  open?: () => unknown;
}

@Injectable({ providedIn: 'root' })
class ShownToasts {
  readonly list = signal<Toast[]>([]);
}

/** Ends a step whose reason the user knows already, or which the user has called off. Nothing more is said. */
export class AlreadyTold extends Error {
  override readonly name = 'AlreadyTold';
}

/** In a view, what it says is the view's own: once that was left, the message names its site. */
@Injectable({ providedIn: 'root' })
export class Toasts {
  static readonly isOfEachView = true;

  private readonly list = inject(ShownToasts).list;
  private readonly views = inject(OpenViews);
  private readonly view = inject(OpenView);

  readonly shown = this.list.asReadonly();

  /** For work that knows only its site: the toasts of the view whose step it is. */
  of(siteId: Held): Toasts {
    return this.views.workingOn(siteId).get(Toasts);
  }

  /** A text that is showing already starts its time anew: requests that fail together say so once. */
  showToast(message: string | undefined): void {
    if (!message) return;
    const toast: Toast = { message, about: this.views.nameFor(this.view) };
    const isSame = (other: Toast) => other.message === message && other.about === toast.about;
    this.list.update((toasts) => [...toasts.filter((other) => !isSame(other)), toast]);
    const time = () => setTimeout(() => this.dismiss(toast), toast.about ? DURATION_ELSEWHERE : DURATION);
    // In a tab that lies behind another, nobody has read it yet.
    if (document.hidden) document.addEventListener('visibilitychange', time, { once: true });
    else time();
  }

  /** For what would be in the way if it opened by itself. Only the newest is offered. */
  offer(message: string, about: string, open: () => unknown): void {
    this.withdrawOffer();
    this.list.update((toasts) => [...toasts, { message, about, open }]);
  }

  withdrawOffer(): void {
    this.list.update((toasts) => toasts.filter(({ open }) => !open));
  }

  /** Tells a failed request, see `describeFailure`. */
  showFailure(failure: unknown, ownText?: string): void {
    if (failure instanceof AlreadyTold) return;
    console.warn(failure instanceof Error ? `${failure.name}: ${failure.message}` : 'A request failed');
    this.showToast(describeFailure(failure, ownText));
  }

  /** For the notifications and SMS after a stored step, which is done whatever becomes of them. Never rejects. */
  async tellUnlessNotified(...messages: Promise<unknown>[]): Promise<void> {
    const outcomes = await Promise.allSettled(messages);
    if (outcomes.some(({ status }) => status === 'rejected'))
      this.showToast('Saved, but the others could not be notified.');
  }

  dismiss(toast: Toast): void {
    this.list.update((toasts) => toasts.filter((other) => other !== toast));
  }
}
