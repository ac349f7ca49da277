import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, DestroyRef, inject, input, linkedSignal, signal, } from '@angular/core';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { LoadedOrder } from '@components/misc-orders/loaded-order';
import { StoredProductsComponent } from '@components/misc-orders/stored-products.component';
import { Dialogs } from '@services/feedback/dialogs';
import { editLines, savingDetails, submitQuestion, } from '@services/records/misc-orders/edit-lines';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { UserService } from '@services/session/user.service';
import { ACTIONS, DETAILS_UPDATED } from './issue-log-actions';
import { IssueLogSteps } from './issue-log-steps';
const NO_PRODUCT = 'Please Add Atleast One Product';
/** The issue log form of an order: its products, and what the logger can do with them all at once. */
let MiscOrderIssueLogComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-misc-order-issue-log',
            imports: [ChoiceComponent, FieldComponent, StoredProductsComponent],
            templateUrl: './misc-order-issue-log.component.html',
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MiscOrderIssueLogComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MiscOrderIssueLogComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        siteData = input.required();
        steps = inject(IssueLogSteps);
        dialogs = inject(Dialogs);
        user = inject(UserService);
        life = inject(DestroyRef);
        designer = new DesignerDesignation();
        order = new LoadedOrder();
        answers = [
            { value: 'YES', label: 'Yes' },
            { value: 'NO', label: 'No' },
        ];
        checkedQuery = linkedSignal(() => {
            const order = this.order.miscInfo();
            return !order || order.IS_THROUGH_QUERY === 'YES' ? 'YES' : 'NO';
        });
        actions = computed(() => ACTIONS.filter(({ offeredIn }) => offeredIn(this.siteData().CURRENT_STATUS ?? '')));
        pressed = signal(undefined);
        active = computed(() => this.pressed() ?? this.actions()[0]);
        isOutdated = this.steps.isOutdated;
        isClosing = this.steps.isClosing;
        ngOnInit() {
            const { DESIGNER_ID, SITE_ID, MISC_ORDER_ID } = this.siteData();
            void this.designer.fetchSendToDesignation(DESIGNER_ID);
            void this.order.getMiscById(SITE_ID, MISC_ORDER_ID);
        }
        changeProduct(card) {
            card.productHidden.update((isHidden) => !isHidden);
        }
        editProducts(switched) {
            for (const card of this.order.addProductArray())
                card.editProduct.update((isOn) => card === switched && !isOn);
            switched.productHidden.set(false);
        }
        press(action) {
            this.pressed.set(action);
            void ('dialog' in action ? this.referBackorDrop(action) : this.onSubmit(action));
        }
        async saveProduct() {
            if (await this.passesChecks('Please Check'))
                await this.store(savingDetails(this.siteData()), DETAILS_UPDATED);
        }
        async onSubmit({ writer, question, success, LAST_ACTION_PERFORMED }) {
            if (!(await this.passesChecks()))
                return;
            const isSure = await this.dialogs.open({
                message: question ?? submitQuestion(this.order.lines()),
                buttons: [{ text: 'No' }, { text: 'Yes', result: true }],
                backdropDismiss: false,
            });
            if (!isSure)
                return;
            const row = this.siteData();
            const notice = LAST_ACTION_PERFORMED ? { LAST_ACTION_PERFORMED } : undefined;
            await this.store(writer(row, this.user.USERNAME()), success(row), notice);
        }
        /** After a failed write the dialog comes back with the reason that was typed. */
        async referBackorDrop(action, typed = '') {
            if (!(await this.hasProducts()))
                return;
            const reason = await this.showAlert(action.dialog, typed);
            if (reason === undefined)
                return;
            this.order.fill();
            await this.store(action.writer(this.siteData(), reason), 'MISCELLANEOUS DETAIL UPDATED SUCCESSFULLY', { LAST_ACTION_PERFORMED: action.LAST_ACTION_PERFORMED, reason }, () => this.life.destroyed || this.referBackorDrop(action, reason));
        }
        async hasProducts() {
            if (this.order.addProductArray().length)
                return true;
            await this.showAlert({ message: NO_PRODUCT });
            return false;
        }
        async passesChecks(...lastWord) {
            if (!(await this.hasProducts()))
                return false;
            const problems = this.order.check();
            if (!problems.length)
                return true;
            for (const message of [...problems, ...lastWord])
                await this.showAlert({ message });
            return false;
        }
        /** Gives the reason, or nothing after "Cancel". */
        async showAlert(texts, value = '') {
            const inputs = [{ name: 'reason', label: 'Reason', placeholder: 'Specify your reason', value }];
            return (await this.dialogs.prompt({ ...texts, inputs, submit: 'Submit' }))?.['reason'];
        }
        async store(writer, success, notice, failed) {
            const order = this.order.miscInfo();
            if (!order)
                return;
            const author = { UPDATED_BY: this.user.USERNAME(), IS_THROUGH_QUERY: this.checkedQuery() };
            await this.steps.miscOrderSubmit({
                row: this.siteData(),
                order,
                lines: editLines(this.order.lines(), writer, author),
                designer: this.designer.sendToDesignation,
                ...{ success, notice, failed },
            });
        }
    };
    return MiscOrderIssueLogComponent = _classThis;
})();
export { MiscOrderIssueLogComponent };
