import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { Dialogs } from '../feedback/dialogs';
import { GatewayKey } from '../session/gateway-key';
import { environment } from '../settings/environment';
import { fileNameOf } from './file-names';

/**
 * The links of stored files, which open only through the API gateway. A file that had to be made first opens by
 * `openFile`, since a browser lets no late reply open a window.
 */
@Injectable({ providedIn: 'root' })
export class StoredLinks {
  static readonly isOfEachView = true;

  private readonly outside = inject(OutsideApps);
  private readonly dialogs = inject(Dialogs);
  private readonly key = inject(GatewayKey);

  /**
   * For templates, which draw the link anew when the key has come. Until then it is empty: a picture that was asked for
   * without the key would count as failed. Other links stay as they are, also those that were rewritten before.
   */
  gatewayLink(link: string): string {
    if (this.key.azureAPIKey() || !isInStore(link)) return this.rewritten(link);
    queueMicrotask(() => void this.key.fetch());
    return '';
  }

  /** The gateway link, for a caller that uses it once and so must wait for the key. */
  async keyedLink(link: string): Promise<string> {
    if (isInStore(link)) await this.key.fetch();
    return this.rewritten(link);
  }

  downloadFileFromLink(link: string): void {
    void this.openFile(link);
  }

  /**
   * Opens a file, or offers it for a tap of its own when the one that asked for it is too long ago. Resolves with
   * whether it was opened. Wait for it before saying so.
   */
  async openFile(link: string): Promise<boolean> {
    // Without a wait wherever that can be, so that it is still the first tap that opens the window.
    return this.openAddress(this.gatewayLink(link) || (await this.keyedLink(link)));
  }

  private rewritten(link: string): string {
    if (!isInStore(link)) return link;
    const { contentStoreHost, apiGatewayHost } = environment;
    return `${link.replace(contentStoreHost, `${apiGatewayHost}/v1/zivav_blob_url`)}?apikey=${this.key.azureAPIKey()}`;
  }

  /** As `openFile`, for an address that is taken as it stands. */
  async openAddress(address: string): Promise<boolean> {
    const open = () => this.outside.openInBrowser(address);
    // Safari opens a window only straight after a tap, whatever it tells.
    if (this.outside.mayOpenWindow() && open()) return true;
    const buttons = [{ text: 'Close' }, { text: 'Open', result: true, handler: () => void open() }];
    const title = 'Your file is ready';
    return !!(await this.dialogs.open({ title, message: fileNameOf(address), buttons, isOffer: true }));
  }
}

/** People paste links too: one that merely mentions the store must not be given the key. */
function isInStore(link: string): boolean {
  return link
    .trim()
    .replace(/^https?:\/\//i, '')
    .startsWith(`${environment.contentStoreHost}/`);
}
