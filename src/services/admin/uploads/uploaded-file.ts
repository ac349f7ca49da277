import { decodedName, withoutStamp } from '../../files/file-names';
import type { CommentRecord } from '../../records/documents/comment';
import type { CommentFilter } from '../../records/documents/comments';
import { paramValueLists, type ParamValueRequest } from '../../requests/param-value';

/** Looks comments up by the filter's lists of names and values alone, with every value as a text. */
export function commentQuery(filter: CommentFilter): ParamValueRequest {
  return paramValueLists(
    Object.fromEntries(Object.entries(filter).map(([name, value]) => [name, String(value)])),
  );
}

/** The file's name. The last segment of the link is the file's whole path, encoded twice. */
export function listedName(link: string): string {
  const name = link.split('/').at(-1)?.split('%252F').at(-1) ?? '';
  return decodedName(decodedName(withoutStamp(name))).slice(0, 50);
}

/** One row for each link, since the field app records all files of a new misc order in one comment. */
export function uploadedFileRows(comments: readonly CommentRecord[]) {
  const files = comments.flatMap(({ COMMENT_DETAILS: details }) =>
    details.ATTACHMENT_URL.map((URL) => ({ URL, details })),
  );
  return files.map(({ URL, details }, index) => ({
    URL,
    FileName: listedName(URL),
    /** "DD-MM-YYYY" */
    UPDATE_TIMESTAMP: details.UPDATE_TIMESTAMP.replace(/^(\d{4})(\d\d)(\d\d).*/, '$3-$2-$1'),
    COMMENT_BODY: details.COMMENT_BODY,
    COMMNENTED_BY: details.COMMNENTED_BY,
    /** The comment's fifth key: the type of the site or of the document, depending on the screen. */
    COMMNENTED_DOCUMENT_TYPE: details.KEYS[4]?.ID ?? '',
    /** Its place in the list, from 1. */
    COUNT: index + 1,
  }));
}

/** A file that has been recorded as a comment. */
export type UploadedFileRow = ReturnType<typeof uploadedFileRows>[number];

export const isOfType = ({ COMMENT_DETAILS }: CommentRecord, type: string) =>
  COMMENT_DETAILS.COMMENT_BODY === type;
