import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { dnoApprovalStep } from '@services/admin/book-kitchen/booking-steps';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { APPROVAL_QUESTION } from '@services/admin/order-approval/approval-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser, screenShowing } from '@services/navigation/screen-hooks';
import { textOf } from '@services/values/held';
const SENT = {
    from: 'DESIGNER',
    to: 'DNO',
    type: 'Focused',
    stage: 'D&O_APPROVAL',
    text: 'Site sent for D&O Approval',
};
let SendForDnoApprovalPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-send-for-dno-approval',
            imports: [DateStepComponent],
            template: `
    <app-date-step
      heading="Kitchen Ready Date"
      question="By when will be the site ready for installation of your Kitchen/Wardrobe ?"
      label="Kitchen ready date"
      missingText="kitchen Ready Date not selected !"
      earliest="2018-01-01"
      latest=""
      [subheading]="textOf(param1().CUSTOMER_NAME)"
      [enterSubmits]="true"
      (picked)="showPopup($event)"
    />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SendForDnoApprovalPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SendForDnoApprovalPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The opener's name, which makes no difference. */
        param2 = input();
        sites = inject(Sites);
        dialogs = inject(Dialogs);
        navigation = inject(Navigation);
        notifications = inject(NotificationSender);
        submit = olderSubmitter();
        isShowing = screenShowing();
        close = screenCloser();
        textOf = textOf;
        showPopup(day) {
            const site = this.param1();
            void this.submit({
                confirm: () => this.dialogs.confirm(APPROVAL_QUESTION),
                send: async () => {
                    await this.sites.update(site, dnoApprovalStep(site, day), {
                        ...UPDATING_SITES,
                        loader: 'Updating Site...',
                    });
                    await this.notifications.announce(site, SENT);
                },
                success: 'Your Order sent for D&O Approval',
                successButton: 'Ok',
                // The detail that opened this screen closes with it.
                done: () => (this.isShowing() ? this.navigation.pop(2) : this.close()),
            });
        }
    };
    return SendForDnoApprovalPage = _classThis;
})();
export { SendForDnoApprovalPage };
