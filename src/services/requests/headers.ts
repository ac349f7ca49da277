import { environment } from '../settings/environment';

export const JSON_HEADERS = { 'Content-Type': 'application/json' };

/** Without `Content-Type`, since the browser sets it correctly. The file store still demands `enctype`. */
export const UPLOAD_HEADERS = {
  'Access-Control-Allow-Origin': '*',
  enctype: 'multipart/form-data; boundary=----WebKitFormBoundaryuL67FWkv1CA',
};

export const PLATFORM_HEADERS = { ...JSON_HEADERS, appId: environment.APP_NAME };

export function mainHeaders(credentials: string): Record<string, string> {
  return {
    ...JSON_HEADERS,
    Authorization: `Basic ${credentials}`,
    appName: environment.APP_NAME,
    appVersion: environment.APP_VERSION,
  };
}
