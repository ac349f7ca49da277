import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { Dialogs } from '../feedback/dialogs';
import { GatewayKey } from '../session/gateway-key';
import { environment } from '../settings/environment';
import { fileNameOf } from './file-names';

/**
 * Opens stored files, whose links work only through the API gateway. If a file has to be made first, use
 * `openFile`: a browser opens no window for a reply that comes late.
 */
@Injectable({ providedIn: 'root' })
export class StoredLinks {
  static readonly isOfEachView = true;

  private readonly outside = inject(OutsideApps);
  private readonly dialogs = inject(Dialogs);
  private readonly key = inject(GatewayKey);

  /**
   * The gateway link for a template. It is empty until the key has come, since a picture without the key
   * would count as failed. Then the template updates. Links that don't lead into the store stay as they are.
   */
  gatewayLink(link: string): string {
    if (this.key.azureAPIKey() || !isInStore(link)) return this.rewritten(link);
    queueMicrotask(() => void this.key.fetch());
    return '';
  }

  /** The gateway link for a caller that uses it only once, and so must wait for the key. */
  async keyedLink(link: string): Promise<string> {
    if (isInStore(link)) await this.key.fetch();
    return this.rewritten(link);
  }

  downloadFileFromLink(link: string): void {
    void this.openFile(link);
  }

  /**
   * Opens a file. If the tap that asked for it is too long ago, a dialog offers the file for another tap.
   * Resolves with whether the file was opened: wait for that before you say so.
   */
  async openFile(link: string): Promise<boolean> {
    // It waits only if it must, so that the first tap can still open the window.
    return this.openAddress(this.gatewayLink(link) || (await this.keyedLink(link)));
  }

  private rewritten(link: string): string {
    if (!isInStore(link)) return link;
    const { contentStoreHost, apiGatewayHost } = environment;
    return `${link.replace(contentStoreHost, `${apiGatewayHost}/v1/zivav_blob_url`)}?apikey=${this.key.azureAPIKey()}`;
  }

  /** As `openFile`, for an address that needs no gateway link. */
  async openAddress(address: string): Promise<boolean> {
    const open = () => this.outside.openInBrowser(address);
    // Safari opens a window only right after a tap, even if it says that it may.
    if (this.outside.mayOpenWindow() && open()) return true;
    const buttons = [{ text: 'Close' }, { text: 'Open', result: true, handler: () => void open() }];
    const title = 'Your file is ready';
    return !!(await this.dialogs.open({ title, message: fileNameOf(address), buttons, isOffer: true }));
  }
}

/** Whether a link leads into the store. A pasted link that only mentions the store must not get the key. */
function isInStore(link: string): boolean {
  return link
    .trim()
    .replace(/^https?:\/\//i, '')
    .startsWith(`${environment.contentStoreHost}/`);
}
