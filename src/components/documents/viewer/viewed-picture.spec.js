import { describe, expect, it } from 'vitest';
import { appearanceOf } from './viewed-picture';
const place = { userId: 'P1', dealerCode: 'D1', siteId: '1', totalImgIndex: 1, selectedImgIndex: 1 };
const link = 'https://files.example/site%20plan.jpg?apikey=a/b';
const imgArray = { COMMENT_DETAILS: { UPDATE_TIMESTAMP: '20240305140709' } };
describe("a comment's picture in the viewer", () => {
    it.each([
        ['ADD_NOTE', '', false],
        ['DESIGN', '', false],
        ['HISTORY1', '', false],
        // Deleting it as an entry of that list would overwrite the lead's pictures.
        ['LEAD_CREATION', '', false],
        ['site-closure-page', '', true],
        ['book-kitchen-image', '05-03-2024 | 2:07PM', true],
        ['site-readiness-image', '05-03-2024 | 2:07PM', true],
    ])('%s', (eventType, date, deletable) => {
        const appearance = appearanceOf({ ...place, imgData: link, imgArray, eventType });
        expect(appearance).toEqual({ link, caption: 'site plan.jpg', date, deletable });
    });
});
