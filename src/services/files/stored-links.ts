import { inject, Injectable, signal } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { environment } from '../settings/environment';

/** The links of stored files, which open only through the API gateway. */
@Injectable({ providedIn: 'root' })
export class StoredLinks {
  private readonly outside = inject(OutsideApps);

  /** The gateway's key. It comes some time after the sign-in and is never stored. */
  readonly azureAPIKey = signal('');

  /** Leaves other links as they are, also those that it has rewritten before. */
  gatewayLink(link: string): string {
    const { contentStoreHost, apiGatewayHost } = environment;
    // People paste links too: one that merely mentions the store must not be given the key.
    if (
      !link
        .trim()
        .replace(/^https?:\/\//i, '')
        .startsWith(`${contentStoreHost}/`)
    )
      return link;
    return `${link.replace(contentStoreHost, `${apiGatewayHost}/v1/zivav_blob_url`)}?apikey=${this.azureAPIKey()}`;
  }

  downloadFileFromLink(link: string): void {
    this.outside.openInBrowser(this.gatewayLink(link));
  }
}
