import { __esDecorate, __runInitializers } from "tslib";
import { afterRenderEffect, Component, inject, input, output, viewChild, } from '@angular/core';
import { PopoverService } from '@services/navigation/popover.service';
import { DocumentTileComponent } from '../../documents/document-tile.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
/** The row of text, camera and send in which a note or a query is written. It stands after `ion-content`. */
let MessageInputComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-message-input',
            imports: [DocumentTileComponent, IconButtonComponent],
            templateUrl: './message-input.component.html',
            styleUrl: './message-input.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MessageInputComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MessageInputComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        draft = input.required();
        label = input.required();
        placeholder = input('Enter here');
        /** The site under which pictures are stored. Without one, none can be added. */
        picturesOf = input();
        /** The pictures are shown from their links as they are, not through the gateway. */
        direct = input(false);
        send = output();
        popovers = inject(PopoverService);
        textArea = viewChild.required('text');
        constructor() {
            afterRenderEffect(() => {
                const { nativeElement: textArea } = this.textArea();
                textArea.style.height = '0';
                if (!this.draft().text())
                    return;
                const borders = textArea.offsetHeight - textArea.clientHeight;
                textArea.style.height = `${textArea.scrollHeight + borders}px`;
            });
        }
        focus() {
            this.textArea().nativeElement.focus();
        }
        async imagePopOver(tap, siteId) {
            this.draft().attach(await this.popovers.openImagePopover(tap, { siteId }));
        }
    };
    return MessageInputComponent = _classThis;
})();
export { MessageInputComponent };
