import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { DcFormComponent } from '@components/design/dc-form.component';
import { buildUpdate, QUOTATION_UPDATE_KEYS } from '@services/records/leads/lead-update';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
const BYPASS_KEYS = QUOTATION_UPDATE_KEYS.filter((key) => key !== 'CREATED_BY' && key !== 'DESIGNER_EMP_CODE' && key !== 'OWNER_GROUP' && key !== 'PCODE');
function bypassUpdate(lead, readyDate, userId) {
    return buildUpdate(lead, BYPASS_KEYS, {
        LAST_UPDATE_ACTIVITY: 'BY_PASS_DC',
        LAST_UPDATED_BY: userId,
        KITCHEN_READY_DATE: readyDate,
        FOLLOWUP_DATE: lead.FOLLOWUP_DATE ?? '',
        SCHEDULED_DATE: lead.SCHEDULED_DATE ?? '',
        BOOK_KITCHEN_DATE: '',
        LOST_REASON: '',
        TECH_SITE_CHECK_DATE: '',
    });
}
/** Records that a lead's design goes on without the design centre. */
let BypassDcPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-bypass-dc',
            imports: [DcFormComponent],
            template: '<app-dc-form [leadId]="leadId()" [dealerCode]="dealerCode()" [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var BypassDcPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            BypassDcPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        leads = inject(Leads);
        user = inject(UserService);
        settings = {
            heading: 'Bypass DC',
            button: 'Bypass DC',
            success: 'You have byPassed DC.',
            marksDate: false,
            send: (seen, readyDate) => this.leads.step(seen, (lead) => bypassUpdate(lead, readyDate, this.user.USERNAME())),
        };
    };
    return BypassDcPage = _classThis;
})();
export { BypassDcPage };
