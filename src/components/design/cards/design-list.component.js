import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, output } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { IconComponent } from '../../ui/icon/icon.component';
import { PagingComponent } from '../../leads/lead-list/paging.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { DesignCardComponent } from './design-card.component';
/** Ends the text for "no designs" on a phone, which has no planner. */
export const DRAWN_IN_BROWSER = isPlatformNative ? ' Designs are drawn in a browser.' : '';
/** Paged designs as cards, with the tile that adds one, their paging, and their empty and failed states. */
let DesignListComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-design-list',
            imports: [DesignCardComponent, EmptyStateComponent, IconComponent, LoadFailedComponent, PagingComponent],
            templateUrl: './design-list.component.html',
            styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-3);
    }

    .add {
      align-content: center;
      min-height: 280px;
      border: 1px dashed var(--line-strong);
      text-align: center;

      app-icon {
        --size: 32px;
      }

      span {
        justify-self: center;
        padding: var(--space-3);
        border-radius: 50%;
        background: var(--accent-soft);
        color: var(--accent);
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DesignListComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DesignListComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        list = input.required();
        actions = input.required();
        /** Offers the add tile, which only a browser shows. */
        canAdd = input(false);
        emptyText = input('No designs yet.');
        loadingText = input('Loading more projects...');
        fromScratch = output();
        guided = output();
        hasAddTile = computed(() => this.canAdd() && !isPlatformNative && (this.list().isEmpty() || this.list().rows().length > 0));
    };
    return DesignListComponent = _classThis;
})();
export { DesignListComponent };
