import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, effect, inject, input, linkedSignal, output, signal, untracked, } from '@angular/core';
import { disabled, form, FormField, maxLength } from '@angular/forms/signals';
import { editsOf } from '@services/records/lead-capture/customer';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { FieldComponent } from '../../ui/form/field.component';
import { SelectComponent } from '../../ui/form/select.component';
import { editRights } from './edit-rights';
import { EditableComponent } from './editable.component';
import { PhoneNumberComponent } from './phone-number.component';
import { SiteAddressCardComponent } from './site-address-card.component';
/** "View Details": the lead's and the customer's facts. The host saves what is edited here. */
let ViewDetailContentComponent = (() => {
    let _classDecorators = [Component({
            selector: 'view-detail-content',
            imports: [
                EditableComponent,
                FieldComponent,
                FormField,
                PhoneNumberComponent,
                SelectComponent,
                SiteAddressCardComponent,
            ],
            templateUrl: './view-detail-content.component.html',
            styleUrl: './view-detail-content.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ViewDetailContentComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ViewDetailContentComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadInfo = input.required();
        editClicked = output();
        editedData = output();
        user = inject(UserService);
        editInput = signal(false);
        /** Read once: a reload of the lead, as on return from the route, must not wipe what was typed. */
        edits = linkedSignal(() => editsOf(untracked(this.leadInfo)));
        rights = computed(() => editRights(this.leadInfo(), this.user));
        dealerName = computed(() => this.user.dealerName(this.leadInfo().AGENT_CODE));
        priorityList = signal([]);
        occupationList = signal([]);
        form = form(this.edits, (path) => {
            disabled(path, { when: () => !this.editInput() });
            maxLength(path.customerAge, 2);
        });
        constructor() {
            void inject(MasterData).fillInTurn({
                PROJECT_PRIORITY: this.priorityList,
                OCCUPATION: this.occupationList,
            });
            effect(() => {
                if (this.form().dirty())
                    this.editedData.emit(this.edits());
            });
        }
        /** Any pencil unlocks all the fields. */
        enableInput() {
            this.editInput.set(true);
            this.editClicked.emit();
        }
    };
    return ViewDetailContentComponent = _classThis;
})();
export { ViewDetailContentComponent };
