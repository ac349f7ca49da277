import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { DocumentBoardComponent } from '../../documents/board/document-board.component';
import { WebViewer } from '../../documents/viewer/web-viewer';
/** A site's "other documents", loaded when it is created. Its content, the ways to add one, stands below them. */
let DeskOtherDocumentsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-desk-other-documents',
            imports: [DocumentBoardComponent],
            template: `
    <app-document-board
      emptyText="No Data Found."
      [documents]="documents()"
      [forDesk]="true"
      [plain]="plain()"
      [showsType]="showsType() && !plain()"
      (opened)="viewer.openImg($event.link, $event.total, $event.position)"
    />
    <div><ng-content /></div>
  `,
            styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    div {
      justify-self: start;

      &:empty {
        display: none;
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeskOtherDocumentsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeskOtherDocumentsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        documents = input.required();
        /** Files only: no drive links, no kit check, no types. */
        plain = input(false);
        showsType = input(true);
        loader = inject(Loader);
        viewer = inject(WebViewer);
        ngOnInit() {
            void this.loader.during(this.documents().getImgList());
        }
    };
    return DeskOtherDocumentsComponent = _classThis;
})();
export { DeskOtherDocumentsComponent };
