import { computed, signal } from '@angular/core';

export type LookupState = 'loading' | 'answered' | 'failed';

/** What a step row or `<app-load-failed>` needs from a read: its state, and a way to read again. */
export interface Retriable {
  state(): LookupState;
  retry(): unknown;
}

/**
 * A read that a screen or a step depends on. Its `value()` is absent while the read is under way and after it
 * has failed, so nothing is taken for done, or for still open, before there is an answer. If several loads
 * overlap, the latest counts.
 */
export class Lookup<Value> implements Retriable {
  private readonly outcome = signal<{ state: LookupState; shown?: Value }>({ state: 'loading' });
  private repeat?: () => Promise<Value | undefined>;
  private latest?: Promise<Value | undefined>;
  private loads = 0;

  readonly state = computed(() => this.outcome().state);
  readonly value = computed(() => (this.state() === 'answered' ? this.shown() : undefined));
  /** The last answer, for lists and forms. It stays while the same thing is read again. */
  readonly shown = computed(() => this.outcome().shown);

  /** Reads the value. Never rejects: gives nothing if the read fails, or if a later load has overtaken it. */
  load(read: () => Promise<Value>, failed?: (failure: unknown) => unknown): Promise<Value | undefined> {
    this.forget();
    return this.renew(read, failed);
  }

  /** As `load`, for reading the same thing again: until it has answered, the last answer stays `shown`. */
  renew(read: () => Promise<Value>, failed?: (failure: unknown) => unknown): Promise<Value | undefined> {
    const repeat = () => (this.latest = this.run(read, failed));
    this.repeat = repeat;
    return repeat();
  }

  /** Drops an outdated answer where the next read can't start yet, because it first needs its lead. */
  forget(): void {
    this.loads++;
    this.outcome.set({ state: 'loading' });
  }

  async retry(): Promise<Value | undefined> {
    return this.repeat?.();
  }

  /** Waits for the value, for a tap that depends on it. If the read has failed, it is made again. */
  async answer(): Promise<Value | undefined> {
    if (this.state() === 'failed') void this.retry();
    let awaited: typeof this.latest;
    // While one read was awaited, another can have taken its place.
    while (awaited !== this.latest) await (awaited = this.latest);
    return this.value();
  }

  private async run(
    read: () => Promise<Value>,
    failed?: (failure: unknown) => unknown,
  ): Promise<Value | undefined> {
    const load = ++this.loads;
    const shown = this.shown();
    this.outcome.set({ state: 'loading', shown });
    try {
      const value = await read();
      if (load !== this.loads) return undefined;
      this.outcome.set({ state: 'answered', shown: value });
      return value;
    } catch (failure) {
      if (load !== this.loads) return undefined;
      this.outcome.set({ state: 'failed', shown });
      if (failed) failed(failure);
      else console.warn('A lookup failed', failure);
      return undefined;
    }
  }
}

/**
 * Joins several lookups into one, which has answered when all of them have. A retry repeats those that
 * failed, or all of them if none has.
 */
export function allOf(...lookups: Retriable[]): Retriable {
  const inState = (wanted: LookupState) => lookups.filter((lookup) => lookup.state() === wanted);
  return {
    state: () => (inState('failed').length ? 'failed' : inState('loading').length ? 'loading' : 'answered'),
    retry: () => {
      const failed = inState('failed');
      return Promise.all((failed.length ? failed : lookups).map((lookup) => lookup.retry()));
    },
  };
}
