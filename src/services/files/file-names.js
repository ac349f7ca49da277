import { distinctStamp } from '../values/dates';
/** What `distinctName` has added to a name, and nobody wants to read. */
export const withoutStamp = (name) => name.replace(/_\d{14}(?=(\.\w*)?$)/, '');
/** "नक्शा.pdf" of "%E0%A4%A8…". A "%" that belongs to the name stays. */
export const decodedName = (name) => name.replace(/(%[\da-f]{2})+/gi, (escapes) => {
    try {
        return decodeURIComponent(escapes);
    }
    catch {
        return escapes;
    }
});
/** The last segment of a link, without its query. Only its blanks are decoded, so that it holds no path. */
export function plainNameOf(link) {
    const [path = ''] = link.split('?');
    return withoutStamp(path.slice(path.lastIndexOf('/') + 1)).replaceAll('%20', ' ');
}
/** What people read as the name of a link's file. */
export const fileNameOf = (link) => decodedName(plainNameOf(link));
/**
 * "plan_20240305140709": what the store calls a file in a folder that others may be sent to under the same name. The
 * store adds the ending.
 */
export const distinctName = (fileName) => `${fileName.split('.')[0]}_${distinctStamp()}`;
/** A name for the link's file in an archive: never empty, never a path, and none of those that are taken. */
export function entryNameOf(link, taken) {
    const name = plainNameOf(link).replaceAll('\\', '_').replace(/^\.*$/, 'document');
    const isTaken = (wanted) => taken.some((other) => other.toLowerCase() === wanted.toLowerCase());
    let free = name;
    for (let number = 2; isTaken(free); number++)
        free = name.replace(/(\.[^.]*)?$/, ` (${number})$1`);
    return free;
}
/** Compared exactly, in these cases only. */
const EXTENSIONS = {
    picture: ['jpg', 'jpeg', 'png', 'PNG'],
    pdf: ['pdf'],
    text: ['txt'],
    kit: ['kit', 'KIT'],
    zip: ['zip'],
    ppt: ['ppt', 'pptx'],
    word: ['doc', 'docx'],
    excel: ['csv', 'xlsx', 'xls'],
    video: ['mp4', 'avi', 'flv', 'vob', 'gif', 'mkv'],
};
export function fileKind(link) {
    const extension = plainNameOf(link).split('.').at(-1) ?? '';
    return Object.keys(EXTENSIONS).find((kind) => EXTENSIONS[kind].includes(extension));
}
