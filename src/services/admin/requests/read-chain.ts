import { computed } from '@angular/core';
import { allOf, Lookup, type Retriable } from '../../requests/lookup';

/** A read whose state can be shown, by a step row as its `lookup` or by `<app-load-failed>`. */
export interface Read<Value> extends Retriable {
  /** The answer. Absent while the read is under way, and after it has failed. */
  value(): Value | undefined;
}

/**
 * Reads that are sent at the same time. Each counts as answered only once those before it are answered too,
 * so what waits for one read can use the earlier ones as well. A retry repeats those that have failed.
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

  /** Makes all reads again. Never rejects. */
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
