import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { HelpDocuments } from '@services/files/help-documents';
import { StoredLinks } from '@services/files/stored-links';
import { IconComponent } from '../ui/icon/icon.component';
/** Opens a help document; its content is the link's text. Asked for at once, since a tap can't wait to open a window. */
let HelpLinkComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-help-link',
            imports: [IconComponent],
            template: `
    <button type="button" class="link" [disabled]="!link()" (click)="links.downloadFileFromLink(link())">
      <app-icon name="documents" /><ng-content />
    </button>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HelpLinkComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HelpLinkComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        document = input.required();
        documents = inject(HelpDocuments);
        links = inject(StoredLinks);
        link = signal('');
        ngOnInit() {
            void this.documents.linkOf(this.document()).then((link) => this.link.set(link));
        }
    };
    return HelpLinkComponent = _classThis;
})();
export { HelpLinkComponent };
