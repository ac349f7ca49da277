import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable, signal } from '@angular/core';
import { Loader } from '../feedback/loader';
import { AlreadyTold, Toasts } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { describeFailure } from '../requests/replies';
import { UserService } from '../session/user.service';
import { CompressImageService } from './compress-image.service';
import { FileService } from './file.service';
import { UnsentFiles } from './unsent-files';
/** How photos go: as they came from the camera. */
export const AS_PHOTO = { shrink: false, inUserFolder: true };
/** The way of every file into the file store. */
let Uploads = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Uploads = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Uploads = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        camera = inject(FileService);
        pictures = inject(CompressImageService);
        user = inject(UserService);
        loader = inject(Loader);
        toasts = inject(Toasts);
        unsent = inject(UnsentFiles);
        formsSending = signal([]);
        /** A file that only couldn't be recorded isn't sent again with the next try. */
        inStore = new WeakMap();
        /** Whether a form has files that are on their way, or that have yet to be tried again. */
        isWaiting(form) {
            return this.formsSending().includes(form) || this.unsent.isWaitedForBy(form);
        }
        /** The photo as a batch, which is empty when the camera failed or was left. */
        async takePhoto() {
            try {
                return [(await this.camera.takePhoto()).file];
            }
            catch (failure) {
                console.warn('No photo was taken', failure);
                return [];
            }
        }
        /**
         * Sends the files side by side, under the loader. One that fails doesn't hold up the others: once each has
         * had its answer, this resolves with those that were stored, in the order of their arrival.
         * Failures have been told by then, once for the batch, and `UnsentFiles` keeps the others.
         */
        async uploadFiles(files, options) {
            const { again, form } = options;
            const arrived = [];
            const failed = [];
            const failures = [];
            const uploads = files.map(async (file, index) => {
                try {
                    const stored = await this.upload(file, index + 1, options);
                    await options.stored?.(stored);
                    arrived.push(stored);
                }
                catch (failure) {
                    console.warn('A file could not be uploaded', failure);
                    failed.push(file);
                    if (!(failure instanceof AlreadyTold))
                        failures.push(failure);
                }
            });
            if (form)
                this.formsSending.update((forms) => [...forms, form]);
            if (uploads.length)
                await this.unsent.during(this.loader.during(Promise.all(uploads)));
            if (form)
                this.formsSending.update((forms) => forms.toSpliced(forms.indexOf(form), 1));
            const share = files.length > 1 ? `${failed.length} of ${files.length} files could not be uploaded. ` : '';
            if (failures.length)
                this.toasts.showToast(share + describeFailure(failures[0]));
            if (failed.length)
                this.unsent.keep({ files: failed, again: () => again(failed), form });
            return arrived;
        }
        async upload(file, position, options) {
            const { siteId, shrink, inUserFolder, fileLoc } = options;
            const before = this.inStore.get(file);
            if (before)
                return { ...before, position };
            const sent = shrink ? await this.pictures.compress(file) : file;
            const form = this.pictures.createFormData(sent, siteId, inUserFolder ? this.user.USERNAME() : undefined);
            if (fileLoc)
                form.set('fileLoc', fileLoc(file));
            const reply = await this.http.postMethodImgUpload(form);
            if (reply?.status !== 'success' || !reply.assetUrl)
                throw new Error('The store did not take the file');
            const stored = { assetUrl: reply.assetUrl, file, position, reply };
            this.inStore.set(file, stored);
            return stored;
        }
    };
    return Uploads = _classThis;
})();
export { Uploads };
