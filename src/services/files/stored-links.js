import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { Dialogs } from '../feedback/dialogs';
import { GatewayKey } from '../session/gateway-key';
import { environment } from '../settings/environment';
import { fileNameOf } from './file-names';
/** The links of stored files, which open only through the API gateway. */
let StoredLinks = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var StoredLinks = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            StoredLinks = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        outside = inject(OutsideApps);
        dialogs = inject(Dialogs);
        key = inject(GatewayKey);
        /** Leaves other links as they are, also those that it has rewritten before. */
        gatewayLink(link) {
            if (!isInStore(link))
                return link;
            const { contentStoreHost, apiGatewayHost } = environment;
            // Templates call this, and draw the link anew when the key has come.
            if (!this.key.azureAPIKey())
                queueMicrotask(() => void this.key.fetch());
            return `${link.replace(contentStoreHost, `${apiGatewayHost}/v1/zivav_blob_url`)}?apikey=${this.key.azureAPIKey()}`;
        }
        /** The gateway link, for a caller that uses it once and so must wait for the key. */
        async keyedLink(link) {
            if (isInStore(link))
                await this.key.fetch();
            return this.gatewayLink(link);
        }
        downloadFileFromLink(link) {
            void this.openFile(link);
        }
        /**
         * Opens a file, or offers it for a tap of its own when the one that asked for it is too long ago. Resolves with
         * whether it was opened. Wait for it before saying so.
         */
        async openFile(link) {
            // Without a wait wherever that can be, so that it is still the first tap that opens the window.
            const opened = this.key.azureAPIKey() || !isInStore(link) ? this.gatewayLink(link) : await this.keyedLink(link);
            const open = () => this.outside.openInBrowser(opened);
            if (!this.outside.mayOpenWindow()) {
                const buttons = [{ text: 'Close' }, { text: 'Open', result: true, handler: open }];
                return !!(await this.dialogs.open({ title: 'Your file is ready', message: fileNameOf(link), buttons }));
            }
            open();
            return true;
        }
    };
    return StoredLinks = _classThis;
})();
export { StoredLinks };
/** People paste links too: one that merely mentions the store must not be given the key. */
function isInStore(link) {
    return link
        .trim()
        .replace(/^https?:\/\//i, '')
        .startsWith(`${environment.contentStoreHost}/`);
}
