import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { StoredLinks } from '@services/files/stored-links';
import { PopoverService } from '@services/navigation/popover.service';
/** Opens a stored picture in the desks' viewer. */
let WebViewer = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var WebViewer = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            WebViewer = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        links = inject(StoredLinks);
        popovers = inject(PopoverService);
        /** The position is counted from 1. */
        openImg(link, totalImgIndex, selectedImgIndex) {
            void this.links
                .keyedLink(link)
                .then((imgData) => this.popovers.openWebImageviewer({ imgData, totalImgIndex, selectedImgIndex }));
        }
    };
    return WebViewer = _classThis;
})();
export { WebViewer };
