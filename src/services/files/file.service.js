import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
import { plainNameOf } from './file-names';
/** The camera or the photo library failed, or the user left it. */
class PictureFailure extends Error {
    error;
    constructor(message, error) {
        super(message);
        this.error = error;
    }
}
const QUALITY = 50;
const LIBRARY_SIZE = 600;
const scaled = (quality, size) => ({ quality, targetWidth: size, targetHeight: size });
/** The device's camera and photo library. In a browser both are its file chooser. */
let FileService = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FileService = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FileService = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        async takePhoto(how = {}) {
            const { quality = QUALITY, size, format = 'JPEG', ...more } = how;
            try {
                const { Camera, EncodingType } = await import('@capacitor/camera');
                const options = {
                    ...scaled(quality, size),
                    ...more,
                    encodingType: EncodingType[format],
                    webUseInput: true,
                };
                return await this.resolveUrl((await Camera.takePhoto(options)).webPath);
            }
            catch (error) {
                throw new PictureFailure('error_in_taking_photo', error);
            }
        }
        async choosePhoto() {
            try {
                const { Camera } = await import('@capacitor/camera');
                const { results } = await Camera.chooseFromGallery(scaled(QUALITY, LIBRARY_SIZE));
                return await this.resolveUrl(results[0]?.webPath);
            }
            catch (error) {
                throw new PictureFailure('error_in_choosing_file', error);
            }
        }
        /** At most `limit` pictures of the library. One that can't be read is left out. */
        async choosePhotos(limit, how = {}) {
            const { quality = QUALITY, size = LIBRARY_SIZE } = how;
            try {
                const { Camera } = await import('@capacitor/camera');
                const options = { ...scaled(quality, size), allowMultipleSelection: true, limit };
                const { results } = await Camera.chooseFromGallery(options);
                // Older versions of Android and browsers don't heed the limit.
                const read = await Promise.allSettled(results.slice(0, limit).map(({ webPath }) => this.resolveUrl(webPath)));
                return read.flatMap((picture) => (picture.status === 'fulfilled' ? [picture.value] : []));
            }
            catch (error) {
                throw new PictureFailure('error_in_choosing_file', error);
            }
        }
        async resolveUrl(link) {
            const response = link ? await fetch(link) : undefined;
            if (!link || !response?.ok)
                throw new Error('The picture could not be read');
            const bytes = await response.blob();
            let name = plainNameOf(link);
            // A browser's link names no file, and keeps the picture in memory until it is given up.
            if (link.startsWith('blob:')) {
                URL.revokeObjectURL(link);
                name = bytes.type === 'image/png' ? 'photo.png' : 'photo.jpg';
            }
            const file = new File([bytes], name, { type: bytes.type });
            return { file, imgBlob: this.readFile(file) };
        }
        readFile(file) {
            return file.slice(0, file.size, file.type);
        }
    };
    return FileService = _classThis;
})();
export { FileService };
