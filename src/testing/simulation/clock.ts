import { AsyncLocalStorage } from 'node:async_hooks';
import { vi } from 'vitest';

const RealDate = Date;
const nextTurn = setImmediate;

interface Timer {
  at: number;
  id: number;
  run: () => void;
}

/** Replaces the real clock. Hours pass in milliseconds, and all happens in the same order each time. */
export class Clock {
  now = RealDate.UTC(2026, 0, 5, 4, 0, 0);
  /** How many works run outside the clock, such as the back end's. Time stands still until they end. */
  private busy = 0;
  private timers: Timer[] = [];
  private lastId = 0;

  /** Makes all code use this clock, until `vi.unstubAllGlobals` and `vi.restoreAllMocks` are called. */
  install(): void {
    const now = () => this.now;
    class VirtualDate extends RealDate {
      constructor(...given: []) {
        if (given.length) super(...given);
        else super(now());
      }
      static override now = now;
    }
    vi.stubGlobal('Date', VirtualDate);
    vi.stubGlobal('setTimeout', (run: (...given: unknown[]) => void, wait = 0, ...given: unknown[]) =>
      this.after(wait, () => run(...given)),
    );
    vi.stubGlobal('clearTimeout', (id: number) => {
      this.timers = this.timers.filter((timer) => timer.id !== id);
    });
    vi.spyOn(AbortSignal, 'timeout').mockImplementation((wait) => {
      const limit = new AbortController();
      this.after(wait, () => limit.abort());
      return limit.signal;
    });
  }

  after(wait: number, run: () => void): number {
    const timer = { at: this.now + Math.max(0, wait), id: ++this.lastId, run: AsyncLocalStorage.bind(run) };
    const next = this.timers.findLastIndex((other) => other.at <= timer.at) + 1;
    this.timers.splice(next, 0, timer);
    return timer.id;
  }

  sleep(wait: number): Promise<void> {
    return new Promise((resolve) => this.after(wait, resolve));
  }

  async during<Result>(work: () => Promise<Result>): Promise<Result> {
    this.busy++;
    try {
      return await work();
    } finally {
      this.busy--;
    }
  }

  async pass(time: number): Promise<void> {
    const end = this.now + time;
    for (;;) {
      do await new Promise((resolve) => nextTurn(resolve));
      while (this.busy);
      const next = this.timers[0];
      if (!next || next.at > end) break;
      this.timers.shift();
      this.now = Math.max(this.now, next.at);
      next.run();
    }
    this.now = Math.max(this.now, end);
  }
}
