import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { ALL_IMAGES, CLOSURE_IMAGES, IMAGE_KINDS } from '@services/records/closure/closure';
import { ClosureFilesComponent } from '../closure-files/closure-files.component';
/** The pictures of a finished site: inside, outside, and the warranty card. */
let ClosureImagesPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-closure-images',
            imports: [ClosureFilesComponent],
            template: `
    <app-closure-files
      [settings]="settings"
      [leadId]="leadId()"
      [dealerCode]="dealerCode()"
      [comingFrom]="comingFrom()"
    />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ClosureImagesPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ClosureImagesPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        /** "HISTORY1" makes it read-only. */
        comingFrom = input();
        settings = {
            heading: 'Upload Site Closure Images',
            emptyText: 'No images yet.',
            marks: CLOSURE_IMAGES,
            tabs: IMAGE_KINDS,
            firstKind: 'INSIDE',
            filter: (kind) => ({ ...ALL_IMAGES, COMMENT_BODY: kind }),
            lastKey: (_kind, lead) => ({ ID: lead.SITE_TYPE ?? '', TYPE: 'IMAGE_TYPE' }),
        };
    };
    return ClosureImagesPage = _classThis;
})();
export { ClosureImagesPage };
