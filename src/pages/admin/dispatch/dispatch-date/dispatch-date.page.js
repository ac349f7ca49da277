import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { ValueListComponent } from '@components/ui/cards/value-list.component';
import { ThirtyPercent } from '@services/admin/dispatch/thirty-percent';
import { plannedDateRecord } from '@services/admin/dispatch/thirty-percent-record';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { Dialogs } from '@services/feedback/dialogs';
import { screenCloser } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
import { shownDay } from '@services/values/dates';
/** Sets the day on which a site's order is to leave the factory. */
let DispatchDatePage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dispatch-date',
            imports: [DateStepComponent, ValueListComponent],
            template: `
    <app-date-step
      heading="Dispatch Date"
      question="When you want the product to be dispatched?"
      missingText="Dispatch Date not selected !"
      pastTitle="You can not have past date as dispatch date !"
      [subheading]="param1().CUSTOMER_NAME ?? undefined"
      [enterSubmits]="true"
      (picked)="ScheduleDispatchDate($event)"
    >
      <app-value-list [values]="DateList()" />
    </app-date-step>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DispatchDatePage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DispatchDatePage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The record that takes the date. Without it a new one is made. */
        param2 = input();
        thirtyPercent = inject(ThirtyPercent);
        user = inject(AdminUser);
        dialogs = inject(Dialogs);
        submit = olderSubmitter();
        closeScreen = screenCloser();
        DateList = computed(() => Object.entries({
            'Cheque/UTR Date': this.param2()?.CHEQUE_DATE,
            'Expected Ready Date': this.param1().EXPECTED_READY_DATE,
            'Actual Ready Date': this.param1().ACTUAL_READY_DATE,
        }).map(([label, date]) => [label, shownDay(date)]));
        ScheduleDispatchDate(day) {
            const record = plannedDateRecord(this.param1(), this.user.PCode(), this.param2(), day);
            void this.submit({
                send: () => this.thirtyPercent.store(record, { loader: 'Updating Site...', failure: 'Site updation failed !' }),
                done: async () => {
                    await this.closeScreen();
                    await this.dialogs.notice('Dispatch Date updated successfully !');
                },
            });
        }
    };
    return DispatchDatePage = _classThis;
})();
export { DispatchDatePage };
