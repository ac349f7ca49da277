import { Injectable, signal } from '@angular/core';

/** The one loader of the app. A second open changes nothing, and a dismissal closes it for everybody. */
@Injectable({ providedIn: 'root' })
export class Loader {
  private readonly message = signal<string | undefined>(undefined);
  private readonly awaited = new Set<Promise<unknown>>();
  private limit?: ReturnType<typeof setTimeout>;

  /** The text of the open loader. */
  readonly loading = this.message.asReadonly();

  /** With a `limit`, in milliseconds, the loader closes by itself. */
  showLoader(message = 'Please wait...', limit?: number): void {
    if (this.message() !== undefined) return;
    this.message.set(message);
    if (limit) this.limit = setTimeout(() => this.dismissLoader(), limit);
  }

  dismissLoader(): void {
    clearTimeout(this.limit);
    this.awaited.clear();
    this.message.set(undefined);
  }

  /** Shows the loader until the work has ended, however it ends, and any other that is awaited in this way. */
  async during<T>(work: Promise<T>, message?: string): Promise<T> {
    this.showLoader(message);
    this.awaited.add(work);
    try {
      return await work;
    } finally {
      this.awaited.delete(work);
      if (!this.awaited.size) this.dismissLoader();
    }
  }
}
