import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, linkedSignal } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { siteCheckStep } from '@services/admin/book-kitchen/booking-steps';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
const NOT_OWNER = 'Hi, this site is pending with site Tech Check team. You cannot make any changes to this site.';
const PROPOSED = {
    from: 'DESIGNER',
    to: 'SUPERVISOR',
    type: 'Focused',
    stage: 'BOOK_KITCHEN',
    text: 'Designer has proposed a tech site check date',
};
let SiteCheckRequestPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-site-check-request',
            imports: [DateStepComponent],
            template: `
    <app-date-step
      heading="Site Check"
      question="When do you want the supervisor to go for the site check ?"
      label="Site check date"
      missingText="Please, select tech site check date !"
      submitText="Request Site Technical Check"
      [subheading]="textOf(param1().CUSTOMER_NAME)"
      [(day)]="TECH_SITE_CHECK_DATE"
      [enterSubmits]="true"
      (picked)="Request($event)"
    />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteCheckRequestPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteCheckRequestPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The book-kitchen history, which this screen doesn't need. */
        param2 = input();
        /** The day that was proposed last, perhaps with a time, or "Not yet proposed". */
        param3 = input();
        sites = inject(Sites);
        user = inject(AdminUser);
        dialogs = inject(Dialogs);
        notifications = inject(NotificationSender);
        submit = olderSubmitter();
        giveWayTo = screenReplacer();
        textOf = textOf;
        TECH_SITE_CHECK_DATE = linkedSignal(() => /^(\d{4})\D(\d\d)\D(\d\d)/
            .exec(this.param3() ?? '')
            ?.slice(1)
            .join('-') ?? '');
        Request(day) {
            const site = this.param1();
            if (this.user.USERID() !== (site.OWNER ?? ''))
                return void this.dialogs.notice(NOT_OWNER);
            void this.submit({
                send: async () => {
                    await this.sites.update(site, siteCheckStep(site, day), UPDATING_SITES);
                    await this.notifications.announce(site, PROPOSED);
                },
                done: () => this.giveWayTo('BookkitchendetailPage', { param1: site }),
            });
        }
    };
    return SiteCheckRequestPage = _classThis;
})();
export { SiteCheckRequestPage };
