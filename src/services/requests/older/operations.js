import { environment, isProduction } from '../../settings/environment';
import { mainHeaders, UPLOAD_HEADERS } from '../headers';
import { RequestFailure, send } from '../send';
/**
 * An older operation never fails: it gives the reply or the failure.
 * An empty reply becomes false, unless it is wanted `raw`.
 */
export function post(request, { raw = false } = {}) {
    return send({ method: 'POST', ...request }).then((reply) => (raw ? reply : reply || false), resultOfFailure);
}
/** Screens take a `status` of 200 for a stored upload, so a reply that is no JSON must not show its status. */
function resultOfFailure(failure) {
    const isUnreadable = failure instanceof RequestFailure && failure.status >= 200 && failure.status < 300;
    return isUnreadable ? failure.error.error : failure;
}
export const TIMEOUT = 60_000;
const on = (base) => (name, options) => (body, credentials) => post({ url: base + name, headers: mainHeaders(credentials), body, timeout: TIMEOUT }, options);
/** These make a provider's operations from the names of their endpoints. */
export const main = on(environment.Zivav_URL);
export const frontLine = on(environment.Generic_URL);
export const storing = (operation) => operation;
/** Makes an upload to the file store, below a sub-folder if one is given. */
export function uploadTo(...subFolder) {
    return (fileName, data, name, folder, timeout) => {
        const form = new FormData();
        form.append('fileData', data, fileName);
        form.append('fileContainer', 'roderero');
        form.append('fileLoc', [isProduction ? 'zivav' : 'zivav/test', ...subFolder, folder, name].join('/'));
        form.append('fileAppData', 'zivav');
        return post({ url: environment.zivavStoreImage, headers: UPLOAD_HEADERS, body: form, timeout });
    };
}
