import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { isIos } from './platform';
// Asked before the plugin is imported: once loaded, it also offers a browser form that opens nothing.
const hasFileViewer = Capacitor.isPluginAvailable('FileViewer');
/** Long enough for a browser that first asks where to save. */
const LINK_LIFETIME = 60_000;
/** Hands a file to the browser's own file-save. */
export function saveInBrowser(file, fileName) {
    const link = Object.assign(document.createElement('a'), {
        href: URL.createObjectURL(file),
        download: fileName,
    });
    link.click();
    setTimeout(() => URL.revokeObjectURL(link.href), LINK_LIFETIME);
}
/** Where downloads go. A refused permission is not reported here: the write that follows fails. */
async function downloadFolder() {
    const { Directory, Filesystem } = await import('@capacitor/filesystem');
    if (isIos)
        return { directory: Directory.Documents, path: '' };
    if ((await Filesystem.checkPermissions()).publicStorage !== 'granted') {
        await Filesystem.requestPermissions().catch(() => undefined);
    }
    return { directory: Directory.ExternalStorage, path: 'Download/' };
}
/** The phone's file system and its file opener. */
let DeviceFiles = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeviceFiles = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeviceFiles = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        async getDownloadPath() {
            const { Filesystem } = await import('@capacitor/filesystem');
            return (await Filesystem.getUri(await downloadFolder())).uri;
        }
        /** Writes into the download folder, in place of a file of that name, and gives the file's full path. */
        async write(file, fileName) {
            const { Filesystem } = await import('@capacitor/filesystem');
            const { directory, path: folder } = await downloadFolder();
            // Names are made of the services' texts, which must not lead out of the folder.
            const path = folder + fileName.replace(/[/\\]/g, '-');
            return (await Filesystem.writeFile({ directory, path, data: await base64Of(file), recursive: true })).uri;
        }
        /** Opens a written file. The phone form in a browser has no opener, and gives the file as a download. */
        async open(path, file) {
            if (!hasFileViewer)
                return saveInBrowser(file, path.slice(path.lastIndexOf('/') + 1));
            const { FileViewer } = await import('@capacitor/file-viewer');
            await FileViewer.openDocumentFromLocalPath({ path });
        }
    };
    return DeviceFiles = _classThis;
})();
export { DeviceFiles };
/** Only texts cross the bridge to the phone's own code. */
function base64Of(file) {
    return new Promise((resolve, reject) => {
        const reader = new FileReader();
        reader.onload = () => resolve(reader.result.split(',')[1] ?? '');
        reader.onerror = () => reject(reader.error ?? new Error('The file could not be read'));
        reader.readAsDataURL(file);
    });
}
