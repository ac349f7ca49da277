import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { fileKind } from '@services/files/file-names';
import { documentTypeOf } from '@services/records/documents/document-comment';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { DocumentTileComponent } from '../document-tile.component';
/** The tiles of a `LeadDocuments`. The host opens a tapped picture in its own viewer. */
let DocumentBoardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-document-board',
            imports: [DocumentTileComponent, EmptyStateComponent, LoadFailedComponent],
            templateUrl: './document-board.component.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DocumentBoardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DocumentBoardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        documents = input.required();
        removable = input(false);
        showsType = input(true);
        typeOf = input(documentTypeOf);
        /** Tiles have a download control, and an old kit file is downloaded only after a question. */
        forDesk = input(false);
        /** Files only: no drive links, no kit check, and no face for an unknown kind. */
        plain = input(false);
        emptyText = input('No documents yet.');
        opened = output();
        typeLine(document, link = '') {
            const type = this.typeOf()(document);
            if (!type || !this.showsType() || (link && this.showsType() === 'drive links'))
                return undefined;
            if (!this.forDesk())
                return type;
            if (fileKind(link) === 'kit')
                return undefined;
            return `Doc Type : ${type === 'PENDING' && document.COMMENT_DETAILS.WEB_URL ? 'DRIVE LINK' : type}`;
        }
        kitCheck(document) {
            return (link) => !this.forDesk() || this.plain() || this.documents().checkforOLDFiles(document, link);
        }
    };
    return DocumentBoardComponent = _classThis;
})();
export { DocumentBoardComponent };
