import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { ClosureDateRowComponent } from '@components/admin/closure/closure-date-row.component';
import { NOT_THE_OWNER, SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { OrderRowComponent } from '@components/admin/dispatch/order-row.component';
import { LastVisit } from '@components/admin/planner/last-visit';
import { visitFormOpener } from '@components/admin/planner/visit-form-opener';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { expectedDateExist } from '@services/admin/closure/closure-date';
import { Deliveries, deliveryCreatedAt } from '@services/admin/dispatch/deliveries';
import { SHARE_WITH } from '@services/admin/sites/share-options';
import { stageMover } from '@services/admin/sites/stage-mover';
import { ThirtyPercent } from '@services/admin/dispatch/thirty-percent';
import { memoLines } from '@services/admin/dispatch/thirty-percent-record';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { hasStep } from '@services/admin/sites/site-history';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { screenReplacer } from '@services/navigation/screen-hooks';
/** What is known of a site's shipment, what must be done before its installation, and the move there. */
let DispatchdetailviewPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dispatchdetailview',
            imports: [
                ClosureDateRowComponent,
                IconButtonComponent,
                OrderRowComponent,
                SiteDetailFrameComponent,
                StepRowComponent,
            ],
            templateUrl: './dispatch-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DispatchdetailviewPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DispatchdetailviewPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        planned = inject(PlannedVisits);
        dispatches = inject(Deliveries);
        thirtyPercent = inject(ThirtyPercent);
        dialogs = inject(Dialogs);
        move = stageMover();
        moveOnTo = screenReplacer();
        navigation = inject(Navigation);
        planVisit = visitFormOpener('DispatchDetailView');
        detail = new SiteDetail({
            name: 'DispatchdetailviewPage',
            site: this.param1,
            stages: ['DISPATCH'],
            historyLoader: 'Fetching site history...',
            ownership: {
                test: 'contains',
                alert: NOT_THE_OWNER,
            },
            notes: 'everybody',
        });
        lastVisit = new LastVisit();
        visits = this.detail.readNext((site) => this.lastVisit.read(site));
        carpenter = this.detail.readNext(async (site) => (await this.planned.ofSite('CARPENTER_VISIT', site))[0]?.CARPENTER_ASSIGNED ?? '');
        deliveries = this.detail.readNext((site) => this.dispatches.getDispatchDetails(site));
        record = this.detail.readNext((site) => this.thirtyPercent.forDetail(site));
        steps = computed(() => this.detail.rowsOf('DISPATCH'));
        memoLines = computed(() => this.record.state() === 'answered' ? memoLines(this.record.value()) : undefined);
        deliveryCreatedAt = computed(() => deliveryCreatedAt(this.deliveries.value() ?? []));
        isDeliveryInHistory = computed(() => hasStep(this.steps(), 'TAKE_DELIVERY_FORM_SUBMITTED'));
        /** A save that stored the delivery but not its step can be finished: misc ordering waits for that step. */
        isDelivered = computed(() => !!this.deliveryCreatedAt() && this.isDeliveryInHistory());
        openShareOptions() {
            void this.dialogs.open(SHARE_WITH);
        }
        navigateToAssignCarpenter() {
            return this.carpenter.value()
                ? this.dialogs.notice('Hi, Carpenter has already been assigned for this site.')
                : this.planVisit(this.detail.site(), 'CARPENTER_VISIT');
        }
        takeDeliveryPage() {
            if (this.isDelivered())
                return this.dialogs.notice('Hi, Take Delivery Form has already been Submitted.');
            return this.navigation.push('TakedeliveryPage', {
                param1: this.detail.settings.name,
                param2: this.deliveries.value() ?? [],
                param3: this.detail.site(),
            });
        }
        navigateTOMiscOrderingPage() {
            return this.isDeliveryInHistory()
                ? this.navigation.push('MiscOrderingMenuPage', this.detail.params())
                : this.dialogs.notice('Hi, Material is not yet received. Misc Ordering will be enable once Take Delivery form is been completed.');
        }
        bookSiteInstallation() {
            void this.move(this.detail.site(), {
                stage: 'INSTALLATION',
                gates: [
                    [
                        expectedDateExist(this.steps(), this.detail.site()),
                        'Hi, Expected closure date should be selected before initiating to Installation.',
                    ],
                    [
                        !!this.carpenter.value(),
                        'Hi, Assigning a Carpenter is mandatory to initiate Installation. Without assigning a carpenter Installation cannot be started.',
                    ],
                    [
                        !!this.deliveryCreatedAt(),
                        'Hi, Fill up Take Delivery Form. Without filling up delivery details of boxes Installation cannot be started.',
                    ],
                ],
                question: 'Are you sure to want to move site to Installation stage ?',
                done: () => this.moveOnTo('InstallationPage'),
            });
        }
    };
    return DispatchdetailviewPage = _classThis;
})();
export { DispatchdetailviewPage };
