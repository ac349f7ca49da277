import { fileKind } from '../../files/file-names';
import { isValidUrl } from '../../values/texts';
import type { CommentRecord } from './comment';

/** The comment that holds a document of a lead: a stored file, or a drive link in `WEB_URL`. */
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

/** The second in which a document was stored. Further digits of its stamp only tell files apart. */
export const timeOf = ({ COMMENT_DETAILS }: DocumentComment) => COMMENT_DETAILS.CREATE_TIMESTAMP.slice(0, 14);

/** Whether a kit file was stored later than this document. */
export function hasNewerKit(document: DocumentComment, all: readonly DocumentComment[]): boolean {
  return all.some(
    (other) =>
      timeOf(other) > timeOf(document) &&
      other.COMMENT_DETAILS.ATTACHMENT_URL.some((link) => fileKind(link) === 'kit'),
  );
}
