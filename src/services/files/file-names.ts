import { distinctStamp } from '../values/dates';

/** Removes the stamp that `distinctName` has added, which nobody wants to read. */
export const withoutStamp = (name: string) => name.replace(/_\d{14}(?=(\.\w*)?$)/, '');

/** Decodes a name: "%E0%A4%A8…" gives "नक्शा.pdf". A "%" that belongs to the name stays. */
export const decodedName = (name: string) =>
  name.replace(/(%[\da-f]{2})+/gi, (escapes) => {
    try {
      return decodeURIComponent(escapes);
    } catch {
      return escapes;
    }
  });

/** The last part of a link's path. Only blanks are decoded, as a decoded slash would make it a path again. */
export function plainNameOf(link: string): string {
  const [path = ''] = link.split('?');
  return withoutStamp(path.slice(path.lastIndexOf('/') + 1)).replaceAll('%20', ' ');
}

/** The name of a link's file, as people read it. */
export const fileNameOf = (link: string) => decodedName(plainNameOf(link));

/**
 * "plan_20240305140709": a name for a file in a folder that can get others of the same name. The store adds
 * the ending.
 */
export const distinctName = (fileName: string) => `${fileName.split('.')[0]}_${distinctStamp()}`;

/** A name for the link's file in an archive: never empty, never a path, and none of those that are taken. */
export function entryNameOf(link: string, taken: readonly string[]): string {
  const name = plainNameOf(link).replaceAll('\\', '_').replace(/^\.*$/, 'document');
  const isTaken = (wanted: string) => taken.some((other) => other.toLowerCase() === wanted.toLowerCase());
  let free = name;
  for (let number = 2; isTaken(free); number++) free = name.replace(/(\.[^.]*)?$/, ` (${number})$1`);
  return free;
}

/** The endings of each kind of file. Upper and lower case count, so "JPG" is none of them. */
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

export type FileKind = keyof typeof EXTENSIONS;

export function fileKind(link: string): FileKind | undefined {
  const extension = plainNameOf(link).split('.').at(-1) ?? '';
  return (Object.keys(EXTENSIONS) as FileKind[]).find((kind) => EXTENSIONS[kind].includes(extension));
}
