import { describe, expect, it } from 'vitest';
import { ReadChain } from './read-chain';
describe('ReadChain', () => {
    it('fails from the read that failed on, and a retry goes on from there', async () => {
        const chain = new ReadChain();
        const sent = [];
        let isOffline = true;
        const reads = ['site', 'history', 'form'].map((name) => chain.add(() => {
            sent.push(name);
            return name === 'history' && isOffline ? Promise.reject(new Error()) : Promise.resolve(name);
        }));
        await chain.run();
        expect(reads.map((read) => read.state())).toEqual(['answered', 'failed', 'failed']);
        isOffline = false;
        await reads[2]?.retry();
        expect(reads.map((read) => read.value())).toEqual(['site', 'history', 'form']);
        expect(sent).toEqual(['site', 'history', 'history', 'form']);
    });
    it('drops the answer to an earlier run', async () => {
        const chain = new ReadChain();
        const answers = [];
        const read = chain.add(() => new Promise((resolve) => answers.push(resolve)));
        const runs = [chain.run(), chain.run()];
        answers[1]?.('new');
        answers[0]?.('old');
        await Promise.all(runs);
        expect(read.value()).toBe('new');
    });
});
