import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { DeviceFiles, saveInBrowser } from '../device/device-files';
import { isIos, isPlatformNative } from '../device/platform';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import { entryNameOf } from './file-names';
import { renderPdf } from './pdf';
import { StoredLinks } from './stored-links';
import { workbookOf } from './workbook';
import { fetchFresh, zipOf } from './zip';
const NOTHING_TO_ZIP = 'No valid Files to Zip';
/**
 * Puts files into the user's hands. No operation rejects: each says how it ended, and closes the loader,
 * also one that its caller opened.
 */
let FileOutput = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FileOutput = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FileOutput = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        device = inject(DeviceFiles);
        links = inject(StoredLinks);
        loader = inject(Loader);
        toasts = inject(Toasts);
        /** Empty markup gives no file and no message. */
        async htmlStringToPdf(html, name = 'demo', mode) {
            if (!html)
                return this.finish();
            await this.saveWhenMade(renderPdf(html, mode), name, 'pdf', 'Unable to generate Pdf,Please try again!');
        }
        /** Resolves with whether the workbook was saved. */
        convertJSONToExcel(records, name, sheetName) {
            return this.saveWhenMade(workbookOf(records, sheetName || 'Sheet 1'), name, 'xlsx', 'Unexpected error occured while generating Quotation Excel File,Please try again later.!!');
        }
        /** Zips the documents that could be fetched. */
        async downloadAsZip(links, name) {
            const { files } = await this.fetchDocuments(links);
            if (files.size)
                return void (await this.saveWhenMade(zipOf(files), name, 'zip', NOTHING_TO_ZIP));
            console.warn(NOTHING_TO_ZIP);
            this.finish(NOTHING_TO_ZIP);
        }
        /** Zips all of the documents, or none. */
        async downloadAsZip2(links, name) {
            const { files, isComplete } = await this.fetchDocuments(links);
            if (files.size && isComplete)
                return void (await this.saveWhenMade(zipOf(files), name, 'zip', NOTHING_TO_ZIP));
            this.finish();
        }
        getDownloadPath() {
            return this.device.getDownloadPath();
        }
        /** Saves a finished file; a phone also opens it. Resolves with whether it was saved. */
        async downloadBlobAsFileToNativeDevice(file, name, extension) {
            if (!isPlatformNative) {
                saveInBrowser(file, `${name}.${extension}`);
                this.finish('File downloaded successfully');
                return true;
            }
            let path;
            try {
                path = await this.device.write(file, `${name.trim()}.${extension}`);
            }
            catch (error) {
                console.error('Error saving file: ', error);
                this.finish(`Error saving file: ${error instanceof Error ? error.message : String(error)}`);
                return false;
            }
            this.finish(isIos ? 'File downloaded successfully.' : 'File downloaded successfully into Downloads folder.');
            this.device.open(path, file).then(() => console.log('File is opened'), (error) => console.error('Error openening file: ', error));
            return true;
        }
        saveWhenMade(making, name, extension, failureText) {
            return making.then((file) => this.downloadBlobAsFileToNativeDevice(file, name, extension), (error) => {
                console.error(`The ${extension} file could not be made`, error);
                this.finish(failureText);
                return false;
            });
        }
        /** A link counts once; of documents with one name, the later ones are numbered. */
        async fetchDocuments(links) {
            this.loader.showLoader();
            const files = new Map();
            let isComplete = true;
            const names = [];
            await Promise.all([...new Set(links)].filter(Boolean).map(async (link) => {
                const name = entryNameOf(link, names);
                names.push(name);
                try {
                    files.set(name, await fetchFresh(await this.links.keyedLink(link)));
                }
                catch (error) {
                    isComplete = false;
                    // Without its query, which may hold the gateway's key.
                    console.warn(`Failed to load: ${link.split('?')[0]}`, error);
                    this.finish('Unable to Zip some documents,you can download them separately.!!');
                }
            }));
            return { files, isComplete };
        }
        finish(message) {
            this.loader.dismissLoader();
            this.toasts.showToast(message);
        }
    };
    return FileOutput = _classThis;
})();
export { FileOutput };
