import { describe, expect, it } from 'vitest';
import { qualityFor, shrunkSize } from './compress-image.service';
describe('shrinking', () => {
    it.each([
        [4000, 3000, 512, 384],
        [3000, 4000, 384, 512],
        [1000, 333, 512, 170],
        [300, 200, 300, 200],
        [9000, 2, 512, 1],
    ])('%i by %i becomes %i by %i', (across, down, width, height) => {
        expect(shrunkSize(across, down)).toEqual({ width, height });
    });
    it.each([
        [500, 0.2],
        [1024, 0.2],
        [2048, 0.5],
        [4096, 0.25],
    ])('%i KiB are encoded at %f', (size, quality) => expect(qualityFor(size * 1024)).toBe(quality));
});
