import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { NOT_THE_OWNER, SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { RupeesPipe } from '@components/ui/values/value-pipes';
import { CheckAlerts } from '@services/admin/check-alerts';
import { CustomerApproval } from '@services/admin/design/customer-approval';
import { bookingChecks, designSteps, missingDocuments, validationChecks, } from '@services/admin/design/design-steps';
import { finishTypeOpener } from '@services/admin/design/finish-type-opener';
import { BOOKING_DATES } from '@services/admin/sites/site-update';
import { FileComments } from '@services/admin/uploads/file-comments';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { allOf } from '@services/requests/lookup';
import { textOf } from '@services/values/held';
const NAME = 'DesigndetailviewPage';
/** A site in the design stage: the steps that must be done before its kitchen is booked. */
let DesigndetailviewPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-designdetailview',
            imports: [IconButtonComponent, RupeesPipe, SiteDetailFrameComponent, StepRowComponent],
            templateUrl: './design-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DesigndetailviewPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DesigndetailviewPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        navigation = inject(Navigation);
        dialogs = inject(Dialogs);
        alerts = inject(CheckAlerts);
        comments = inject(FileComments);
        openFinishType = finishTypeOpener(NAME);
        detail = new SiteDetail({
            name: NAME,
            site: this.param1,
            stages: ['DESIGN'],
            historyLoader: 'Fetching site history...',
            ownership: {
                test: 'equals',
                alert: NOT_THE_OWNER,
            },
            notes: 'owner',
        });
        filed = this.detail.readBeside((site) => this.getDCDocuments(site));
        /** The row also tests the owner, who is known only once the site has been read. */
        documentsRead = allOf(this.detail.siteRead, this.filed);
        approval = new CustomerApproval({
            title: 'Customer Approval',
            update: (withOtp) => ({
                agent: 'user',
                blanks: withOtp ? BOOKING_DATES : ['BOOK_KITCHEN_DATE'],
                values: 'held',
            }),
            // The detail hears of the update, and reloads by itself.
            approved: () => this.dialogs.notice('Customer approved successfully'),
        });
        steps = computed(() => designSteps(this.detail.rowsOf('DESIGN').map((row) => textOf(row.LAST_UPDATE_ACTIVITY))));
        missingDocuments = computed(() => {
            const filed = this.filed.value();
            return filed ? missingDocuments(filed).join(', ') : '';
        });
        finish = computed(() => {
            const { FINISH_TYPE, FINISH_TYPE_OTHER } = this.detail.site();
            return [FINISH_TYPE, FINISH_TYPE_OTHER].map(textOf).filter(Boolean).join(': ');
        });
        open(screen) {
            void this.navigation.push(screen, { param1: this.detail.site() });
        }
        openAsOwner(screen) {
            if (this.detail.checkOwner())
                this.open(screen);
        }
        async showFinishType() {
            await this.openFinishType(this.detail.site());
            await this.detail.reload();
        }
        validation() {
            if (this.alerts.passes(validationChecks(this.steps())))
                this.openAsOwner('DcChoicePage');
        }
        documentView() {
            if (this.detail.checkOwner())
                void this.navigation.push('DcDocumentsPage', { param1: this.detail.site(), param3: NAME });
        }
        uploadKitchenMeasurenment() {
            const isOpen = [!this.steps().CUSTOMER_APPROVALFlag, 'Customer already approved'];
            if (this.detail.checkOwner() && this.alerts.passes([isOpen]))
                void this.approval.start(this.detail.site());
        }
        bookKitchenDate() {
            if (this.alerts.passes(bookingChecks(this.steps(), this.filed.value() ?? [])))
                this.open('BookKitchenAdvancePage');
        }
        /** The types of the documents on file. */
        async getDCDocuments({ SITE_ID }) {
            const comments = await this.comments.find({ BLOCK_ID: SITE_ID, COMMENT_TITLE: 'DC_DOCUMENTS' }, { failure: 'Images fetching failed !' });
            return comments.map(({ COMMENT_DETAILS }) => COMMENT_DETAILS.COMMENT_BODY);
        }
    };
    return DesigndetailviewPage = _classThis;
})();
export { DesigndetailviewPage };
