import { Injectable, signal } from '@angular/core';
import { failureText } from '../requests/replies';

const DURATION = 2500;

interface Toast {
  message: string;
}

@Injectable({ providedIn: 'root' })
export class Toasts {
  private readonly list = signal<Toast[]>([]);

  readonly shown = this.list.asReadonly();

  showToast(message: string | undefined): void {
    if (!message) return;
    const toast = { message };
    this.list.update((toasts) => [...toasts, toast]);
    setTimeout(() => this.dismiss(toast), DURATION);
  }

  /** Says what the service said about a failed request. */
  showFailure(failure: unknown): void {
    console.warn(failure instanceof Error ? `${failure.name}: ${failure.message}` : 'A request failed');
    this.showToast(failureText(failure));
  }

  dismiss(toast: Toast): void {
    this.list.update((toasts) => toasts.filter((other) => other !== toast));
  }
}
