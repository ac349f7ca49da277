import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import type { StoredFile } from './uploads';

/** Notes an uploaded file in the service's log. Nothing waits for that, and if it fails, nothing stops. */
@Injectable({ providedIn: 'root' })
export class UploadLog {
  private readonly http = inject(HttpHelper);

  /** `OUTPUT` is the store's reply, unless given. It may hold only characters that the log accepts. */
  vazuzIruzoz(
    { assetUrl, reply }: StoredFile,
    OUTPUT = JSON.stringify(reply).replace(/[^\w/:;=]/g, ' '),
  ): void {
    this.http
      .postMethod(ApiEndpoints.vazuzIruzoz, {
        API: 'DOCUMENT_UPLOAD',
        APP_ID: ApiEndpoints.appName,
        APP_VERSION: ApiEndpoints.appVersion,
        INPUT: assetUrl.slice(assetUrl.lastIndexOf('/') + 1),
        LOGGER_LEVEL: 'SUCCESS',
        OUTPUT,
        RESPONSE_TIME: '1000',
      })
      .catch(() => console.warn('An upload could not be logged'));
  }
}
