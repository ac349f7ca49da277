import { fileNameOf } from '@services/files/file-names';
import type { LeadImageEntry } from '@services/records/leads/lead';
import { formatDate } from '@services/values/dates';

/** The link of a tapped picture, and its position in its list. */
export type OpenedPicture = Pick<ViewedPicture, 'totalImgIndex' | 'selectedImgIndex'> & { imgData: string };

export interface ViewedPicture {
  /** An entry of one of the lead's lists, or the link of a document or a message. */
  imgData: LeadImageEntry | string;
  /** When the document behind a link was changed last. */
  date?: string;
  totalImgIndex: number;
  /** Counted from 1. */
  selectedImgIndex: number;
  eventType: string;
  /** Deletes the picture, or rejects. The viewer offers it only where the event type allows that. */
  remove?: () => Promise<unknown>;
  /** Whether the user may only look at the picture, even if the event type allows deleting it. */
  readOnly?: boolean;
}

const DELETABLE_DOCUMENTS = ['site-closure-page', 'book-kitchen-image', 'site-readiness-image'];
const READ_ONLY = ['HISTORY', 'DESIGN', 'ADD_NOTE', 'HISTORY1'];

export function appearanceOf({ imgData, date, eventType, remove, readOnly }: ViewedPicture) {
  const mayDelete = !readOnly && !!remove;
  if (typeof imgData === 'string') {
    const deletable = mayDelete && DELETABLE_DOCUMENTS.includes(eventType);
    return { link: imgData, caption: fileNameOf(imgData), date: formatDate(date), deletable };
  }
  const { IMAGE_PATH, IMAGE_CAPTION, UPLOADED_DATE } = imgData;
  const deletable = mayDelete && !READ_ONLY.includes(eventType);
  return { link: IMAGE_PATH, caption: IMAGE_CAPTION, date: formatDate(UPLOADED_DATE), deletable };
}
