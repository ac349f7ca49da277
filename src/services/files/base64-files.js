import { saveInBrowser } from '../device/device-files';
export function b64toBlob(base64, contentType = '') {
    const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
    return new Blob([bytes], { type: contentType });
}
/** Offers a sales order that came as Base64 text as a download. */
export function getPdf(base64, salesOrderNumber) {
    saveInBrowser(b64toBlob(base64, 'application/pdf'), `So_No - ${salesOrderNumber}.pdf`);
}
