import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { OrderRowComponent } from '@components/admin/dispatch/order-row.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { stageMover } from '@services/admin/sites/stage-mover';
import { ThirtyPercent } from '@services/admin/dispatch/thirty-percent';
import { hasInstruction, hasPayment, memoLines } from '@services/admin/dispatch/thirty-percent-record';
import { ReadinessForms } from '@services/admin/installation/readiness-forms';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { AdminUser } from '@services/session/admin-user';
import { PendingAmount } from './pending-amount';
/** What the two who prepare a dispatch read of a readiness form that is still to be filled. */
const AWAITED_FORM = { DESIGNER: 'With supervisor', SUPERVISOR: 'Pending' };
/** What must be in place while a site's kitchen is being made, and the move to dispatch. */
let ManufacturedetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-manufacturedetail',
            imports: [OrderRowComponent, SiteDetailFrameComponent, StepRowComponent],
            templateUrl: './manufacture-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ManufacturedetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ManufacturedetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        thirtyPercent = inject(ThirtyPercent);
        forms = inject(ReadinessForms);
        notifications = inject(NotificationSender);
        dialogs = inject(Dialogs);
        designation = inject(AdminUser).DESIGNATION;
        move = stageMover();
        isMoved = signal(false);
        navigation = inject(Navigation);
        detail = new SiteDetail({
            name: 'ManufacturedetailPage',
            site: this.param1,
            stages: ['ORDER_LOG'],
            historyLoader: 'Fetching Site History...',
            ownership: {
                test: 'contains',
                alert: 'Hi, this site is pending with Order Logging Team. You cannot make any changes to this site.',
            },
            notes: 'owner',
        });
        record = this.detail.readNext((site) => this.thirtyPercent.forDetail(site));
        readiness = this.detail.readNext((site) => this.forms.getSiteReadinessFormData(site));
        pendingAmount = new PendingAmount(this.detail);
        isSupervisor = computed(() => this.designation() === 'SUPERVISOR');
        takesPart = computed(() => this.isSupervisor() || this.designation() === 'DESIGNER');
        awaitedForm = computed(() => AWAITED_FORM[this.designation()]);
        isPaid = computed(() => hasPayment(this.record.value()));
        isInstructed = computed(() => hasInstruction(this.record.value()));
        isReady = computed(() => !!this.readiness.value());
        memoLines = computed(() => {
            const record = this.record.value();
            const isKnown = this.record.state() === 'answered' && (!record || this.isInstructed());
            return isKnown ? memoLines(record) : undefined;
        });
        /** After the move, the footer is only there to ask again whether the pending payment was collected. */
        isAmountOpen = computed(() => (this.isMoved() || this.detail.site().CURRENT_STAGE === 'DISPATCH') &&
            this.detail.siteRead.state() === 'answered' &&
            !this.pendingAmount.isCollected());
        /** The mark at the end of a row tells designer and supervisor whose entry it is. */
        markFor(author) {
            if (!this.takesPart())
                return 'next';
            return this.designation() === author ? 'edit' : 'view';
        }
        openEntry(typePage) {
            const param1 = this.detail.site();
            void this.navigation.push('DispatchinstructionPage', {
                param1,
                fromPage: 'ManufacturedetailPage',
                typePage,
            });
        }
        GoToDispatchInstructionPage() {
            if (!this.isSupervisor() || (this.isPaid() && this.isReady()))
                return this.openEntry('DIdata');
            void this.dialogs.notice('You can fill this form once Designer has filled the 30% payment details and Site Readiness form is filled!');
        }
        bookDispatch() {
            if (this.detail.hasMovedOn())
                return this.pendingAmount.showPopup();
            return this.move(this.detail.site(), {
                stage: 'DISPATCH',
                gates: [
                    [this.isPaid(), 'Hi, Please collect 30% payment before Initiating to Dispatch.'],
                    [this.isInstructed(), 'Hi, Please fill Dispatch Instruction details before Initiating to Dispatch.'],
                    [this.isReady(), 'Hi, Please fill Site Readiness form before Initiating to Dispatch.'],
                ],
                question: 'Are you sure to want to move site to Dispatch stage ?',
                done: (moved) => {
                    this.isMoved.set(true);
                    void this.notifications.announce(moved, {
                        from: 'SUPERVISOR',
                        to: ['DESIGNER', 'DNO'],
                        type: 'Focused',
                        text: 'Site moved from Manufacturing to Dispatch',
                    });
                    return this.pendingAmount.showPopup();
                },
            });
        }
    };
    return ManufacturedetailPage = _classThis;
})();
export { ManufacturedetailPage };
