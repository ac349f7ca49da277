import { computed, signal } from '@angular/core';
/**
 * Reads that go out in turn, each once the one before it has answered. When one rejects, it and all after it have
 * failed, and a retry goes on from there. Only the latest run counts. As a whole it has answered when all have.
 */
export class ReadChain {
    reads = [];
    progress = signal({ answers: [], failed: false });
    runs = 0;
    add(read) {
        const position = this.reads.push(read) - 1;
        return {
            state: computed(() => this.stateAt(position)),
            value: computed(() => this.progress().answers[position]),
            retry: () => this.retry(),
        };
    }
    state() {
        return this.stateAt(this.reads.length - 1);
    }
    /** Reads everything anew. Never rejects. */
    run() {
        return this.goOnFrom([]);
    }
    async retry() {
        const { answers, failed } = this.progress();
        if (failed)
            await this.goOnFrom(answers);
    }
    stateAt(position) {
        const { answers, failed } = this.progress();
        if (position < answers.length)
            return 'answered';
        return failed ? 'failed' : 'loading';
    }
    async goOnFrom(answers) {
        const run = ++this.runs;
        this.progress.set({ answers, failed: false });
        try {
            for (const read of this.reads.slice(answers.length)) {
                answers = [...answers, await read()];
                if (run !== this.runs)
                    return;
                this.progress.set({ answers, failed: false });
            }
        }
        catch (failure) {
            console.warn('A read failed', failure);
            if (run === this.runs)
                this.progress.set({ answers, failed: true });
        }
    }
}
