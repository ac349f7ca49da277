import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, InjectionToken, input, linkedSignal, output } from '@angular/core';
import { fileIcon, kitIcon } from '@services/files/file-icons';
import { fileKind, fileNameOf } from '@services/files/file-names';
import { StoredLinks } from '@services/files/stored-links';
import { formatDate } from '@services/values/dates';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
/** Provided by a view whose tiles also show the files with such a name as pictures. */
export const FURTHER_PICTURES = new InjectionToken('further pictures');
/**
 * A stored file, in a row of the class `tiles`. A picture shows itself and reports a tap, for the viewer;
 * any other file shows its type and is downloaded.
 */
let DocumentTileComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-document-tile',
            imports: [IconButtonComponent],
            templateUrl: './document-tile.component.html',
            styleUrl: './document-tile.component.css',
            host: { role: 'group', '[attr.aria-label]': 'name()', '[class.thumbnail]': 'thumbnail()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DocumentTileComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DocumentTileComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        link = input.required();
        /** The file's name unless given. */
        caption = input();
        /** A creation stamp or an upload time. */
        date = input();
        /** Shown in place of the date, as it is. */
        dateText = input();
        /** It is a picture whatever its link ends in. */
        isPicture = input(false);
        /** The picture is fetched from its link as it is, not through the gateway. */
        direct = input(false);
        /** Small, and without its texts. */
        thumbnail = input(false);
        opens = input(true);
        /** Without one, a picture can't be tapped. */
        hasViewer = input(true);
        removable = input(false);
        /** A line below the date, such as the document's type. */
        typeLine = input();
        /** The link leads to a shared folder, whatever it ends in. */
        isDriveLink = input(false);
        /** Has a download control, for a picture too. */
        downloadable = input(false);
        /** Without it, a file of an unknown kind shows only its texts. */
        facesUnknown = input(true);
        /** Asked before each download, which it can call off. */
        mayDownload = input();
        opened = output();
        removed = output();
        links = inject(StoredLinks);
        furtherPictures = inject(FURTHER_PICTURES, { optional: true });
        kind = computed(() => {
            if (this.isDriveLink())
                return undefined;
            const isPicture = this.isPicture() || this.furtherPictures?.test(fileNameOf(this.link()));
            return isPicture ? 'picture' : fileKind(this.link());
        });
        name = computed(() => this.caption() ?? fileNameOf(this.link()));
        icon = computed(() => (this.isDriveLink() ? kitIcon : fileIcon(this.kind())));
        /** Emptied when it can't be loaded. */
        picture = linkedSignal(() => {
            if (this.kind() !== 'picture')
                return '';
            return this.direct() ? this.link() : this.links.gatewayLink(this.link());
        });
        formatDate = formatDate;
        open() {
            if (this.kind() === 'picture')
                this.opened.emit();
            else
                void this.download();
        }
        async download() {
            const link = this.link();
            const allowed = this.mayDownload()?.(link) ?? true;
            if (allowed === true || (await allowed))
                this.links.downloadFileFromLink(link);
        }
    };
    return DocumentTileComponent = _classThis;
})();
export { DocumentTileComponent };
