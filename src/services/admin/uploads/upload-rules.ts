import type { Dialog } from '../../feedback/dialog';
import { linkOf } from '../../requests/replies';
import { writeDate } from '../../values/dates';
import type { FileSource, UploadWay } from './upload-settings';

const MEGABYTE = 1024 * 1024;

/** In bytes. A larger file is sent only after a warning. */
export const LARGE_FILE = 10 * MEGABYTE;

/** The time-outs of a file's attempts, in milliseconds. */
export const ATTEMPTS = [20_000, 60_000, 60_000];

export interface FileNames {
  /** What the file is called in the form, and in lists. */
  fullName: string;
  /** The last part of the file's path in the store: letters, digits and "_", without the extension. */
  storedName: string;
}

export function namesOf(fileName: string, source: FileSource): FileNames {
  const name = fileName.slice(fileName.lastIndexOf('/') + 1);
  const dot = name.lastIndexOf('.');
  const [stem, extension] = dot > 0 ? [name.slice(0, dot), name.slice(dot)] : [name, ''];
  // A phone's photo library puts a prefix before the first "_", which doesn't belong to the name.
  const base = (source === 'library' && extension && stem.slice(stem.indexOf('_') + 1)) || stem;
  return { fullName: base + extension, storedName: base.replace(/[^A-Za-z0-9]/g, '_') };
}

/** The folder in the store for the files that a site gets this month, such as "2024/03/1042". */
export const monthFolder = (siteId: string | number) => `${writeDate(new Date(), 'yyyy/MM')}/${siteId}`;

export function mayBeRetried(reply: unknown): boolean {
  const { name, statusText } = (reply || {}) as { name?: string; statusText?: string };
  return name === 'TimeoutError' || statusText === 'Method Not Allowed';
}

export function uploadLogRecord(API: string, storedName: string, reply: unknown, took: number) {
  return {
    // The log service knows this build by these two values, whatever the environment says.
    APP_ID: 'ZIVAV',
    APP_VERSION: '2.2.1',
    INPUT: storedName,
    OUTPUT: JSON.stringify(reply).replace(/[^\w/:;=]/g, ' '),
    API,
    RESPONSE_TIME: String(took),
    LOGGER_LEVEL: linkOf(reply) ? 'SUCCESS' : 'ERROR',
  };
}

/** What the questions below need to know of a file. */
interface FileFacts extends Pick<UploadWay, 'unnamed'> {
  storedName: string;
  bytes: number;
}

const megabytes = (files: readonly FileFacts[]) =>
  Math.round(files.reduce((sum, { bytes }) => sum + bytes, 0) / MEGABYTE);

export function sizeWarning(files: readonly FileFacts[]): Dialog<boolean> {
  const [{ unnamed, storedName } = {}] = files;
  const one = unnamed ? 'a file ' : `a file name as: ${storedName}`;
  const [all, current] = files.length > 1 ? [`${files.length} files `, 'files'] : [one, 'file'];
  return {
    title: 'File size exceeds 10 MB!',
    message:
      `You are trying to upload ${all}of size ${megabytes(files)}MB, which might result in failure. ` +
      `We recommend decreasing the file size. Do you still want to upload the current ${current}?`,
    buttons: [{ text: 'No' }, { text: 'Yes', result: true }],
    backdropDismiss: false,
  };
}

/** The question after a failed attempt, with its number, counted from 1, and its time-out. */
export function retryQuestion(
  files: readonly FileFacts[],
  attempt: number,
  timeout: number,
): Dialog<boolean> {
  const [{ unnamed, storedName } = {}] = files;
  const one = unnamed ?? `document name as: ${storedName}`;
  return {
    title: `Attempt #${attempt}!`,
    message: [
      { text: `Image not uploaded due to time-out (${timeout / 1000}secs)`, cssClass: 'muted' },
      `Do you want to upload ${files.length > 1 ? `${files.length} files` : one} again of size ${megabytes(files)}mb ?`,
    ],
    buttons: [{ text: 'Cancel' }, { text: 'Re-upload', result: true }],
    backdropDismiss: false,
  };
}

export const GIVING_UP: Dialog<boolean> = {
  title: 'Something Went Wrong..!!',
  message: 'There seems to be some issue. Please try after sometime.',
  buttons: [{ text: 'Ok' }],
};
