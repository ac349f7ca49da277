import { Injectable, signal } from '@angular/core';
import { describeFailure } from '../requests/replies';

const DURATION = 2500;

interface Toast {
  message: string;
}

/** Ends a step whose reason the user knows already, or which the user has called off. Nothing more is said. */
export class AlreadyTold extends Error {
  override readonly name = 'AlreadyTold';
}

@Injectable({ providedIn: 'root' })
export class Toasts {
  private readonly list = signal<Toast[]>([]);

  readonly shown = this.list.asReadonly();

  /** A text that is showing already starts its time anew: requests that fail together say so once. */
  showToast(message: string | undefined): void {
    if (!message) return;
    const toast = { message };
    this.list.update((toasts) => [...toasts.filter((other) => other.message !== message), toast]);
    setTimeout(() => this.dismiss(toast), DURATION);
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
