import { describe, expect, it } from 'vitest';
import type { LeadImageEntry } from '../leads/lead';
import { afterChange, type ListChange, parseImageList, type StoredImageList } from './stored-image-list';

const entries = [{ IMAGE_PATH: 'a.png', IMAGE_CAPTION: 'plan "A" }] \\' }];
const sound = JSON.stringify({ IMAGE_DATA: entries });

describe('a stored image list', () => {
  it.each([
    ['', { state: 'sound', entries: [] }],
    [` ${sound}\n`, { state: 'sound', entries }],
    [`${sound}{"IMAGE_DATA":[]}`, { state: 'damaged', entries }],
    [`${sound}"}]`, { state: 'damaged', entries }],
    [
      '{"IMAGE_DATA":[null,{"IMAGE_CAPTION":7}]}',
      { state: 'sound', entries: [{ IMAGE_PATH: '', IMAGE_CAPTION: '7' }] },
    ],
    ['{}rubbish', { state: 'damaged' }],
    [sound.slice(0, -1), { state: 'unreadable' }],
    ['{"IMAGE_DATA":"none"}', { state: 'unreadable' }],
    ['null', { state: 'unreadable' }],
    ['No such site', { state: 'unreadable' }],
  ])('%j', (text, expected) => expect(parseImageList(text)).toMatchObject(expected));
});

describe('a change of a stored image list', () => {
  const [mine, colleagues] = [{ IMAGE_PATH: 'mine.png' }, { IMAGE_PATH: 'theirs.png' }] as LeadImageEntry[];
  it.each([
    [
      'adds to what a colleague has stored',
      { state: 'sound', entries: [colleagues] },
      { added: [mine] },
      [colleagues, mine],
    ],
    ['adds nothing twice', { state: 'sound', entries: [mine] }, { added: [mine] }, [mine]],
    ['takes one of two equal entries', { state: 'sound', entries: [mine, mine] }, { removed: mine }, [mine]],
    [
      'removes what has gone already',
      { state: 'sound', entries: [colleagues] },
      { removed: mine },
      [colleagues],
    ],
    ['wipes no damaged list', { state: 'damaged', entries: [colleagues] }, { added: [mine] }, undefined],
    ['repairs it on request', { state: 'damaged', entries: [colleagues] }, { repairs: true }, [colleagues]],
  ] as [string, StoredImageList, ListChange, LeadImageEntry[] | undefined][])(
    '%s',
    (_, stored, change, expected) => expect(afterChange(stored, change)).toEqual(expected),
  );
});
