const STORE = 'secrets';
/** A browser has no secure store, so each secret is encrypted with a key that can't be exported. */
export class BrowserVault {
    database;
    async getItem(name) {
        const sealed = await this.transact('readonly', (store) => store.get(name));
        if (!sealed)
            return null;
        const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, sealed.key, sealed.data);
        return new TextDecoder().decode(plain);
    }
    async setItem(name, value) {
        const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
            'encrypt',
            'decrypt',
        ]);
        const iv = crypto.getRandomValues(new Uint8Array(12));
        const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(value));
        await this.transact('readwrite', (store) => store.put({ key, iv, data }, name));
    }
    async clear() {
        await this.transact('readwrite', (store) => store.clear());
    }
    async transact(mode, act) {
        const database = await (this.database ??= openDatabase());
        return resultOf(act(database.transaction(STORE, mode).objectStore(STORE)));
    }
}
function openDatabase() {
    const request = indexedDB.open('zivav-vault');
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    return resultOf(request);
}
function resultOf(request) {
    return new Promise((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error ?? new Error('The browser refused its storage'));
    });
}
