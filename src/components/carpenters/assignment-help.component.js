import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { HelpLinkComponent } from '../documents/help-link.component';
/** The link in a planner's header, where it must leave room for the title. */
let AssignmentHelpComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-assignment-help',
            imports: [HelpLinkComponent],
            template: '<app-help-link document="CARPENTER_ASSIGNMENT_PROCESS">Carpenter Assignment Process PDF</app-help-link>',
            styles: `
    @media (width < 768px) {
      :host {
        width: 160px;
        font-size: var(--text-small);
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AssignmentHelpComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AssignmentHelpComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
    };
    return AssignmentHelpComponent = _classThis;
})();
export { AssignmentHelpComponent };
