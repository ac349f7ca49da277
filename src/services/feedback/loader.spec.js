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
    const endless = new Promise(() => undefined);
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
    const after = (time) => new Promise((resolve) => setTimeout(resolve, time));
    void loader.during(after(100), 'Quick', 1000);
    const slow = loader.during(after(5000).then(() => 'late'), 'Slow', 2000);
    await vi.advanceTimersByTimeAsync(1999);
    expect(loader.loading()).toBe('Slow');
    await vi.advanceTimersByTimeAsync(1);
    expect(loader.loading()).toBeUndefined();
    await vi.advanceTimersByTimeAsync(3000);
    expect(await slow).toBe('late');
});
it('closes when the work fails', async () => {
    const loader = new Loader();
    await expect(loader.during(Promise.reject(new Error('No network')))).rejects.toThrow('No network');
    expect(loader.loading()).toBeUndefined();
});
