import { __esDecorate, __runInitializers } from "tslib";
import { computed, inject, Injectable, signal } from '@angular/core';
import { DeviceStorage } from '../device/device-storage';
const NOBODY = {
    PCode: '',
    USERID: '',
    DESIGNATION: '',
    FIRST_NAME: '',
    LAST_NAME: '',
    OFFICIAL_MOBILE: '',
    DEALER_CODE: '',
    DEALER_DATA: '',
    GEOLOCATION: '',
};
export const fullName = (user) => `${user.FIRST_NAME} ${user.LAST_NAME}`;
/**
 * The user of the administrator build: what the device's storage holds, read anew whenever a screen is entered.
 * That build's sign-in stores the designation "ADMIN" and an empty `USERID`, whoever signs in.
 */
let AdminUser = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AdminUser = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AdminUser = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        storage = inject(DeviceStorage);
        values = signal(NOBODY);
        session = signal(undefined);
        /** All values at once, for the functions that build requests. A missing one is "". */
        stored = this.values.asReadonly();
        /** The user's id. */
        PCode = computed(() => this.values().PCode);
        /** The dealer code, in spite of its name. */
        USERID = computed(() => this.values().USERID);
        DESIGNATION = computed(() => this.values().DESIGNATION);
        /** False also while the storage still holds an earlier user's values. */
        isSignedIn = computed(() => !!this.session());
        async signIn() {
            await this.read();
            this.session.set({});
        }
        signOut() {
            this.session.set(undefined);
        }
        async read() {
            const keys = Object.keys(NOBODY);
            const values = await Promise.all(keys.map(async (key) => [key, (await this.storage.get(key)) ?? '']));
            this.values.set(Object.fromEntries(values));
        }
        /** A reply that comes after a logout never ends, or it would reach the next user. */
        async whileSignedIn(request) {
            const session = this.session();
            const reply = await request;
            return session === this.session() ? reply : new Promise(() => undefined);
        }
    };
    return AdminUser = _classThis;
})();
export { AdminUser };
