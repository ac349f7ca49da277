import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DevicePosition } from './device-position';
const HERE = { latitude: 18.5, longitude: 73.8 };
describe('getCurrentPosition', () => {
    beforeEach(() => {
        vi.useFakeTimers();
        vi.spyOn(console, 'warn').mockReturnValue();
    });
    afterEach(() => {
        vi.useRealTimers();
        vi.restoreAllMocks();
    });
    function search(failure, failures = Infinity) {
        const device = new DevicePosition();
        const start = Date.now();
        const triedAt = [];
        vi.spyOn(device, 'read').mockImplementation(() => triedAt.push(Date.now() - start) > failures
            ? Promise.resolve(HERE)
            : Promise.reject(Object.assign(new Error('No position'), failure)));
        const screen = new AbortController();
        return { triedAt, screen, found: device.getCurrentPosition(screen.signal) };
    }
    it.each([
        ['finds it at the second try', { code: 3 }, 1, [0, 2000], HERE],
        ['gives up after three tries', { code: 3 }, Infinity, [0, 2000, 4000], undefined],
        ["takes a browser's no for an answer", { code: 1 }, Infinity, [0], undefined],
        ["takes a phone's no for an answer", { code: 'OS-PLUG-GLOC-0003' }, Infinity, [0], undefined],
    ])('%s', async (_, failure, failures, times, position) => {
        const { triedAt, found } = search(failure, failures);
        await vi.runAllTimersAsync();
        expect(await found).toEqual(position);
        expect(triedAt).toEqual(times);
    });
    it.each([
        ['between two tries', Infinity],
        ['while the position is on its way', 0],
    ])('ends when it is cancelled %s', async (_, failures) => {
        const { triedAt, screen, found } = search({ code: 3 }, failures);
        screen.abort();
        await vi.runAllTimersAsync();
        expect(await found).toBeUndefined();
        expect(triedAt).toEqual([0]);
    });
});
