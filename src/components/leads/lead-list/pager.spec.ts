import { describe, expect, it } from 'vitest';
import { pageNumbers } from './pager.component';

describe('the page numbers', () => {
  it.each([
    { current: 1, last: 1, offered: '1' },
    { current: 2, last: 3, offered: '1 2 3' },
    { current: 1, last: 7, offered: '1 2 3 4 5 6 7' },
    { current: 7, last: 7, offered: '1 2 3 4 5 6 7' },
    { current: 1, last: 20, offered: '1 2 3 4 5 6 … 20' },
    { current: 10, last: 20, offered: '1 … 8 9 10 11 12 … 20' },
    { current: 20, last: 20, offered: '1 … 15 16 17 18 19 20' },
    // The last page has lost its only lead, so the current page doesn't exist any more.
    { current: 4, last: 3, offered: '1 2 3' },
  ])('page $current of $last', ({ current, last, offered }) => {
    expect(
      pageNumbers(current, last)
        .map((page) => page || '…')
        .join(' '),
    ).toBe(offered);
  });
});
