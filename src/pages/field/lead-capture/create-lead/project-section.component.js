import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { renewCopy } from '@components/ui/form/copy-to.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { SearchPickComponent } from '@components/ui/form/search-pick.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { PopoverService } from '@services/navigation/popover.service';
import { MasterData } from '@services/requests/master-data';
import { quantitySuffix } from './new-lead';
/** What the customer wants. Picking a type composes the SQ name and asks how many. */
let ProjectSectionComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-project-section',
            imports: [FieldComponent, FormField, SearchPickComponent, SelectComponent],
            templateUrl: './project-section.component.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ProjectSectionComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ProjectSectionComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        project = input.required();
        billingName = input.required();
        submitted = input.required();
        popovers = inject(PopoverService);
        composedName = '';
        projectTypes = signal([]);
        projectTypeList = computed(() => this.projectTypes().map((VALUE) => ({ VALUE })));
        textOfType = (row) => row.VALUE;
        priorityList = signal([]);
        constructor() {
            void inject(MasterData).fillInTurn({
                PROJECT_TYPE: this.projectTypes,
                PROJECT_PRIORITY: this.priorityList,
            });
        }
        async selectPType({ VALUE: type }) {
            const { projectType, quantity, SQName, priority } = this.project();
            const billingName = this.billingName()().value().trim();
            if (billingName) {
                const sqName = `${billingName}-${type.trim()}`;
                renewCopy(SQName, this.composedName, sqName);
                this.composedName = sqName;
            }
            const answer = await this.popovers.openQuantityPopover();
            // Back in the project type, the focus would open the suggestions again.
            priority().focusBoundControl();
            if (answer.from !== 'submit')
                return;
            quantity().value.set(answer.quantity);
            projectType().value.set(type + quantitySuffix(answer.quantity));
        }
    };
    return ProjectSectionComponent = _classThis;
})();
export { ProjectSectionComponent };
