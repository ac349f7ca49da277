import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { LineEditor, OrderLine } from '@components/admin/misc-orders/line-editor';
import { OrderLineComponent } from '@components/admin/misc-orders/order-line.component';
import { EvidenceListComponent } from '@components/admin/uploads/evidence-list.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { SHARE_WITH } from '@services/admin/sites/share-options';
import { evidenceComment, miscOrderRecord } from '@services/admin/misc-orders/misc-order-records';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { recordThenStep } from '@services/admin/requests/record-then-step';
import { EvidenceSlots } from '@services/admin/uploads/evidence-slots';
import { monthFolder } from '@services/admin/uploads/upload-rules';
import { AppEvents } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser, screenShowing } from '@services/navigation/screen-hooks';
import { payloadOf } from '@services/requests/answers';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { id, needed } from '@services/requests/reader';
import { AdminUser } from '@services/session/admin-user';
import { OrderSite } from './order-site';
const NAME = 'MiscorderingdetailPage';
/** Raises a misc order. */
let MiscorderingdetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-miscorderingdetail',
            imports: [
                ByButtonOnlyDirective,
                ChoiceComponent,
                EvidenceListComponent,
                FieldComponent,
                IconButtonComponent,
                IconComponent,
                IonContent,
                LoadFailedComponent,
                OrderLineComponent,
                PageHeaderComponent,
                UploadButtonComponent,
            ],
            templateUrl: './create-order.page.html',
            styles: '.add { justify-self: start; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MiscorderingdetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MiscorderingdetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The name of the detail screen from which the order is raised, if any. */
        param2 = input();
        api = inject(LoginApiProvider);
        user = inject(AdminUser);
        dialogs = inject(Dialogs);
        events = inject(AppEvents);
        navigation = inject(Navigation);
        notifications = inject(NotificationSender);
        submit = olderSubmitter();
        recordThenStep = recordThenStep();
        close = screenCloser();
        isShowing = screenShowing();
        itemCount = 0;
        site = new OrderSite(this.param1);
        editor = new LineEditor();
        evidence = new EvidenceSlots({ folder: () => monthFolder(this.param1().SITE_ID) });
        addressOptions = [
            { value: 'client', label: 'Client' },
            { value: 'dealer', label: 'Dealer' },
        ];
        addressForDelivery = signal('');
        /** From then on lines and address are fixed, and Submit only sends what is still missing. */
        isCreated = signal(false);
        /** Back closes the loader, and what was changed then would not be in the order. */
        isSending = signal(false);
        isOpen = computed(() => !this.isSending() && !this.isCreated());
        constructor() {
            this.addProductArrayElements().productHidden.set(false);
        }
        addProductArrayElements() {
            const line = new OrderLine(++this.itemCount);
            this.editor.lines.update((lines) => [...lines, line]);
            return line;
        }
        deleteProduct(line) {
            this.editor.lines.update((lines) => lines.filter((other) => other !== line));
        }
        openShareOptions() {
            void this.dialogs.open(SHARE_WITH);
        }
        open(screen) {
            void this.navigation.push(screen, { param1: this.site.shown(), param2: NAME });
        }
        async submitOrder() {
            if (this.submit.resume())
                return;
            if (!(await this.evidence.settled()) || !this.isShowing())
                return;
            await this.submit({
                checks: [
                    ...this.editor.checks(),
                    [!!this.addressForDelivery(), 'Please select Address for Delivery !!'],
                    [this.evidence.hasFiles(), 'Please upload atleast one image of Misc Order !!'],
                ],
                send: (once) => {
                    this.isSending.set(true);
                    return this.submitMiscOrder(once).finally(() => this.isSending.set(false));
                },
                done: (site) => this.finish(site),
            });
        }
        async submitMiscOrder(once) {
            const lines = this.editor.lines().map(({ values }) => values());
            const isForClient = this.addressForDelivery() === 'client';
            const site = await this.site.current();
            const clientAddress = isForClient && !this.isCreated() ? await this.site.clientAddress() : undefined;
            const reply = await this.recordThenStep(once, {
                operation: this.api.CreateMiscOrder,
                record: miscOrderRecord(site, this.user.stored(), { lines, caller: this.param2(), clientAddress }),
                // Whatever changes after a failed step, the screen makes one order.
                entries: NAME,
                recorded: () => this.isCreated.set(true),
                site,
                step: {
                    activity: 'MISC_ORDER_SUBMITTED',
                    agent: 'owner',
                    sets: { LOST_REASON: site.LOST_REASON },
                    values: 'held',
                },
            });
            const orderId = payloadOf(reply, needed(id));
            await this.evidence.record(() => evidenceComment(site, orderId, { page: NAME, by: this.user.PCode() }));
            return site;
        }
        async finish(site) {
            this.events.publish('miscOrderStored');
            void this.notifications.announce(site, {
                from: 'SUPERVISOR',
                to: ['DESIGNER', 'DNO'],
                type: 'Others',
                text: 'Misc Ordered',
            });
            await this.close();
        }
    };
    return MiscorderingdetailPage = _classThis;
})();
export { MiscorderingdetailPage };
