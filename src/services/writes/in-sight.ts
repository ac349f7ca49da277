import { Injectable } from '@angular/core';

/** Milliseconds. Whoever is back sooner has only looked something up elsewhere. */
const LONG_AWAY = 60_000;

/**
 * What is in sight and can be out of date, as others work on the same leads. It is read again when the app comes back to
 * the front after a while.
 */
@Injectable({ providedIn: 'root' })
export class InSight {
  /** Entered by `followWrites`. */
  readonly reads = new Set<() => unknown>();

  constructor() {
    let left = Infinity;
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) left = Date.now();
      else if (Date.now() - left < LONG_AWAY) return;
      else if (navigator.onLine) this.readAgain();
      else addEventListener('online', () => this.readAgain(), { once: true });
    });
  }

  /** As after a write: what has been typed stays, and nobody waits. */
  readAgain(): void {
    for (const read of [...this.reads]) read();
  }
}
