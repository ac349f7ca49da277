import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { FileService } from '../../files/file.service';
import { DOCUMENT_CAMERA } from './upload-settings';
const MOST_PICTURES = 15;
async function picked(source, picking) {
    try {
        return [await picking].flat().map(({ file }) => ({ file, source }));
    }
    catch (failure) {
        console.warn('No picture was picked', failure);
        return [];
    }
}
/** The camera and the photo library. Each gives no files when it failed or was left. */
let PictureSources = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PictureSources = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PictureSources = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        device = inject(FileService);
        dialogs = inject(Dialogs);
        async showPopup() {
            const source = await this.dialogs.open({
                title: 'Select Image source',
                buttons: [
                    { text: 'Load from library', result: 'library', primary: true },
                    { text: 'Use Camera', result: 'camera' },
                    { text: 'Cancel' },
                ],
            });
            if (!source)
                return [];
            return source === 'camera' ? this.takePicture(DOCUMENT_CAMERA) : this.loadMultipleImageFromGallery();
        }
        takePicture(options) {
            return picked('camera', this.device.takePhoto(options));
        }
        loadMultipleImageFromGallery() {
            return picked('library', this.device.choosePhotos(MOST_PICTURES, { quality: 100 }));
        }
        /** One picture of the library, which then goes the camera's way. */
        selectPhoto() {
            return picked('camera', this.device.choosePhoto());
        }
    };
    return PictureSources = _classThis;
})();
export { PictureSources };
