import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { today } from '@services/values/dates';
import { DateFieldComponent } from '../ui/form/date-field.component';
import { FieldComponent } from '../ui/form/field.component';
import { IconComponent } from '../ui/icon/icon.component';
import { LoadFailedComponent } from '../ui/state/load-failed.component';
import { DayPipe } from '../ui/values/value-pipes';
/** The form of a site visit, with the visits that are planned already. Its content stands above it. */
let SiteVisitFormComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-site-visit-form',
            imports: [DateFieldComponent, DayPipe, FieldComponent, FormField, IconComponent, LoadFailedComponent],
            templateUrl: './site-visit-form.component.html',
            styleUrl: './site-visit-form.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteVisitFormComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteVisitFormComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        draft = input.required();
        /** A list of unknown length drops down; a short one is always in sight. */
        reasonsDropDown = input(false);
        acceptsTypedPastDay = input(false);
        /** A planned reason that the table leaves out. */
        unlisted = input();
        /** Says what could not be loaded. */
        failure = input('');
        retry = output();
        minDate = today();
        showsReasons = linkedSignal(() => !this.reasonsDropDown());
        isLocked = computed(() => this.draft().form().disabled());
        chosen = computed(() => this.draft()
            .options()
            .flatMap(({ value, isChecked }) => (isChecked ? value : []))
            .join(', '));
        selectedReasons = computed(() => this.draft()
            .planned()
            .filter(({ name }) => name !== this.unlisted()));
    };
    return SiteVisitFormComponent = _classThis;
})();
export { SiteVisitFormComponent };
