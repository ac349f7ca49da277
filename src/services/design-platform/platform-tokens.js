import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { SecureStore } from '../device/secure-store';
import { Toasts } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { granted, isTokenExpired } from './platform-replies';
/** The signed-in user's access and refresh tokens for the design platform. Neither operation ever rejects. */
let PlatformTokens = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PlatformTokens = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PlatformTokens = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        secrets = inject(SecureStore);
        toasts = inject(Toasts);
        /** Nobody needs to wait for it: calls to the platform do. */
        getPELTAAccesstoken() {
            const login = this.logIn();
            this.http.holdPlatformCalls(login);
            return login;
        }
        async refreshPELTAAccessToken() {
            try {
                const reply = await this.http.tokenRefreshVazeva();
                if (granted(reply))
                    await this.secrets.set('PELTA_AT', reply?.accessToken ?? '');
            }
            catch (failure) {
                if (isTokenExpired(failure))
                    await this.getPELTAAccesstoken();
                else
                    this.toasts.showToast('Please try again later.Failed to refresh access token for designing platform.!!');
            }
        }
        async logIn() {
            try {
                const reply = await this.http.vazevaLogin();
                const tokens = granted(reply) && reply?.accessToken && reply.refreshToken ? reply : {};
                await Promise.all([
                    this.secrets.set('PELTA_AT', tokens.accessToken ?? ''),
                    this.secrets.set('PELTA_RT', tokens.refreshToken ?? ''),
                ]);
            }
            catch {
                this.toasts.showToast('Please try again later.Error fetching access token for designing platform.!!');
            }
        }
    };
    return PlatformTokens = _classThis;
})();
export { PlatformTokens };
