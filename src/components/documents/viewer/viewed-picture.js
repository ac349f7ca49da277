import { fileNameOf } from '@services/files/file-names';
import { formatDate } from '@services/values/dates';
const DATED_DOCUMENTS = ['book-kitchen-image', 'site-readiness-image'];
const DELETABLE_DOCUMENTS = ['site-closure-page', ...DATED_DOCUMENTS];
const READ_ONLY = ['HISTORY', 'DESIGN', 'ADD_NOTE', 'HISTORY1'];
/** The event type can't tell: the documents screen passes a link under the event type of a list. */
export const isOfComment = (picture) => typeof picture.imgData === 'string';
export function appearanceOf(picture) {
    const { eventType, readOnly, remove } = picture;
    if (!isOfComment(picture)) {
        const { IMAGE_PATH, IMAGE_CAPTION, UPLOADED_DATE } = picture.imgData;
        const deletable = !readOnly && !READ_ONLY.includes(eventType);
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
