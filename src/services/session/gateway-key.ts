import { inject, Injectable, signal } from '@angular/core';
import { MasterData } from '../requests/master-data';

/** The key that opens stored files, fetched after the sign-in or once a link needs it, and never stored. */
@Injectable({ providedIn: 'root' })
export class GatewayKey {
  private readonly masterData = inject(MasterData);
  private fetching?: Promise<void>;

  readonly azureAPIKey = signal('');

  /** Asks for the key unless it is there. Never rejects; after a failure the next link asks again. */
  async fetch(): Promise<void> {
    if (this.azureAPIKey()) return;
    await (this.fetching ??= this.renew().then(() => (this.fetching = undefined)));
  }

  async renew(): Promise<void> {
    const [key] = await this.masterData.options('AZURE_API_KEY');
    if (key) this.azureAPIKey.set(key);
  }

  forget(): void {
    this.fetching = undefined;
    this.azureAPIKey.set('');
  }
}
