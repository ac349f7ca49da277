import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent, UnitTypeComponent } from '@components/leads/detail-frame/lead-marks';
import { IconComponent } from '@components/ui/icon/icon.component';
import { BookedAmounts } from '@components/design/quotation/booked-amounts';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { FinalizedDesign } from '@services/design-platform/finalized-design';
import { HandOverConsent } from '@services/design-platform/hand-over-consent';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { onScreenEnter, screenMover } from '@services/navigation/screen-hooks';
import { SEVENTY_PERCENT_LEGS } from '@services/records/book-kitchen/payment-details';
import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
import { SiteHistory } from '@services/records/leads/site-history';
import { Workflows } from '@services/records/leads/workflows';
import { allOf, Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { followWrites } from '@services/writes/follow';
import { PaymentLegComponent } from './payment-leg.component';
/** A lead while the head office checks its design. Once that is approved and 70% are paid, the order is logged. */
let HoTechCheckDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-ho-tech-check-detail',
            imports: [
                DayPipe,
                DetailFrameComponent,
                FastTrackComponent,
                IconComponent,
                LoadFailedComponent,
                PaymentLegComponent,
                QuotationAmountsComponent,
                UnitTypeComponent,
            ],
            templateUrl: './ho-tech-check-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HoTechCheckDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HoTechCheckDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        records = inject(PaymentRecords);
        siteHistory = inject(SiteHistory);
        workflows = inject(Workflows);
        consent = inject(HandOverConsent);
        loader = inject(Loader);
        toasts = inject(Toasts);
        moveOnTo = screenMover();
        submit = submitter();
        design = new FinalizedDesign(() => this.detail.lead() ?? { SITE_ID: this.leadId() });
        frame = viewChild.required(DetailFrameComponent);
        isFirstLoad = true;
        user = inject(UserService);
        detail = new LeadDetail({
            leadId: this.leadId,
            dealerCode: this.dealerCode,
            stages: ['HO_TECH_CHECK'],
            mayEdit: MAY_EDIT.everybody,
            customerFields: 'namesAndAlternateEmail',
            loaded: (lead) => this.loaded(lead),
        });
        amounts = new BookedAmounts(this.detail, this.submit);
        history = new Lookup();
        payments = new Lookup();
        reads = allOf(this.history, this.payments);
        // An approval or a payment that was once seen is not lost by a later load.
        isSiteApprovedByTC = signal(false);
        paid = signal({});
        legs = Object.values(SEVENTY_PERCENT_LEGS);
        isOwner = computed(() => {
            const lead = this.detail.lead();
            return !!lead && MAY_EDIT.designationContainsOwnerGroup(lead, this.user);
        });
        disableBtn = computed(() => !this.isOwner() || !this.isSiteApprovedByTC() || this.legs.some((leg) => !this.paid()[leg]));
        constructor() {
            onScreenEnter(() => this.payments.load(() => this.getPaymentInfo()));
            followWrites(this.leadId, () => this.payments.retry());
        }
        async logOrder(lead) {
            // The order is logged with the stored total, not with a typed one.
            if (!(await this.frame().mayDiscard()))
                return;
            const accepted = await this.consent.ask(this.design.find(), {
                consequence: ' and site will be transferred to OL Team',
                question: 'Are you sure you want to Log the order ?',
            });
            if (!accepted || this.detail.hasMovedOn())
                return;
            await this.submit({
                send: () => this.workflows.handOver(lead, { activity: 'LOG_ORDER' }),
                success: 'The lead has been moved to Order Logging stage.',
                done: () => this.moveOnTo('OrderLoggingListPage'),
            });
        }
        loaded(lead) {
            if (this.isFirstLoad)
                void this.design.getFinalizedProject();
            this.isFirstLoad = false;
            void this.history.load(() => this.loader.during(this.getSiteHistory(lead)), (failure) => this.toasts.showFailure(failure));
        }
        async getSiteHistory(lead) {
            const steps = (await this.siteHistory.getSiteHistory(lead))['HO_TECH_CHECK'];
            if (steps?.some((step) => step?.LAST_UPDATE_ACTIVITY === 'HO_TECHCHECK_REQUEST_APPROVED'))
                this.isSiteApprovedByTC.set(true);
        }
        async getPaymentInfo() {
            const rows = await this.records.getPaymentInfo(this.leadId(), '70%');
            this.paid.update((paid) => ({
                ...paid,
                ...Object.fromEntries(rows.map((row) => [row.TYPE_OF_PAYMENT, row])),
            }));
        }
    };
    return HoTechCheckDetailPage = _classThis;
})();
export { HoTechCheckDetailPage };
