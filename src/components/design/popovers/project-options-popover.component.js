import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { OverlayRef } from '@services/feedback/overlays';
import { ChoiceComponent } from '../../ui/form/choice.component';
/** By where it is opened from: the entries' ids and names. */
const MENUS = new Map([
    ['leadlist', { add: 'Add Project', view: 'View Projects' }],
    ['addproject', { scratch: 'Create From Scratch', guidedMapping: 'Guided Mapping' }],
    [
        'vazeva',
        {
            myProjects: 'All Projects',
            siteId: 'Site ID',
            custNum: 'Contact Number',
            custName: 'Customer Name',
            custAdd: 'Customer Address',
        },
    ],
]);
/** A short menu of project actions, which closes with the id of the one that is chosen. */
let ProjectOptionsPopoverComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-project-options-popover',
            imports: [ChoiceComponent],
            template: `<app-choice
    aria-label="Project options"
    [options]="projectOptions()"
    [stacked]="true"
    (valueChange)="overlay.close($event)"
  />`,
            host: { class: 'sheet' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ProjectOptionsPopoverComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ProjectOptionsPopoverComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        overlay = inject(OverlayRef);
        projectOptions = computed(() => Object.entries(MENUS.get(this.data().comingFrom) ?? {}).map(([value, label]) => ({ value, label })));
    };
    return ProjectOptionsPopoverComponent = _classThis;
})();
export { ProjectOptionsPopoverComponent };
