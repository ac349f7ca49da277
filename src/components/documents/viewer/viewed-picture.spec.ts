import { describe, expect, it } from 'vitest';
import { appearanceOf } from './viewed-picture';

const place = { totalImgIndex: 1, selectedImgIndex: 1 };
const link = 'https://files.example/site%20plan.jpg?apikey=a/b';
const remove = () => Promise.resolve();

describe("whether a document's picture can be deleted in the viewer", () => {
  it.each([
    ['ADD_NOTE', false],
    ['DESIGN', false],
    ['HISTORY1', false],
    ['LEAD_CREATION', false],
    ['site-closure-page', true],
    ['book-kitchen-image', true],
    ['site-readiness-image', true],
  ])('%s', (eventType, deletable) => {
    const appearance = appearanceOf({ ...place, imgData: link, date: '20240305140709', eventType, remove });
    expect(appearance).toEqual({ link, caption: 'site plan.jpg', date: '05-03-2024 | 2:07PM', deletable });
  });
});
