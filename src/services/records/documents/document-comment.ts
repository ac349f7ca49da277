import { fileKind } from '../../files/file-names';
import { isValidUrl } from '../../values/texts';
import type { CommentRecord } from './comment';

/** The comment that files a document on a lead: a stored file, or a drive link in `WEB_URL`. */
export type DocumentComment = CommentRecord;

export type DocumentGroup = 'MAIN_DESIGN_KIT_FILE' | 'RORI_DRAWING' | '3D_RENDERING' | 'OTHER_DOCUMENTS';

export const DOCUMENT_TYPES = [
  'ISM Copy',
  'Final Measurement Copy',
  'RORI Copy',
  'Appliance Sheet',
  'Counter Top Molding',
  'Site Photos',
  'Info Sheet',
  'Others',
];

export function documentTypeOf({ COMMENT_DETAILS }: DocumentComment): string | undefined {
  return COMMENT_DETAILS.KEYS.find(({ TYPE }) => TYPE === 'STATUS')?.ID;
}

export const isWebLink = (text: string) => isValidUrl(text) && /^https?:$/.test(new URL(text).protocol);

/** What follows the fourteen digits of a stamp is a place in a batch. */
export const timeOf = ({ COMMENT_DETAILS }: DocumentComment) => COMMENT_DETAILS.CREATE_TIMESTAMP.slice(0, 14);

/** Whether a later kit file was filed. */
export function hasNewerKit(document: DocumentComment, all: readonly DocumentComment[]): boolean {
  return all.some(
    (other) =>
      timeOf(other) > timeOf(document) &&
      other.COMMENT_DETAILS.ATTACHMENT_URL.some((link) => fileKind(link) === 'kit'),
  );
}
