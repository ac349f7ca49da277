import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { UnsentFiles } from '@services/files/unsent-files';
import { IconButtonComponent } from '../icon/icon-button.component';
/** A line below the header of every screen, while there are files that could not be sent. */
let UnsentFilesComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-unsent-files',
            imports: [IconButtonComponent],
            host: { role: 'status' },
            template: `
    @let names = unsent.names();
    @if (names.length) {
      <p class="notice">
        <span>{{ names.length > 1 ? names.length + ' files were' : names[0] + ' was' }} not sent.</span>
        <button type="button" class="link" aria-label="Try again to send" (click)="unsent.tryAgain()">
          Try again
        </button>
        <button appIconButton="close" label="Give up the files" (click)="discard()"></button>
      </p>
    }
  `,
            styles: `
    p {
      display: flex;
      align-items: center;
      gap: var(--space-2);
      padding-block: 0;
    }

    span {
      flex: 1;
      overflow-wrap: anywhere;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var UnsentFilesComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            UnsentFilesComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        dialogs = inject(Dialogs);
        unsent = inject(UnsentFiles);
        async discard() {
            if (await this.dialogs.ask('Do you want to give up the files that were not sent?'))
                this.unsent.discard();
        }
    };
    return UnsentFilesComponent = _classThis;
})();
export { UnsentFilesComponent };
