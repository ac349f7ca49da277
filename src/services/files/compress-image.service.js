import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
import { distinctMoment, today, writeDate } from '../values/dates';
const LONGEST_SIDE = 512;
const MEBIBYTE = 1024 * 1024;
export function shrunkSize(width, height) {
    const longest = Math.max(width, height, LONGEST_SIDE);
    const scaled = (side) => Math.max(1, Math.trunc((side * LONGEST_SIDE) / longest));
    return { width: scaled(width), height: scaled(height) };
}
/** Small files are meant to get the lowest quality, not the highest. */
export const qualityFor = (bytes) => (bytes > MEBIBYTE ? MEBIBYTE / bytes : 0.2);
/** "1042-IMG_7-05-03-2024 140709": what the store and the captions call a lead's file. No two get the same second. */
export function stampedName(siteId, fileName, now = distinctMoment()) {
    return `${siteId}-${fileName.split('.')[0]}-${writeDate(now, 'dd-MM-yyyy HHmmss')}`;
}
let CompressImageService = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CompressImageService = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CompressImageService = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        /** Rejects when the file can't be read as a picture. */
        async compress(file) {
            const picture = await this.createImage(file);
            const canvas = Object.assign(document.createElement('canvas'), shrunkSize(picture.width, picture.height));
            canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
            const bytes = await new Promise((resolve) => canvas.toBlob(resolve, file.type || 'image/jpeg', qualityFor(file.size)));
            if (!bytes)
                throw new Error('The picture could not be encoded');
            return new File([bytes], file.name, { type: bytes.type });
        }
        /** With a user id, the file is kept in that user's folder. */
        createFormData(file, siteId, userId) {
            const location = `${today()}/${stampedName(siteId, file.name)}`;
            const form = new FormData();
            form.append('fileContainer', 'roderero');
            form.append('fileLoc', userId ? `${userId}/${location}` : location);
            form.append('fileData', file, file.name);
            return form;
        }
        createImage(file) {
            const picture = new Image();
            // Not `decode()`: it gives up when several large photos are decoded at once.
            const loaded = new Promise((resolve, reject) => {
                picture.onload = () => resolve(picture);
                picture.onerror = () => reject(new Error('The file is no picture'));
            });
            picture.src = URL.createObjectURL(file);
            return loaded.finally(() => URL.revokeObjectURL(picture.src));
        }
    };
    return CompressImageService = _classThis;
})();
export { CompressImageService };
