import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { LineEditor, OrderLine } from '@components/admin/misc-orders/line-editor';
import { OrderLineComponent } from '@components/admin/misc-orders/order-line.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { linesOf, reasonOf } from '@services/admin/misc-orders/misc-order-query';
import { miscOrderEditLine } from '@services/admin/misc-orders/misc-order-records';
import { filledIn, loadedValues } from '@services/admin/misc-orders/order-lines';
import { SiteMiscOrders } from '@services/admin/misc-orders/site-misc-orders';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
import { shownDay } from '@services/values/dates';
/** Shows a misc order, and lets one that the desk has referred back be corrected. */
let EditMiscorderingdetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-editmiscorderingdetail',
            imports: [
                EmptyStateComponent,
                FormPageComponent,
                IconButtonComponent,
                LoadFailedComponent,
                OrderLineComponent,
                StepRowComponent,
            ],
            templateUrl: './correct-order.page.html',
            styles: `
    .heading-row {
      flex-wrap: wrap;
    }

    .heading-row > h2 {
      flex-basis: 240px;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var EditMiscorderingdetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            EditMiscorderingdetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** "TaskHistoryPage", from where the order is only shown, or nothing. */
        param2 = input();
        miscOrders = inject(SiteMiscOrders);
        user = inject(AdminUser);
        dialogs = inject(Dialogs);
        navigation = inject(Navigation);
        submit = olderSubmitter();
        close = screenCloser();
        orders = new Lookup();
        editor = new LineEditor();
        /** As this screen has read it: the list's row may be older than a step of the desk. */
        order = computed(() => this.orders.value()?.[0] ?? this.param1());
        reason = computed(() => reasonOf(this.order()));
        mayCorrect = computed(() => !!this.editor.lines().length &&
            this.order().CURRENT_STATUS === 'ILF_REFFERED_BACK' &&
            this.param2() !== 'TaskHistoryPage');
        dates = computed(() => {
            const { ORDERED_DATE, DISPATCHED_DATE, RECEIVED_DATE, INSTALLATION_DATE } = this.order();
            const dates = {
                Ordered: ORDERED_DATE,
                Dispatched: DISPATCHED_DATE,
                Received: RECEIVED_DATE,
                Installed: INSTALLATION_DATE,
            };
            return Object.entries(dates).map(([event, date]) => ({ event, day: shownDay(date) }));
        });
        constructor() {
            // Loaded again after a look at the evidence, the lines would lose their corrections.
            onScreenEnter(() => this.editor.lines().length || this.getMiscorders());
        }
        async getMiscorders() {
            const { SITE_ID, MISC_ORDER_ID } = this.param1();
            const orders = await this.orders.load(() => this.miscOrders.getMiscorders(SITE_ID, MISC_ORDER_ID));
            if (!orders)
                return;
            const lines = orders.flatMap(linesOf).map((line, index) => {
                const loaded = loadedValues(line);
                return Object.assign(new OrderLine(index + 1, loaded), { id: line.ID, loaded });
            });
            this.editor.lines.set(lines);
        }
        editProduct(line) {
            line.editProduct.update((isOn) => !isOn);
            if (line.editProduct())
                this.editor.selectMistakeHead(line);
        }
        documentView() {
            void this.navigation.push('EditMiscOrderDetailPage', {
                param1: this.param1(),
                param2: this.order().CURRENT_STATUS,
                param3: this.param2(),
            });
        }
        async submitOrder() {
            if (!this.mayCorrect() || this.submit.resume())
                return;
            for (const line of this.editor.lines())
                if (!this.editor.problemOf(line))
                    line.values.update(filledIn);
            const edits = this.editor
                .lines()
                .map(({ id, values, loaded }) => miscOrderEditLine(this.param1(), { id, values: values(), loaded }, this.user.PCode()));
            await this.submit({
                checks: this.editor.checks(),
                confirm: () => this.confirm(edits.some(({ FORM_EDITED }) => FORM_EDITED === 'Yes')),
                send: () => this.miscOrders.EditProduct(edits),
                success: 'Misc. Order has been updated successfully !!',
                successButton: 'Ok',
                done: this.close,
            });
        }
        confirm(hasChanges) {
            return this.dialogs.confirmYesFirst(`You have made ${hasChanges ? '' : 'no '}changes to the form. ` +
                'Are you sure you want to Submit? No further changes will be possible');
        }
    };
    return EditMiscorderingdetailPage = _classThis;
})();
export { EditMiscorderingdetailPage };
