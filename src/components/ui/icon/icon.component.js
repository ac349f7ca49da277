import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { ICONS } from './icons';
/** The drawings expect these rules around them. */
const STROKES = '<style>svg{stroke:black}.ionicon-fill-none{fill:none}.ionicon-stroke-width{stroke-width:32px}</style></svg>';
/** An icon in the colour of its text. It is one empty element, so hundreds in a list cost nothing. */
let IconComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-icon',
            template: '',
            styles: `
    :host {
      display: inline-block;
      flex: none;
      width: var(--size, 20px);
      height: var(--size, 20px);
      background: currentColor;
      mask-size: contain;
      vertical-align: middle;
    }
  `,
            host: { 'aria-hidden': 'true', '[style.mask-image]': 'mask()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var IconComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            IconComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        name = input.required();
        mask = computed(() => `url("${ICONS[this.name()].replace('</svg>', STROKES)}")`);
    };
    return IconComponent = _classThis;
})();
export { IconComponent };
