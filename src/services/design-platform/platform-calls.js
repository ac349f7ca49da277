import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import { Writes } from '../writes/writes';
import { granted, ifGranted, isTokenExpired, withReason } from './platform-replies';
import { PlatformTokens } from './platform-tokens';
/** A list that shows the designs of several leads follows this: `followWrites(() => DESIGNS, …)`. */
export const DESIGNS = 'designs';
export const PLEASE_WAIT = { opens: 'Please wait...' };
/**
 * What every call to the design platform has in common. An expired token is renewed before the call fails.
 * The call is not repeated: the user's next try finds the new token.
 */
let PlatformCalls = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PlatformCalls = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PlatformCalls = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        tokens = inject(PlatformTokens);
        loader = inject(Loader);
        toasts = inject(Toasts);
        writes = inject(Writes);
        async call(request, rule = {}) {
            const { opens, closes = opens ? 'always' : 'onFailure' } = rule;
            if (opens)
                this.loader.showLoader(opens);
            try {
                const reply = await request;
                if (closes === 'always')
                    this.loader.dismissLoader();
                return reply;
            }
            catch (failure) {
                if (closes !== 'never')
                    this.loader.dismissLoader();
                if (isTokenExpired(failure))
                    await this.tokens.refreshPELTAAccessToken();
                throw failure;
            }
        }
        /** A reply whose fields count only when its status says so; any other gives nothing. */
        async read(request, fields, rule) {
            const reply = await this.call(request, rule);
            return granted(reply) ? fields.read(reply) : undefined;
        }
        /** Changes a lead's design. It rejects with the platform's reason unless the reply says that this was done. */
        async change(siteId, write, rule = { closes: 'never' }) {
            try {
                const reply = await this.call(this.writes.write(siteId, write).then(ifGranted), rule);
                this.writes.changed(DESIGNS);
                return reply;
            }
            catch (failure) {
                throw withReason(failure);
            }
        }
        /** For a screen whose own request to the platform has failed: renews an expired token, and says what happens. */
        async reportFailure(failure, whenRenewed = 'Access token refreshed,Please try again!') {
            this.loader.dismissLoader();
            if (!isTokenExpired(failure)) {
                this.toasts.showToast('Unexpected errror occured please try again later!');
                return;
            }
            this.toasts.showToast('Access Token Expired,Please wait refreshing token!');
            await this.tokens.refreshPELTAAccessToken();
            this.toasts.showToast(whenRenewed);
        }
    };
    return PlatformCalls = _classThis;
})();
export { PlatformCalls };
