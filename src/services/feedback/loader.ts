import { Injectable, signal } from '@angular/core';

/** The one loader of the app. A second open changes nothing, and a dismissal closes it for everybody. */
@Injectable({ providedIn: 'root' })
export class Loader {
  private readonly message = signal<string | undefined>(undefined);
  private readonly awaited = new Set<{ message?: string }>();

  /** The text of the open loader. */
  readonly loading = this.message.asReadonly();

  showLoader(message = 'Please wait...'): void {
    if (this.message() === undefined) this.message.set(message);
  }

  dismissLoader(): void {
    this.awaited.clear();
    this.message.set(undefined);
  }

  /**
   * Shows the loader until the work has ended, however it ends, and any other that is awaited in this way. After
   * its `limit`, in milliseconds, a work goes on without the loader.
   */
  async during<T>(work: Promise<T>, message?: string, limit?: number): Promise<T> {
    const turn = { message };
    this.showLoader(message);
    this.awaited.add(turn);
    const timer = limit ? setTimeout(() => this.awaited.has(turn) && this.end(turn), limit) : undefined;
    try {
      return await work;
    } finally {
      clearTimeout(timer);
      this.end(turn);
    }
  }

  private end(turn: { message?: string }): void {
    this.awaited.delete(turn);
    const [oldest] = this.awaited;
    if (!oldest) this.dismissLoader();
    else if (oldest.message) this.message.set(oldest.message);
  }
}
