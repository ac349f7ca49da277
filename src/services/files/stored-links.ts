import { inject, Injectable, signal } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { MasterData } from '../requests/master-data';
import { environment } from '../settings/environment';

/** The links of stored files, which open only through the API gateway. */
@Injectable({ providedIn: 'root' })
export class StoredLinks {
  private readonly outside = inject(OutsideApps);
  private readonly masterData = inject(MasterData);
  private fetching?: Promise<void>;

  /** The gateway's key. It comes after the sign-in, or when a link first needs it, and is never stored. */
  readonly azureAPIKey = signal('');

  /** Leaves other links as they are, also those that it has rewritten before. */
  gatewayLink(link: string): string {
    if (!isInStore(link)) return link;
    const { contentStoreHost, apiGatewayHost } = environment;
    // Templates call this, and draw the link anew when the key has come.
    if (!this.azureAPIKey()) queueMicrotask(() => void this.fetchKey());
    return `${link.replace(contentStoreHost, `${apiGatewayHost}/v1/zivav_blob_url`)}?apikey=${this.azureAPIKey()}`;
  }

  /** The gateway link, for a caller that uses it once and so must wait for the key. */
  async keyedLink(link: string): Promise<string> {
    if (isInStore(link)) await this.fetchKey();
    return this.gatewayLink(link);
  }

  downloadFileFromLink(link: string): void {
    // Within the tap wherever that can be, or a browser may block the window.
    if (this.azureAPIKey() || !isInStore(link)) this.outside.openInBrowser(this.gatewayLink(link));
    else void this.keyedLink(link).then((keyed) => this.outside.openInBrowser(keyed));
  }

  /** Asks for the key unless it is there. Never rejects; after a failure the next link asks again. */
  async fetchKey(): Promise<void> {
    if (this.azureAPIKey()) return;
    await (this.fetching ??= this.masterData.options('AZURE_API_KEY').then(([key]) => {
      this.fetching = undefined;
      if (key) this.azureAPIKey.set(key);
    }));
  }

  forgetKey(): void {
    this.fetching = undefined;
    this.azureAPIKey.set('');
  }
}

/** People paste links too: one that merely mentions the store must not be given the key. */
function isInStore(link: string): boolean {
  return link
    .trim()
    .replace(/^https?:\/\//i, '')
    .startsWith(`${environment.contentStoreHost}/`);
}
