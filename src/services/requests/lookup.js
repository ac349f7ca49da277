import { computed, signal } from '@angular/core';
/**
 * A read that something depends on. Its value is absent while it is under way and after it has failed, so a
 * gate can count nothing as done, or as still open, before the answer. Only the latest load counts.
 */
export class Lookup {
    outcome = signal({ state: 'loading' });
    repeat;
    loads = 0;
    state = computed(() => this.outcome().state);
    value = computed(() => this.outcome().value);
    /** Never rejects. Gives nothing when it failed, or when a later load has overtaken it. */
    async load(read, failed) {
        const load = ++this.loads;
        this.repeat = () => this.load(read, failed);
        this.outcome.set({ state: 'loading' });
        try {
            const value = await read();
            if (load !== this.loads)
                return undefined;
            this.outcome.set({ state: 'answered', value });
            return value;
        }
        catch (failure) {
            if (load !== this.loads)
                return undefined;
            this.outcome.set({ state: 'failed' });
            if (failed)
                failed(failure);
            else
                console.warn('A lookup failed', failure);
            return undefined;
        }
    }
    /** For a read that can only start later, once its lead has come: until then its last answer is out of date. */
    forget() {
        this.loads++;
        this.outcome.set({ state: 'loading' });
    }
    async retry() {
        return this.repeat?.();
    }
}
/** Several lookups as one, which has answered when all of them have. A retry repeats those that failed. */
export function allOf(...lookups) {
    const inState = (wanted) => lookups.filter((lookup) => lookup.state() === wanted);
    return {
        state: () => (inState('failed').length ? 'failed' : inState('loading').length ? 'loading' : 'answered'),
        retry: () => Promise.all(inState('failed').map((lookup) => lookup.retry())),
    };
}
