import { fileKind } from '../../files/file-names';
import { isValidUrl } from '../../values/texts';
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
export function documentTypeOf({ COMMENT_DETAILS }) {
    return COMMENT_DETAILS.KEYS.find(({ TYPE }) => TYPE === 'STATUS')?.ID;
}
export const isWebLink = (text) => isValidUrl(text) && /^https?:$/.test(new URL(text).protocol);
/** What follows the fourteen digits of a stamp is a place in a batch. */
export const timeOf = ({ COMMENT_DETAILS }) => COMMENT_DETAILS.CREATE_TIMESTAMP.slice(0, 14);
/** Whether a later kit file was filed. */
export function hasNewerKit(document, all) {
    return all.some((other) => timeOf(other) > timeOf(document) &&
        other.COMMENT_DETAILS.ATTACHMENT_URL.some((link) => fileKind(link) === 'kit'));
}
