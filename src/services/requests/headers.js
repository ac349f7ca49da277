import { environment } from '../settings/environment';
export const JSON_HEADERS = { 'Content-Type': 'application/json' };
/** No `Content-Type`: the browser sets it, with the real boundary. The store demands `enctype` all the same. */
export const UPLOAD_HEADERS = {
    'Access-Control-Allow-Origin': '*',
    enctype: 'multipart/form-data; boundary=----WebKitFormBoundaryuL67FWkv1CA',
};
export const PLATFORM_HEADERS = { ...JSON_HEADERS, appId: environment.APP_NAME };
export function mainHeaders(credentials) {
    return {
        ...JSON_HEADERS,
        Authorization: `Basic ${credentials}`,
        appName: environment.APP_NAME,
        appVersion: environment.APP_VERSION,
    };
}
