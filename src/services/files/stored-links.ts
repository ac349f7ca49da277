import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { GatewayKey } from '../session/gateway-key';
import { environment } from '../settings/environment';

/** The links of stored files, which open only through the API gateway. */
@Injectable({ providedIn: 'root' })
export class StoredLinks {
  private readonly outside = inject(OutsideApps);
  private readonly key = inject(GatewayKey);

  /** Leaves other links as they are, also those that it has rewritten before. */
  gatewayLink(link: string): string {
    if (!isInStore(link)) return link;
    const { contentStoreHost, apiGatewayHost } = environment;
    // Templates call this, and draw the link anew when the key has come.
    if (!this.key.azureAPIKey()) queueMicrotask(() => void this.key.fetch());
    return `${link.replace(contentStoreHost, `${apiGatewayHost}/v1/zivav_blob_url`)}?apikey=${this.key.azureAPIKey()}`;
  }

  /** The gateway link, for a caller that uses it once and so must wait for the key. */
  async keyedLink(link: string): Promise<string> {
    if (isInStore(link)) await this.key.fetch();
    return this.gatewayLink(link);
  }

  downloadFileFromLink(link: string): void {
    // Within the tap wherever that can be, or a browser may block the window.
    if (this.key.azureAPIKey() || !isInStore(link)) this.outside.openInBrowser(this.gatewayLink(link));
    else void this.keyedLink(link).then((keyed) => this.outside.openInBrowser(keyed));
  }
}

/** People paste links too: one that merely mentions the store must not be given the key. */
function isInStore(link: string): boolean {
  return link
    .trim()
    .replace(/^https?:\/\//i, '')
    .startsWith(`${environment.contentStoreHost}/`);
}
