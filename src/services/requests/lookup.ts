import { computed, signal } from '@angular/core';

export type LookupState = 'loading' | 'answered' | 'failed';

/** What a step row or a failed state needs to know of a read. */
export interface Retriable {
  state(): LookupState;
  retry(): unknown;
}

/**
 * A read that something depends on. Its value is absent while it is under way and after it has failed, so a
 * gate can count nothing as done, or as still open, before the answer. Only the latest load counts.
 */
export class Lookup<Value> implements Retriable {
  private readonly outcome = signal<{ state: LookupState; shown?: Value }>({ state: 'loading' });
  private repeat?: () => Promise<Value | undefined>;
  private latest?: Promise<Value | undefined>;
  private loads = 0;

  readonly state = computed(() => this.outcome().state);
  readonly value = computed(() => (this.state() === 'answered' ? this.shown() : undefined));
  /** For what is only looked at: the last answer stays until the same read has answered again. */
  readonly shown = computed(() => this.outcome().shown);

  /** Never rejects. Gives nothing when it failed, or when a later load has overtaken it. */
  load(read: () => Promise<Value>, failed?: (failure: unknown) => unknown): Promise<Value | undefined> {
    this.forget();
    return this.renew(read, failed);
  }

  /** As `load`, for the same thing once more: what is `shown` of it stays until then. */
  renew(read: () => Promise<Value>, failed?: (failure: unknown) => unknown): Promise<Value | undefined> {
    const repeat = () => (this.latest = this.run(read, failed));
    this.repeat = repeat;
    return repeat();
  }

  /** For a read that can only start later, once its lead has come: until then its last answer is out of date. */
  forget(): void {
    this.loads++;
    this.outcome.set({ state: 'loading' });
  }

  async retry(): Promise<Value | undefined> {
    return this.repeat?.();
  }

  /** For a tap that rests on it: waits for the value. A read that has failed is made again. */
  async answer(): Promise<Value | undefined> {
    if (this.state() === 'failed') void this.retry();
    let awaited: typeof this.latest;
    // By the end of one read, another can have taken its place.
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

/** Several lookups as one, which has answered when all of them have. A retry repeats those that failed, or else all. */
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
