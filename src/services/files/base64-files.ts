import { saveInBrowser } from '../device/device-files';

export function b64toBlob(base64: string, contentType = ''): Blob {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  return new Blob([bytes], { type: contentType });
}

/** Downloads a sales order that came as Base64 text. */
export function getPdf(base64: string, salesOrderNumber: string | number): void {
  saveInBrowser(b64toBlob(base64, 'application/pdf'), `So_No - ${salesOrderNumber}.pdf`);
}
