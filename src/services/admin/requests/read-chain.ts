import { computed } from '@angular/core';
import { allOf, Lookup, type Retriable } from '../../requests/lookup';

/** A read that something depends on, as a step row's `lookup` or `<app-load-failed>` needs it. */
export interface Read<Value> extends Retriable {
  /** Absent while it is under way and after it has failed. */
  value(): Value | undefined;
}

/**
 * Reads that go out side by side. Each counts as answered once those before it have been answered too, so what waits for
 * one may rest on them as well. A retry repeats those that failed.
 */
export class ReadChain implements Retriable {
  private readonly reads: { lookup: Lookup<unknown>; run: () => Promise<unknown> }[] = [];

  add<Value>(read: () => Promise<Value>): Read<Value> {
    const lookup = new Lookup<Value>();
    this.reads.push({ lookup, run: () => lookup.load(read) });
    const soFar = this.asOne();
    const state = computed(() => soFar.state());
    return {
      state,
      value: computed(() => (state() === 'answered' ? lookup.value() : undefined)),
      retry: () => this.retry(),
    };
  }

  state() {
    return this.asOne().state();
  }

  /** Reads everything anew. Never rejects. */
  async run(): Promise<void> {
    await Promise.all(this.reads.map(({ run }) => run()));
  }

  retry() {
    return this.asOne().retry();
  }

  private asOne(): Retriable {
    return allOf(...this.reads.map(({ lookup }) => lookup));
  }
}
