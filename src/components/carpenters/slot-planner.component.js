import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { LockableDirective } from '../ui/form/lockable.directive';
import { SearchBoxComponent } from '../ui/form/search-box.component';
import { IconComponent } from '../ui/icon/icon.component';
import { EmptyStateComponent } from '../ui/state/empty-state.component';
import { LoadFailedComponent } from '../ui/state/load-failed.component';
import { CarpenterCardComponent } from './carpenter-card.component';
import { ReasonRowsComponent } from './reason-rows.component';
/** Shows a `SlotPlan`: the search, the carpenters' weeks and the reason rows. */
let SlotPlannerComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-slot-planner',
            imports: [
                CarpenterCardComponent,
                EmptyStateComponent,
                IconComponent,
                LoadFailedComponent,
                LockableDirective,
                ReasonRowsComponent,
                SearchBoxComponent,
            ],
            templateUrl: './slot-planner.component.html',
            styleUrl: './slot-planner.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SlotPlannerComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SlotPlannerComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        plan = input.required();
        placeholder = input('Search here...');
        searchButton = input('text');
        emptyText = input('No carpenter found. Search by name or phone number.');
        choice = computed(() => this.plan().choice);
    };
    return SlotPlannerComponent = _classThis;
})();
export { SlotPlannerComponent };
