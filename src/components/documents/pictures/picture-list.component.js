import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { DocumentTileComponent } from '../document-tile.component';
import { FileCardComponent } from '../file-card.component';
/** One list of a `LeadPictures` as a card: its heading, the two ways to add to it, and its tiles. */
let PictureListComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-picture-list',
            imports: [DocumentTileComponent, FileCardComponent],
            templateUrl: './picture-list.component.html',
            styles: ':host { display: grid; grid-template-columns: minmax(0, 1fr); }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PictureListComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PictureListComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        pictures = input.required();
        kind = input.required();
        heading = input.required();
        inputId = input.required();
        required = input(false);
        /** Nothing can be added or removed. */
        locked = input(false);
        /** What becomes of the two buttons then. */
        whenLocked = input('disabled');
        /** Pictures are fetched from their links as they are, not through the gateway. */
        direct = input(false);
        takesPictures = computed(() => this.pictures().kind(this.kind()).takes === 'pictures');
        readAgain() {
            void this.pictures().getImages([this.kind()]);
        }
    };
    return PictureListComponent = _classThis;
})();
export { PictureListComponent };
