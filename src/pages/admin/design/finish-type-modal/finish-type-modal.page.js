import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { getFinishType, OTHERS } from '@services/admin/design/finish-types';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import { BOOKING_DATES } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { OverlayRef } from '@services/feedback/overlays';
import { textOf } from '@services/values/held';
/** Records a site's finish: submitted in the design stage, and confirmed after the booking. */
let FinishTypeModalPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-finish-type-modal',
            imports: [ChoiceComponent, FieldComponent, IconButtonComponent],
            template: `
    <form class="sheet" novalidate (submit)="$event.preventDefault(); submit()">
      <div class="heading-row">
        <h2>Select Finish Type</h2>
        <button appIconButton="close" label="Close" (click)="closeModal()"></button>
      </div>
      <app-field label="Select from below finish types" [mandatory]="true">
        <app-choice
          [options]="finishTypes()"
          [value]="finishType()"
          (valueChange)="selectFinishType($event)"
        />
      </app-field>
      @if (!finishTypes().length) {
        <p class="notice">There is no list of finishes for this project type.</p>
      }
      @if (showOthers()) {
        <app-field label="Mention Other Finish Type" [mandatory]="true">
          <input
            #box
            placeholder="Enter your Finish Type"
            [value]="others()"
            (input)="others.set(box.value)"
          />
        </app-field>
      }
      <button type="submit" class="button primary">Submit</button>
    </form>
  `,
            styles: `
    form app-choice {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FinishTypeModalPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FinishTypeModalPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        siteArray = input.required();
        fromPage = input.required();
        overlay = inject(OverlayRef);
        sites = inject(Sites);
        dialogs = inject(Dialogs);
        send = olderSubmitter();
        finishTypes = computed(() => getFinishType(this.siteArray().PROJECT_TYPE));
        finishType = linkedSignal(() => textOf(this.siteArray().FINISH_TYPE));
        others = linkedSignal(() => textOf(this.siteArray().FINISH_TYPE_OTHER));
        showOthers = linkedSignal(() => {
            const { FINISH_TYPE, FINISH_TYPE_OTHER } = this.siteArray();
            return FINISH_TYPE === OTHERS || !!textOf(FINISH_TYPE_OTHER);
        });
        selectFinishType(value) {
            this.finishType.set(value);
            this.others.set('');
            this.showOthers.set(value === OTHERS);
        }
        submit() {
            const step = {
                activity: this.fromPage() === 'DesigndetailviewPage' ? 'FINISH_TYPE_SUBMITTED' : 'FINISH_TYPE_CONFIRMED',
                agent: 'user',
                sets: { FINISH_TYPE: this.finishType(), FINISH_TYPE_OTHER: this.others() },
                blanks: BOOKING_DATES,
                values: 'texts',
            };
            const look = { ...UPDATING_SITES, failure: 'Finish Type updation failed !' };
            void this.send({
                checks: [
                    [!!this.finishType(), 'Select Finish Type'],
                    [!this.showOthers() || !!this.others().trim(), 'Specify Other Finish Type'],
                ],
                refuse: (message) => this.dialogs.notice(undefined, message, 'Ok'),
                send: () => this.sites.update(this.siteArray(), step, look),
                done: async () => {
                    await this.dialogs.successAlert('Finish type has been submitted successfully !!', 'Ok');
                    this.closeModal();
                },
            });
        }
        closeModal() {
            this.overlay.close();
        }
    };
    return FinishTypeModalPage = _classThis;
})();
export { FinishTypeModalPage };
