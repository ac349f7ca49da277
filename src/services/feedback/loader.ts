import { computed, Injectable, signal } from '@angular/core';

interface Turn {
  message?: string;
  /** What is said once the person has closed the loader. */
  meanwhile?: string;
  /** Nobody awaits it, so it ends with the next dismissal. */
  isPlain?: boolean;
}

const PLEASE_WAIT = 'Please wait...';

/** The one loader of the app. A second open changes nothing, and a dismissal closes it for everybody. */
@Injectable({ providedIn: 'root' })
export class Loader {
  private readonly message = signal<string | undefined>(undefined);
  private readonly awaited = new Set<Turn>();
  private readonly aside = signal<readonly Turn[]>([]);
  private isQuiet = false;
  private closing = new AbortController();

  /** The text of the open loader. */
  readonly loading = this.message.asReadonly();
  /** Names what goes on although the person has closed its loader. */
  readonly goingOn = computed(() => {
    const [turn] = this.aside();
    return turn && this.message() === undefined ? (turn.meanwhile ?? turn.message ?? PLEASE_WAIT) : undefined;
  });

  showLoader(message = PLEASE_WAIT): void {
    if (this.message() === undefined) this.message.set(message);
  }

  dismissLoader(): void {
    this.awaited.clear();
    this.message.set(undefined);
    if (this.aside().length) this.aside.update((turns) => turns.filter(({ isPlain }) => !isPlain));
  }

  /** The person goes on meanwhile, on the same screen. */
  putAside(): void {
    if (this.message() === undefined) return;
    this.closing.abort();
    this.closing = new AbortController();
    const turns = this.awaited.size ? [...this.awaited] : [{ message: this.message(), isPlain: true }];
    this.dismissLoader();
    this.aside.update((others) => [...others, ...turns]);
  }

  /** What went on is no longer about what the person sees. */
  forgetAside(): void {
    this.aside.set([]);
  }

  /** Gives what tells if the person still waits: after closing the loader, nobody expects that a tap opens something. */
  untilClosed(): () => boolean {
    const { closed } = this;
    return () => !closed.aborted;
  }

  /** Aborts when the person closes the loader: for the few things that then shall not go on. */
  get closed(): AbortSignal {
    return this.closing.signal;
  }

  /** For what nobody has asked for: what is begun in here goes on without the loader. */
  quietly(begin: () => void): void {
    this.isQuiet = true;
    try {
      begin();
    } finally {
      this.isQuiet = false;
    }
  }

  /**
   * Shows the loader until the work has ended, however it ends, and any other that is awaited in this way. After
   * its `limit`, in milliseconds, a work goes on without the loader.
   */
  async during<T>(work: Promise<T>, message?: string, limit?: number, meanwhile?: string): Promise<T> {
    if (this.isQuiet) return work;
    const turn: Turn = { message, meanwhile };
    this.showLoader(message);
    this.awaited.add(turn);
    const timer = limit ? setTimeout(() => this.awaited.has(turn) && this.end(turn), limit) : undefined;
    try {
      return await work;
    } finally {
      clearTimeout(timer);
      this.end(turn);
      if (this.aside().includes(turn)) this.aside.update((turns) => turns.filter((other) => other !== turn));
    }
  }

  private end(turn: Turn): void {
    this.awaited.delete(turn);
    const [oldest] = this.awaited;
    if (!oldest) this.dismissLoader();
    else if (oldest.message) this.message.set(oldest.message);
  }
}
