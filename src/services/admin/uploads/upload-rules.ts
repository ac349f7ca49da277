import type { Dialog } from '../../feedback/dialog';
import type { UploadReply } from '../../requests/replies';
import { writeDate } from '../../values/dates';
import type { FileSource, UploadWay } from './upload-settings';

const MEGABYTE = 1024 * 1024;

/** A larger file is sent only after a warning. */
export const LARGE_FILE = 10 * MEGABYTE;

/** The time-outs of a file's attempts, in milliseconds. */
export const ATTEMPTS = [20_000, 60_000, 60_000];

export interface FileNames {
  /** What the file is called in the form, and in lists. */
  fullName: string;
  /** The last part of its place in the store: letters, digits and "_", without the extension. */
  storedName: string;
}

export function namesOf(fileName: string, source: FileSource): FileNames {
  const name = fileName.slice(fileName.lastIndexOf('/') + 1);
  const dot = name.lastIndexOf('.');
  const [stem, extension] = dot > 0 ? [name.slice(0, dot), name.slice(dot)] : [name, ''];
  // The library's picker puts a prefix of its own before the first "_".
  const base = (source === 'library' && extension && stem.slice(stem.indexOf('_') + 1)) || stem;
  return { fullName: base + extension, storedName: base.replace(/[^A-Za-z0-9]/g, '_') };
}

/** "2024/03/1042": where a site's files of this month are kept. */
export const monthFolder = (siteId: string | number) => `${writeDate(new Date(), 'yyyy/MM')}/${siteId}`;

/** The stored file's link. A reply that reports success without one has stored nothing that could be found. */
export function linkOf(reply: unknown): string | undefined {
  const { status, assetUrl } = (reply || {}) as UploadReply;
  const isStored = status === 'success' || String(status) === '200';
  return isStored && typeof assetUrl === 'string' && assetUrl ? assetUrl : undefined;
}

export function mayBeRetried(reply: unknown): boolean {
  const { name, statusText } = (reply || {}) as { name?: string; statusText?: string };
  return name === 'TimeoutError' || statusText === 'Method Not Allowed';
}

interface UploadLogRecord {
  APP_ID: string;
  APP_VERSION: string;
  INPUT: string;
  OUTPUT: string;
  API: string;
  RESPONSE_TIME: string;
  LOGGER_LEVEL: 'SUCCESS' | 'ERROR';
}

export function uploadLogRecord(
  API: string,
  storedName: string,
  reply: unknown,
  took: number,
): UploadLogRecord {
  return {
    // The logger knows this build by these two, whatever the settings say.
    APP_ID: 'ZIVAV',
    APP_VERSION: '2.2.1',
    INPUT: storedName,
    OUTPUT: JSON.stringify(reply).replace(/[^\w/:;=]/g, ' '),
    API,
    RESPONSE_TIME: String(took),
    LOGGER_LEVEL: linkOf(reply) ? 'SUCCESS' : 'ERROR',
  };
}

/** A file as the questions speak of it. */
interface FileFacts extends Pick<UploadWay, 'unnamed'> {
  storedName: string;
  bytes: number;
}

const megabytes = (bytes: number) => Math.round(bytes / MEGABYTE);

export function sizeWarning({ unnamed, storedName, bytes }: FileFacts): Dialog<boolean> {
  const file = unnamed ? 'a file ' : `a file name as: ${storedName}`;
  return {
    title: 'File size exceeds 10 MB!',
    message:
      `You are trying to upload ${file}of size ${megabytes(bytes)}MB, which might result in failure. ` +
      'We recommend decreasing the file size. Do you still want to upload the current file?',
    buttons: [{ text: 'No' }, { text: 'Yes', result: true }],
    backdropDismiss: false,
  };
}

/** After the attempt of this number, counted from 1, which had this time-out. */
export function retryQuestion(facts: FileFacts, attempt: number, timeout: number): Dialog<boolean> {
  const file = facts.unnamed ?? `document name as: ${facts.storedName}`;
  return {
    title: `Attempt #${attempt}!`,
    message: [
      { text: `Image not uploaded due to time-out (${timeout / 1000}secs)`, cssClass: 'muted' },
      `Do you want to upload ${file} again of size ${megabytes(facts.bytes)}mb ?`,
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
