import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Turns } from '../values/turns';
import { BrowserVault } from './browser-vault';
/** Secrets: in the keychain or keystore on a phone, encrypted in a browser. */
let SecureStore = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SecureStore = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SecureStore = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        vault = openVault();
        /** This run's values. They also serve where the vault can't be used, as on a page without HTTPS. */
        known = new Map();
        uses = new Turns();
        async get(key) {
            return this.known.get(key) ?? (await this.use((vault) => vault.getItem(key))) ?? null;
        }
        async set(key, value) {
            this.known.set(key, value);
            await this.use((vault) => vault.setItem(key, value));
        }
        async clear() {
            this.known.clear();
            await this.use((vault) => vault.clear());
        }
        /** One after the other, or a secret that is still being encrypted would be written after a `clear`. */
        use(act) {
            return this.uses
                .take(async () => act(await this.vault))
                .catch((error) => {
                console.warn('The secure store is not available', error);
                return undefined;
            });
        }
    };
    return SecureStore = _classThis;
})();
export { SecureStore };
async function openVault() {
    // Asked before the import: once loaded, the plugin also offers a browser form that stores plain text.
    if (!Capacitor.isPluginAvailable('SecureStorage'))
        return new BrowserVault();
    const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    // A plugin answers to `then` as to any other name, so a promise can't be resolved with it.
    return {
        getItem: (key) => SecureStorage.getItem(key),
        setItem: (key, value) => SecureStorage.setItem(key, value),
        clear: () => SecureStorage.clear(),
    };
}
