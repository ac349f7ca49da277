import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Turns } from '../values/turns';
import { BrowserVault } from './browser-vault';

export type SecretKey = 'CREDENTIALS' | 'password' | 'PELTA_AT' | 'PELTA_RT';

type Vault = Pick<BrowserVault, 'getItem' | 'setItem' | 'clear'>;

/** Secrets: in the keychain or keystore on a phone, encrypted in a browser. */
@Injectable({ providedIn: 'root' })
export class SecureStore {
  private readonly vault = openVault();
  /** The secrets of this run. They are enough where the vault can't be used, as on a page without HTTPS. */
  private readonly known = new Map<SecretKey, string>();
  private readonly uses = new Turns();

  async get(key: SecretKey): Promise<string | null> {
    return this.known.get(key) ?? (await this.use((vault) => vault.getItem(key))) ?? null;
  }

  /** As `get`, but with what another tab has stored meanwhile. */
  async getLatest(key: SecretKey): Promise<string | null> {
    const stored = await this.use((vault) => vault.getItem(key));
    if (stored) this.known.set(key, stored);
    return this.get(key);
  }

  async set(key: SecretKey, value: string): Promise<void> {
    this.known.set(key, value);
    await this.use((vault) => vault.setItem(key, value));
  }

  async clear(): Promise<void> {
    this.known.clear();
    await this.use((vault) => vault.clear());
  }

  /** The uses take turns, or a secret that is still being encrypted would be written after a `clear`. */
  private use<T>(act: (vault: Vault) => Promise<T>): Promise<T | undefined> {
    return this.uses
      .take(async () => act(await this.vault))
      .catch((error: unknown) => {
        console.warn('The secure store is not available', error);
        return undefined;
      });
  }
}

async function openVault(): Promise<Vault> {
  // Checked before the import: once loaded, the plugin also counts as available in a browser, where it stores
  // plain text.
  if (!Capacitor.isPluginAvailable('SecureStorage')) return new BrowserVault();
  const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
  // A promise can't resolve with the plugin itself, whose members have every name, also `then`.
  return {
    getItem: (key) => SecureStorage.getItem(key),
    setItem: (key, value) => SecureStorage.setItem(key, value),
    clear: () => SecureStorage.clear(),
  };
}
