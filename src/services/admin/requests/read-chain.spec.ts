import { describe, expect, it } from 'vitest';
import { ReadChain } from './read-chain';

describe('ReadChain', () => {
  it('sends all at once, fails from the read that failed on, and a retry repeats that one', async () => {
    const chain = new ReadChain();
    const sent: string[] = [];
    let isOffline = true;
    const reads = ['site', 'history', 'form'].map((name) =>
      chain.add(() => {
        sent.push(name);
        return name === 'history' && isOffline ? Promise.reject(new Error()) : Promise.resolve(name);
      }),
    );

    const run = chain.run();
    expect(sent).toEqual(['site', 'history', 'form']);
    await run;
    expect(reads.map((read) => read.state())).toEqual(['answered', 'failed', 'failed']);

    isOffline = false;
    await reads[2]?.retry();
    expect(reads.map((read) => read.value())).toEqual(['site', 'history', 'form']);
    expect(sent).toEqual(['site', 'history', 'form', 'history']);
  });

  it('drops the answer to an earlier run', async () => {
    const chain = new ReadChain();
    const answers: ((value: string) => void)[] = [];
    const read = chain.add(() => new Promise<string>((resolve) => answers.push(resolve)));

    const runs = [chain.run(), chain.run()];
    answers[1]?.('new');
    answers[0]?.('old');
    await Promise.all(runs);
    expect(read.value()).toBe('new');
  });
});
