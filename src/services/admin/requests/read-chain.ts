import { computed, signal } from '@angular/core';
import type { LookupState, Retriable } from '../../requests/lookup';

/** A read that something depends on, as a step row's `lookup` or `<app-load-failed>` needs it. */
export interface Read<Value> extends Retriable {
  /** Absent while it is under way and after it has failed. */
  value(): Value | undefined;
}

/**
 * Reads that go out in turn, each once the one before it has answered. When one rejects, it and all after it have
 * failed, and a retry goes on from there. Only the latest run counts. As a whole it has answered when all have.
 */
export class ReadChain implements Retriable {
  private readonly reads: (() => Promise<unknown>)[] = [];
  private readonly progress = signal({ answers: [] as unknown[], failed: false });
  private runs = 0;

  add<Value>(read: () => Promise<Value>): Read<Value> {
    const position = this.reads.push(read) - 1;
    return {
      state: computed(() => this.stateAt(position)),
      value: computed(() => this.progress().answers[position] as Value | undefined),
      retry: () => this.retry(),
    };
  }

  state(): LookupState {
    return this.stateAt(this.reads.length - 1);
  }

  /** Reads everything anew. Never rejects. */
  run(): Promise<void> {
    return this.goOnFrom([]);
  }

  async retry(): Promise<void> {
    const { answers, failed } = this.progress();
    if (failed) await this.goOnFrom(answers);
  }

  private stateAt(position: number): LookupState {
    const { answers, failed } = this.progress();
    if (position < answers.length) return 'answered';
    return failed ? 'failed' : 'loading';
  }

  private async goOnFrom(answers: unknown[]): Promise<void> {
    const run = ++this.runs;
    this.progress.set({ answers, failed: false });
    try {
      for (const read of this.reads.slice(answers.length)) {
        answers = [...answers, await read()];
        if (run !== this.runs) return;
        this.progress.set({ answers, failed: false });
      }
    } catch (failure) {
      console.warn('A read failed', failure);
      if (run === this.runs) this.progress.set({ answers, failed: true });
    }
  }
}
