import { describe, expect, it } from 'vitest';
import { WHOLE, zoomed } from './zoom';
const frame = { width: 400, height: 200 };
const middle = { x: 0, y: 0 };
describe('zooming', () => {
    it('keeps the spot under the finger in its place', () => {
        const spot = { x: 100, y: -50 };
        expect(zoomed(WHOLE, 2, spot, spot, frame)).toEqual({ scale: 2, x: -100, y: 50 });
    });
    it('pans no further than the edge, and never gets smaller than the frame', () => {
        const panned = zoomed({ ...middle, scale: 2 }, 1, middle, { x: 900, y: 30 }, frame);
        expect(panned).toEqual({ scale: 2, x: 200, y: 30 });
        expect(zoomed(panned, 0.1, middle, middle, frame)).toEqual(WHOLE);
    });
});
