import { fileNameOf } from '@services/files/file-names';
import type { CommentRecord } from '@services/records/documents/comment';
import type { LeadImageEntry } from '@services/records/leads/lead';
import { formatDate } from '@services/values/dates';

interface Place {
  userId: string;
  dealerCode: string;
  siteId: string;
  totalImgIndex: number;
  /** Counted from 1. */
  selectedImgIndex: number;
  eventType: string;
  /** The opener's own way to delete it, in place of the viewer's request. Rejects when that fails. */
  remove?: () => Promise<unknown>;
  /** The user may only look, whatever the event type allows. */
  readOnly?: boolean;
}

/** A link, with the comment that carries it. Without a comment, only the opener's `remove` can delete it. */
interface CommentPicture extends Place {
  imgData: string;
  imgArray?: CommentRecord;
}

/** An entry, with the lead's list that it is in. Only the opener's `remove` can delete it. */
interface ListPicture extends Place {
  imgData: LeadImageEntry;
  imgArray: readonly LeadImageEntry[];
}

export type ViewedPicture = CommentPicture | ListPicture;

const DATED_DOCUMENTS = ['book-kitchen-image', 'site-readiness-image'];
const DELETABLE_DOCUMENTS = ['site-closure-page', ...DATED_DOCUMENTS];
const READ_ONLY = ['HISTORY', 'DESIGN', 'ADD_NOTE', 'HISTORY1'];

/** The event type can't tell: the documents screen passes a link under the event type of a list. */
export const isOfComment = (picture: ViewedPicture): picture is CommentPicture =>
  typeof picture.imgData === 'string';

export function appearanceOf(picture: ViewedPicture) {
  const { eventType, readOnly, remove } = picture;
  if (!isOfComment(picture)) {
    const { IMAGE_PATH, IMAGE_CAPTION, UPLOADED_DATE } = picture.imgData;
    const deletable = !readOnly && !!remove && !READ_ONLY.includes(eventType);
    return { link: IMAGE_PATH, caption: IMAGE_CAPTION, date: formatDate(UPLOADED_DATE), deletable };
  }
  return {
    link: picture.imgData,
    caption: fileNameOf(picture.imgData),
    date: DATED_DOCUMENTS.includes(eventType)
      ? formatDate(picture.imgArray?.COMMENT_DETAILS.UPDATE_TIMESTAMP)
      : '',
    deletable: !readOnly && !!(picture.imgArray ?? remove) && DELETABLE_DOCUMENTS.includes(eventType),
  };
}
