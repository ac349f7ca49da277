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
  loader.showLoader('First', 1000);
  loader.dismissLoader();
  loader.showLoader('Second', 30_000);
  vi.advanceTimersByTime(29_999);
  expect(loader.loading()).toBe('Second');
  vi.advanceTimersByTime(1);
  expect(loader.loading()).toBeUndefined();
});

it('closes when the work fails', async () => {
  const loader = new Loader();
  await expect(loader.during(Promise.reject(new Error('No network')))).rejects.toThrow('No network');
  expect(loader.loading()).toBeUndefined();
});
