import { TestBed } from '@angular/core/testing';
import { expect, it, onTestFinished, vi } from 'vitest';
import { HttpHelper } from '../requests/http-helper';
import { Changes, LEADS } from './changes';
import { Queues } from './queues';

function open() {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  TestBed.configureTestingModule({
    providers: [{ provide: HttpHelper, useValue: { currentGeneration: 0 } }],
  });
  return { changes: TestBed.inject(Changes), queues: TestBed.inject(Queues) };
}

it('makes a read again that a write has overtaken', async () => {
  const { changes } = open();
  let stored = 'old';
  const read = async () => {
    const answer = stored;
    await new Promise((resolve) => setTimeout(resolve, 1000));
    return answer;
  };
  const reading = changes.latest(1, read);
  stored = 'new';
  changes.changed('1');
  await vi.advanceTimersByTimeAsync(3000);
  expect(await reading).toBe('new');
});

it('has several writes followed by one read', async () => {
  const { changes, queues } = open();
  const readAgain = vi.fn();
  changes.followers.add({ about: () => 1, readAgain });
  const write = () =>
    queues.take('1', async () => {
      await new Promise((resolve) => setTimeout(resolve, 1000));
      changes.changed(1);
    });
  const step = (async () => {
    await write();
    await write();
  })();
  await vi.advanceTimersByTimeAsync(1500);
  expect(readAgain).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  await step;
  expect(readAgain).toHaveBeenCalledOnce();
});

it('tells whatever shows a lead, and each list of leads, the outcome of a write', async () => {
  const { changes } = open();
  const heard: unknown[] = [];
  for (const about of [1, 2, LEADS])
    changes.followers.add({
      about: () => about,
      readAgain: () => heard.push(about),
      takeIn: (outcome) => heard.push([about, outcome]),
    });
  changes.tellStored({ SITE_ID: '1' });
  expect(heard.splice(0)).toEqual([1, 2, LEADS].map((about) => [about, { SITE_ID: '1' }]));
  await vi.advanceTimersByTimeAsync(10);
  expect(heard.splice(0)).toEqual([1, LEADS]);

  expect(() => changes.turnDown('It has moved', 2)).toThrow();
  await vi.advanceTimersByTimeAsync(10);
  expect(heard).toEqual([2]);
});

it('has what can age read again once there is a network, if there was none on return to the app', () => {
  const { changes } = open();
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  onTestFinished(() => void vi.restoreAllMocks());
  const read: string[] = [];
  for (const name of ['a list', 'what stays'])
    changes.followers.add({
      about: () => name,
      readAgain: () => read.push(name),
      ages: () => name === 'a list',
    });
  document.dispatchEvent(new Event('visibilitychange'));
  vi.advanceTimersByTime(120_000);
  isHidden.mockReturnValue(false);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(read).toEqual([]);
  dispatchEvent(new Event('online'));
  expect(read).toEqual(['a list']);
});
