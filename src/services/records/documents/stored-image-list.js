import { list, record, text } from '../../requests/reader';
export const imageEntries = list(record({
    IMAGE_PATH: text,
    IMAGE_CAPTION: text,
    UPLOADED_DATE: text,
    latitude: text,
    longitude: text,
}));
/** The service keeps a list as a JSON text, and has been known to append to it. */
export function parseImageList(untrimmed) {
    const stored = untrimmed.trim();
    if (!stored)
        return { state: 'sound', entries: [] };
    const end = endOfFirstValue(stored);
    let entries;
    try {
        const { IMAGE_DATA } = JSON.parse(stored.slice(0, end));
        entries = imageEntries.read(IMAGE_DATA);
    }
    catch {
        return { state: 'unreadable' };
    }
    if (end < stored.length)
        return { state: 'damaged', entries };
    return entries ? { state: 'sound', entries } : { state: 'unreadable' };
}
/** Found by scanning, since not every web view names the place in its parse error. */
function endOfFirstValue(text) {
    let depth = 0;
    for (const { 0: token, index } of text.matchAll(/"(?:[^"\\]|\\.)*"|[{}[\]]/g)) {
        if (token === '{' || token === '[')
            depth++;
        else if ((token === '}' || token === ']') && --depth === 0)
            return index + 1;
    }
    return text.length;
}
