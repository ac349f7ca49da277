import { TestBed } from '@angular/core/testing';
import { expect, it, onTestFinished, vi } from 'vitest';
import { OpenViews } from '../feedback/open-views';
import { HttpHelper } from '../requests/http-helper';
import { Changes } from './changes';
import { JustRead } from './just-read';

it("gives a step's next write the lead as the step has just read or left it, and reads it for any other", async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const views = { tappedAt: () => tapped };
  TestBed.configureTestingModule({
    providers: [
      { provide: HttpHelper, useValue: { currentGeneration: 0 } },
      { provide: OpenViews, useValue: views },
    ],
  });
  const leads = TestBed.runInInjectionContext(() => new JustRead<{ SITE_ID: string; STAGE: string }>());
  const leave = (SITE_ID: string, STAGE: string) => {
    const left = { SITE_ID, STAGE };
    TestBed.inject(Changes).stored(left);
  };
  let reads = 0;
  /** The stage that a write rests on. Each read takes a while, and gives a number. */
  const stageOf = async (SITE_ID: string, takes = 0) => {
    const read = async () => {
      await new Promise((resolve) => setTimeout(resolve, takes));
      return { SITE_ID, STAGE: `read ${++reads}` };
    };
    const reading = leads.of(SITE_ID, read);
    await vi.advanceTimersByTimeAsync(takes);
    return (await reading).STAGE;
  };

  let tapped: number | undefined = 1;
  expect(await stageOf('7')).toBe('read 1');
  expect(await stageOf('7')).toBe('read 1');
  expect(await stageOf('8')).toBe('read 2');
  leave('7', "another lead's");
  expect(await stageOf('8')).toBe('read 2');
  leave('8', 'left');
  expect(await stageOf('8')).toBe('left');

  tapped = 2;
  expect(await stageOf('8')).toBe('read 3');
  tapped = undefined;
  expect(await stageOf('8')).toBe('read 4');
  expect(await stageOf('8')).toBe('read 5');

  // After three seconds somebody else can have changed it. What was slow to come is older than its arrival.
  tapped = 3;
  expect(await stageOf('8', 2000)).toBe('read 6');
  await vi.advanceTimersByTimeAsync(1500);
  expect(await stageOf('8')).toBe('read 7');
  await vi.advanceTimersByTimeAsync(2000);
  leave('8', 'left again');
  await vi.advanceTimersByTimeAsync(2000);
  expect(await stageOf('8')).toBe('left again');
  await vi.advanceTimersByTimeAsync(1000);
  expect(await stageOf('8')).toBe('read 8');
});
