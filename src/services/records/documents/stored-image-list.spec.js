import { describe, expect, it } from 'vitest';
import { parseImageList } from './stored-image-list';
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
