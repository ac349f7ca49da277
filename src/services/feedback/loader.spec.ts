import { afterEach, expect, it, vi } from 'vitest';
import { Loader } from './loader';

afterEach(() => vi.useRealTimers());

it('keeps its first text, and closes at the first dismissal', () => {
  const loader = new Loader();
  loader.showLoader();
  loader.showLoader('Uploading...');
  expect(loader.loading()).toBe('Please wait...');
  loader.dismissLoader();
  expect(loader.loading()).toBeUndefined();
});

it("closes at its own limit, never at an earlier loader's", () => {
  vi.useFakeTimers();
  const loader = new Loader();
  const endless = new Promise<never>(() => undefined);
  void loader.during(endless, 'First', 1000);
  loader.dismissLoader();
  void loader.during(endless, 'Second', 30_000);
  vi.advanceTimersByTime(29_999);
  expect(loader.loading()).toBe('Second');
  vi.advanceTimersByTime(1);
  expect(loader.loading()).toBeUndefined();
});

it('stays until the last work has ended or run out of time, and names one that is still awaited', async () => {
  vi.useFakeTimers();
  const loader = new Loader();
  const after = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  void loader.during(after(100), 'Quick', 1000);
  const slow = loader.during(
    after(5000).then(() => 'late'),
    'Slow',
    2000,
  );
  await vi.advanceTimersByTimeAsync(1999);
  expect(loader.loading()).toBe('Slow');
  await vi.advanceTimersByTimeAsync(1);
  expect(loader.loading()).toBeUndefined();
  await vi.advanceTimersByTimeAsync(3000);
  expect(await slow).toBe('late');
});

it('names what goes on after the user has closed it, but not while it is open for something else', async () => {
  const loader = new Loader();
  const slow = Promise.withResolvers<void>();
  const quick = Promise.withResolvers<void>();
  const first = loader.during(slow.promise, 'Slow');
  loader.putAside();
  expect([loader.loading(), loader.goingOn()]).toEqual([undefined, 'Slow']);
  const second = loader.during(quick.promise);
  expect([loader.loading(), loader.goingOn()]).toEqual(['Please wait...', undefined]);
  quick.resolve();
  await second;
  expect([loader.loading(), loader.goingOn()]).toEqual([undefined, 'Slow']);
  slow.resolve();
  await first;
  expect(loader.goingOn()).toBeUndefined();

  loader.showLoader('Plain');
  loader.putAside();
  expect(loader.goingOn()).toBe('Plain');
  loader.dismissLoader();
  expect(loader.goingOn()).toBeUndefined();
});

it('closes when the work fails', async () => {
  const loader = new Loader();
  await expect(loader.during(Promise.reject(new Error('No network')))).rejects.toThrow('No network');
  expect(loader.loading()).toBeUndefined();
});
