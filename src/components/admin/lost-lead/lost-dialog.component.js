import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { OverlayRef } from '@services/feedback/overlays';
import { textOf } from '@services/values/held';
import { FieldComponent } from '../../ui/form/field.component';
import { SelectComponent } from '../../ui/form/select.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
/** Asks why a site is lost, and records it. After a failure, reason and remarks are still there. */
let LostDialogComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-lost-dialog',
            imports: [FieldComponent, FormField, IconButtonComponent, SelectComponent],
            host: { class: 'sheet' },
            template: `
    <div class="heading-row">
      <div>
        <h2>Move to Lost lead ?</h2>
        <p class="muted">{{ textOf(site().CUSTOMER_NAME) }} ({{ site().SITE_ID }})</p>
      </div>
      <button appIconButton="close" label="Close" (click)="overlay.close()"></button>
    </div>
    <app-field label="Reason" [mandatory]="true">
      <app-select placeholder="Select Reason" [options]="reasons()" [formField]="loss.LOST_REASON" />
    </app-field>
    <app-field label="Remarks" [mandatory]="loss.LOST_REASON().value() === 'Others'">
      <textarea rows="3" placeholder="Enter any remarks..." [formField]="loss.REMARKS"></textarea>
    </app-field>
    <button type="button" class="button danger" (click)="LOSTLead()">Ok</button>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LostDialogComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LostDialogComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        reasons = input.required();
        texts = input.required();
        sites = inject(Sites);
        submit = olderSubmitter();
        overlay = inject(OverlayRef);
        loss = form(signal({ LOST_REASON: '', REMARKS: '' }));
        textOf = textOf;
        LOSTLead() {
            const sets = this.loss().value();
            const { noReason, ...look } = this.texts();
            void this.submit({
                checks: [
                    [!!sets.LOST_REASON, noReason],
                    [sets.LOST_REASON !== 'Others' || !!sets.REMARKS, 'Remarks is mandatory'],
                ],
                send: () => this.sites.update(this.site(), { activity: 'LOST_STATUS_UPDATE', form: 'lost', agent: 'site', values: 'held', sets }, { ...UPDATING_SITES, ...look }),
                done: () => this.overlay.close(true),
            });
        }
    };
    return LostDialogComponent = _classThis;
})();
export { LostDialogComponent };
