import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import type { StoredFile } from './uploads';

/** Tells the back end's log of a stored file. Nothing waits for it, and its failure stops nothing. */
@Injectable({ providedIn: 'root' })
export class UploadLog {
  private readonly http = inject(HttpHelper);

  /** The output is the store's reply unless given, with only the characters that the log takes. */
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
