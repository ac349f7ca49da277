import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LeafletMapComponent } from './leaflet-map.component';
/** A map, as large as its host makes it. The map library and its styles load when the first one shows. */
let MapComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-map',
            imports: [EmptyStateComponent, LeafletMapComponent],
            host: { role: 'region', 'aria-label': 'Map' },
            template: `
    @defer (on immediate) {
      <app-leaflet-map [scene]="scene()" />
    } @loading (after 200ms) {
      <span class="spinner"></span>
    } @error {
      <app-empty-state icon="failed" text="The map could not be loaded." />
    }
  `,
            styles: `
    :host {
      position: relative;
      display: grid;
      place-items: center;
      min-height: 280px;
      overflow: hidden;
      border: 1px solid var(--line);
      border-radius: var(--radius-large);
      background: var(--surface);
      /* The library stacks its layers far above everything else on a screen. */
      isolation: isolate;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MapComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MapComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        scene = input.required();
    };
    return MapComponent = _classThis;
})();
export { MapComponent };
