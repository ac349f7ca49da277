import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { IconButtonComponent } from '../icon/icon-button.component';
import { IconComponent } from '../icon/icon.component';
/** A heading whose content folds away and opens again at a tap. It starts folded. */
let ExpandableCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-expandable-card',
            imports: [IconButtonComponent, IconComponent],
            templateUrl: './expandable-card.component.html',
            styleUrl: './expandable-card.component.css',
            // A plain title attribute would also become a tooltip.
            host: { '[attr.title]': 'null' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ExpandableCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ExpandableCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        title = input.required();
        /** Adds an arrow that shows the state, and the share icon. */
        shareable = input(false);
        dialogs = inject(Dialogs);
        accordionExapanded = signal(false);
        icon = computed(() => (this.accordionExapanded() ? 'expand' : 'next'));
        toggleAccordion() {
            this.accordionExapanded.update((expanded) => !expanded);
        }
        openShareOptions() {
            void this.dialogs.open({ title: 'Share via SMS', buttons: [{ text: 'ok' }], cssClass: 'BasicAlert' });
        }
    };
    return ExpandableCardComponent = _classThis;
})();
export { ExpandableCardComponent };
