import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, output } from '@angular/core';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { OutsideApps } from '@services/device/outside-apps';
import { shownDay } from '@services/values/dates';
import { convertString } from '@services/values/texts';
import { dayOf, showeditIcon } from './planner-rows';
/** A planned visit, or a site that one can be planned for. */
let PlannerCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-planner-card',
            imports: [IconButtonComponent, IconComponent],
            templateUrl: './planner-card.component.html',
            styleUrl: './planner-card.component.css',
            host: { role: 'listitem' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PlannerCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PlannerCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        row = input.required();
        /** For lists that hold more than one day. */
        showsDay = input(false);
        edit = output();
        delete = output();
        outside = inject(OutsideApps);
        showeditIcon = showeditIcon;
        convertString = convertString;
        day = computed(() => (this.showsDay() ? shownDay(dayOf(this.row())) : ''));
    };
    return PlannerCardComponent = _classThis;
})();
export { PlannerCardComponent };
