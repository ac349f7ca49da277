interface Sealed {
  key: CryptoKey;
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const STORE = 'secrets';

/** A browser has no secure store, so each secret is encrypted with a key that can't be exported. */
export class BrowserVault {
  private database?: Promise<IDBDatabase>;

  async getItem(name: string): Promise<string | null> {
    const sealed = await this.transact(
      'readonly',
      (store) => store.get(name) as IDBRequest<Sealed | undefined>,
    );
    if (!sealed) return null;
    const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, sealed.key, sealed.data);
    return new TextDecoder().decode(plain);
  }

  async setItem(name: string, value: string): Promise<void> {
    const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ]);
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(value));
    await this.transact('readwrite', (store) => store.put({ key, iv, data } satisfies Sealed, name));
  }

  async clear(): Promise<void> {
    await this.transact('readwrite', (store) => store.clear());
  }

  private async transact<T>(
    mode: IDBTransactionMode,
    act: (store: IDBObjectStore) => IDBRequest<T>,
  ): Promise<T> {
    const database = await (this.database ??= openDatabase());
    return resultOf(act(database.transaction(STORE, mode).objectStore(STORE)));
  }
}

function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open('zivav-vault');
  request.onupgradeneeded = () => request.result.createObjectStore(STORE);
  return resultOf(request);
}

function resultOf<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error ?? new Error('The browser refused its storage'));
  });
}
