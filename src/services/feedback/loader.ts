import { computed, Injectable, signal } from '@angular/core';

/** Something for which the user waits. */
interface Work {
  message?: string;
  /** The line that shows after the user has closed the loader, in place of its text. */
  meanwhile?: string;
  /** Opened by `showLoader`, which doesn't know when the work ends. So the next `dismissLoader` ends it. */
  isPlain?: boolean;
}

const PLEASE_WAIT = 'Please wait...';

/** The one loader of the app. Opening it again changes nothing, and `dismissLoader` closes it for all. */
@Injectable({ providedIn: 'root' })
export class Loader {
  private readonly message = signal<string | undefined>(undefined);
  private readonly awaited = new Set<Work>();
  private readonly aside = signal<readonly Work[]>([]);
  private isQuiet = false;
  private closing = new AbortController();

  /** The text of the open loader. */
  readonly loading = this.message.asReadonly();
  /** The line that names what still goes on after the user has closed the loader. */
  readonly goingOn = computed(() => {
    const [work] = this.aside();
    return work && this.message() === undefined ? (work.meanwhile ?? work.message ?? PLEASE_WAIT) : undefined;
  });

  showLoader(message = PLEASE_WAIT): void {
    if (this.message() === undefined) this.message.set(message);
  }

  dismissLoader(): void {
    this.awaited.clear();
    this.message.set(undefined);
    if (this.aside().length) this.aside.update((all) => all.filter(({ isPlain }) => !isPlain));
  }

  /** Closes the loader for a user who doesn't want to wait. The work goes on, and a line names it. */
  putAside(): void {
    if (this.message() === undefined) return;
    this.closing.abort();
    this.closing = new AbortController();
    const awaited = this.awaited.size ? [...this.awaited] : [{ message: this.message(), isPlain: true }];
    this.dismissLoader();
    this.aside.update((others) => [...others, ...awaited]);
  }

  /** Removes the line about work that goes on, once the user has left the screen that it was about. */
  forgetAside(): void {
    this.aside.set([]);
  }

  /**
   * Gives a function that tells whether the user still waits. Once they have closed the loader, they no
   * longer expect their tap to open something.
   */
  untilClosed(): () => boolean {
    const { closed } = this;
    return () => !closed.aborted;
  }

  /** Aborts when the user closes the loader, for the few requests that must end then. */
  get closed(): AbortSignal {
    return this.closing.signal;
  }

  /** Starts work that no tap has asked for, and that therefore shows no loader. */
  quietly(begin: () => void): void {
    this.isQuiet = true;
    try {
      begin();
    } finally {
      this.isQuiet = false;
    }
  }

  /**
   * Shows the loader until this work has ended or failed, and all other work that was given to it. After
   * `limit` milliseconds, the work goes on without the loader.
   */
  async during<T>(promise: Promise<T>, message?: string, limit?: number, meanwhile?: string): Promise<T> {
    if (this.isQuiet) return promise;
    const work: Work = { message, meanwhile };
    this.showLoader(message);
    this.awaited.add(work);
    const timer = limit ? setTimeout(() => this.awaited.has(work) && this.end(work), limit) : undefined;
    try {
      return await promise;
    } finally {
      clearTimeout(timer);
      this.end(work);
      if (this.aside().includes(work)) this.aside.update((all) => all.filter((other) => other !== work));
    }
  }

  private end(work: Work): void {
    this.awaited.delete(work);
    const [oldest] = this.awaited;
    if (!oldest) this.dismissLoader();
    else if (oldest.message) this.message.set(oldest.message);
  }
}
