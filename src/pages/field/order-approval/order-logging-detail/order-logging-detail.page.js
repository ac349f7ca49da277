import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, viewChild } from '@angular/core';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent, UnitTypeComponent } from '@components/leads/detail-frame/lead-marks';
import { BookedAmounts } from '@components/design/quotation/booked-amounts';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { submitter } from '@services/feedback/submitter';
import { UserService } from '@services/session/user.service';
import { logOrderUpdate } from './log-order-update';
/** A lead while the desk logs its order. When the desk has handed it back, its designer corrects the amounts. */
let OrderLoggingDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-order-logging-detail',
            imports: [DayPipe, DetailFrameComponent, FastTrackComponent, QuotationAmountsComponent, UnitTypeComponent],
            templateUrl: './order-logging-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OrderLoggingDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OrderLoggingDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        user = inject(UserService);
        submit = submitter();
        frame = viewChild.required(DetailFrameComponent);
        detail = new LeadDetail({
            leadId: this.leadId,
            dealerCode: this.dealerCode,
            stages: ['ORDER_LOGGING'],
            mayEdit: MAY_EDIT.everybody,
            customerFields: 'namesAndAlternateEmail',
        });
        amounts = new BookedAmounts(this.detail, this.submit);
        maySave(lead) {
            const { designationIsOwnerGroup, designationEndsInOwnerGroup } = MAY_EDIT;
            const isOwner = designationIsOwnerGroup(lead, this.user) || designationEndsInOwnerGroup(lead, this.user);
            return isOwner || this.user.ISADMIN();
        }
        submitConfirm() {
            void this.submit({
                confirm: 'Do you want to send the site for Order logging? You will lose control of this site',
                send: () => this.detail.step((lead) => logOrderUpdate(lead, this.user.USERNAME()), 'put'),
                success: 'Your Order is logged.',
                done: () => this.frame().back(),
            });
        }
    };
    return OrderLoggingDetailPage = _classThis;
})();
export { OrderLoggingDetailPage };
