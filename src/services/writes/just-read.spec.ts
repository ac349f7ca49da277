import { TestBed } from '@angular/core/testing';
import { expect, it, onTestFinished, vi } from 'vitest';
import { HttpHelper } from '../requests/http-helper';
import { OpenViews } from '../views/open-views';
import { Changes } from './changes';
import { JustRead } from './just-read';

it("gives a step's next write the lead that the step has just read, and reads it for any other", async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  TestBed.configureTestingModule({
    providers: [
      { provide: HttpHelper, useValue: { currentGeneration: 0 } },
      { provide: OpenViews, useValue: { stepOn: () => ({ tapped }) } },
    ],
  });
  const leads = TestBed.runInInjectionContext(() => new JustRead<{ SITE_ID: string; STAGE: string }>());
  let reads = 0;
  /** Gives the stage that a write rests on. Each read `takes` some milliseconds, and gives its own number. */
  const stageOf = async (seen: { SITE_ID: string }, takes = 0, anew = false) => {
    const read = async () => {
      await new Promise((resolve) => setTimeout(resolve, takes));
      return { ...seen, STAGE: `read ${++reads}` };
    };
    const reading = leads.of(seen, read, anew);
    await vi.advanceTimersByTimeAsync(takes);
    return (await reading).STAGE;
  };

  let tapped: number | undefined = 1;
  const [mine, other] = [{ SITE_ID: '8' }, { SITE_ID: '8' }];
  expect(await stageOf(mine)).toBe('read 1');
  expect(await stageOf(mine)).toBe('read 1');
  // This is the step of another screen about the same lead. It also hears what the first step stores.
  expect(await stageOf(other)).toBe('read 2');
  const tellStored = (outcome: { SITE_ID: string; STAGE: string }, sent?: number) =>
    TestBed.inject(Changes).tellStored(outcome, sent);
  tellStored({ SITE_ID: '7', STAGE: "another lead's" });
  expect(await stageOf(mine)).toBe('read 1');
  tellStored({ SITE_ID: '8', STAGE: 'stored' });
  expect(await stageOf(mine)).toBe('stored');
  expect(await stageOf(other)).toBe('stored');

  tapped = 2;
  expect(await stageOf(mine)).toBe('read 3');
  // This write got no answer, and was sent before that read. To take it in would undo what others have
  // changed since.
  tellStored({ SITE_ID: '8', STAGE: 'found late' }, Date.now() - 1);
  expect(await stageOf(mine)).toBe('read 4');

  // After three seconds, somebody else can have changed the lead. They count from the start of the read, not
  // from its answer.
  const third = { SITE_ID: '8' };
  expect(await stageOf(third, 2000)).toBe('read 5');
  await vi.advanceTimersByTimeAsync(1500);
  expect(await stageOf(third)).toBe('read 6');
  expect(await stageOf(mine)).toBe('read 7');

  expect(await stageOf(mine, 0, true)).toBe('read 8');
  // Without a tap, nothing tells one step from the next.
  tapped = undefined;
  for (const read of ['read 9', 'read 10']) expect(await stageOf(mine)).toBe(read);
});
