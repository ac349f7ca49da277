import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, DestroyRef, inject, input, linkedSignal, signal, } from '@angular/core';
import { FileCardComponent } from '@components/documents/file-card.component';
import { HelpLinkComponent } from '@components/documents/help-link.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { FileRowsComponent } from '@components/misc-orders/file-rows.component';
import { changeProduct } from '@components/misc-orders/product-card';
import { ProductCardComponent } from '@components/misc-orders/product-card.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { Uploads } from '@services/files/uploads';
import { screenCloser } from '@services/navigation/screen-hooks';
import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
import { LoadedLead } from '@components/leads/loaded-lead';
import { documentsAdded, MiscEvidence } from '@services/records/misc-orders/misc-evidence';
import { MiscOrders } from '@services/records/misc-orders/misc-orders';
import { guidanceFor, newProduct } from '@services/records/misc-orders/product-values';
import { Notifications } from '@services/records/home/notifications';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { allOf, Lookup } from '@services/requests/lookup';
import { describeFailure } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { distinctMoment, writeDate } from '@services/values/dates';
import { isUnclear } from '@services/writes/writes';
import { addressesOf, NewCard, problemsOf } from './new-order';
/** The supervisor orders replacements for a site's wrong, damaged or missing parts. */
let CreateMiscOrderPage = (() => {
    let _classDecorators = [Component({
            selector: 'app-create-misc-order',
            imports: [
                ChoiceComponent,
                FieldComponent,
                FileCardComponent,
                FileRowsComponent,
                FormPageComponent,
                HelpLinkComponent,
                IconButtonComponent,
                IconComponent,
                LoadFailedComponent,
                ProductCardComponent,
            ],
            templateUrl: './create-misc-order.page.html',
            styles: `
    app-help-link {
      justify-self: end;
      margin-block: calc(-1 * var(--space-2));
    }

    app-file-card {
      padding: 0;
      border: 0;
    }

    p {
      overflow-wrap: anywhere;
    }

    .add {
      justify-self: start;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CreateMiscOrderPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CreateMiscOrderPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        /** "service" makes it a service order. */
        from = input();
        orders = inject(MiscOrders);
        evidence = inject(MiscEvidence);
        payments = inject(PaymentRecords);
        uploads = inject(Uploads);
        notifications = inject(Notifications);
        user = inject(UserService);
        dialogs = inject(Dialogs);
        loader = inject(Loader);
        toasts = inject(Toasts);
        life = inject(DestroyRef);
        submit = submitter();
        back = screenCloser();
        designer = new DesignerDesignation();
        heads = new Lookup();
        leadInfo = new LoadedLead(this.leadId, this.dealerCode);
        /** Stays when a later read fails: a stored order still needs its evidence. */
        lead = linkedSignal({
            source: this.leadInfo.lead,
            computation: (lead, before) => lead ?? before?.value,
        });
        needs = allOf(this.leadInfo, this.heads);
        mistakeHeadList = computed(() => this.heads.value() ?? []);
        addresses = new Lookup();
        cards = signal([new NewCard()]);
        addressList = ['Client', 'Dealer', 'DI Address'];
        selectedAddress = signal('');
        chargeableList = ['Yes', 'No'];
        selectedChargeable = signal('');
        progress = signal('draft');
        /** An order that is on its way or stored can't be changed: a retry sends only its evidence. */
        isLocked = computed(() => this.progress() !== 'draft');
        isUploading = computed(() => this.uploads.isWaiting(this.life));
        isService = computed(() => this.from() === 'service');
        address = computed(() => this.addresses.value()?.[this.selectedAddress()]);
        evidenceUploadedProperly = computed(() => !this.isUploading() && this.cards().every((card) => card.evidenceImageArray().length));
        isReady = computed(() => !!this.lead() &&
            (!this.leadInfo.hasMoved() || this.isLocked()) &&
            this.evidenceUploadedProperly() &&
            (this.selectedAddress() === 'Dealer' || this.address() !== undefined) &&
            (!this.isService() || !!this.selectedChargeable()));
        ngOnInit() {
            void this.leadInfo.load().then(() => this.findDesigner());
            void this.heads.load(() => this.loader.during(this.orders.mistakeHeads()), (failure) => this.toasts.showFailure(failure));
            void this.addresses.load(async () => addressesOf((await this.payments.getPaymentInfo(this.leadId(), '30%'))[0]));
        }
        async loadAgain() {
            const hadLead = !!this.leadInfo.lead();
            await this.needs.retry();
            if (!hadLead)
                await this.findDesigner();
        }
        addProduct() {
            for (const card of this.cards())
                card.productHidden.set(true);
            this.cards.update((cards) => [...cards, new NewCard()]);
        }
        deleteProduct(deleted) {
            this.cards.update((cards) => cards.filter((card) => card !== deleted));
        }
        changeProduct(card) {
            changeProduct(this.cards(), card);
        }
        displaySubCategoryMessageAlert(card) {
            const guidance = guidanceFor(this.mistakeHeadList(), card.values());
            if (guidance)
                void this.dialogs.failureAlert(guidance);
        }
        async takePhoto(card) {
            await this.uploadFiles(card, await this.uploads.takePhoto());
        }
        async uploadFiles(card, files) {
            const { length } = await this.sendEvidence(card, files, (unsent) => this.uploadFiles(card, unsent));
            if (!length || this.life.destroyed || !this.cards().includes(card))
                return;
            await this.dialogs.notice(undefined, documentsAdded(length));
        }
        deleteImg(card, removed) {
            card.evidenceImageArray.update((files) => files.filter((file) => file !== removed));
        }
        async onSubmit() {
            const lead = this.lead();
            if (!lead || !this.isReady())
                return;
            const cards = this.cards();
            const problems = problemsOf(cards);
            for (const problem of problems)
                await this.dialogs.failureAlert(problem);
            if (problems.length || !(await this.renameEvidence()))
                return;
            await this.submit({
                send: async (once) => {
                    const orderId = await once('order', () => this.create(lead));
                    const links = cards.flatMap((card) => card.evidenceImageArray().map(({ link }) => link));
                    return this.evidence.addCommentMiscDoc(lead, orderId, links);
                },
                failed: (failure) => this.tellFailure(failure),
                success: 'Misc Order Details Captured Successfully !',
                done: this.back,
            });
        }
        /** Names the files after the product's position, and adds them to its card. */
        sendEvidence(card, files, again) {
            const position = this.cards().indexOf(card) + 1;
            return this.evidence.uploadFiles(files, {
                siteId: this.leadId(),
                named: (name) => `Product_${position}_${name.split('.')[0]}-${writeDate(distinctMoment(), 'dd-MM-yyyy HHmmss')}`,
                again,
                form: this.life,
                stored: (link, file) => card.evidenceImageArray.update((sent) => [...sent, { link, file, position }]),
            });
        }
        /** A stored file keeps its name, so that of a product which has moved up goes into the store once more. */
        async renameEvidence() {
            for (const [index, card] of this.cards().entries()) {
                const outdated = card.evidenceImageArray().filter(({ position }) => position !== index + 1);
                const copies = outdated.map(({ file }) => new File([file], file.name, { type: file.type }));
                if (!copies.length)
                    continue;
                const sent = await this.sendEvidence(card, copies, () => this.renameEvidence());
                const isReplaced = (row) => sent.some(({ file }) => outdated[copies.indexOf(file)] === row);
                card.evidenceImageArray.update((files) => files.filter((row) => !isReplaced(row)));
                if (sent.length < copies.length)
                    return false;
            }
            return true;
        }
        findDesigner() {
            return this.designer.fetchSendToDesignation(this.leadInfo.lead()?.LAST_UPDATED_BY_DESIGNER);
        }
        async create(lead) {
            this.progress.set('sending');
            for (const card of this.cards())
                card.editProduct.set(false);
            const orderId = await this.orders.create(lead, this.record(lead));
            this.progress.set('stored');
            void this.notifications.announce(lead, {
                LAST_ACTION_PERFORMED: 'Misc Ordered',
                NOTIFICATION_SENT_FROM_DESIGNATION: 'SUPERVISOR',
                NOTIFICATION_SENT_TO_DESIGNATION: this.designer.sendToDesignation(),
            });
            return orderId;
        }
        tellFailure(failure) {
            if (this.progress() === 'sending') {
                this.toasts.showFailure(failure);
                // If it is stored after all, a changed order would be a second one, and the first would have no evidence.
                if (isUnclear(failure))
                    return;
                this.progress.set('draft');
                for (const card of this.cards())
                    card.editProduct.set(true);
            }
            else {
                this.progress.set('evidence failed');
                // The form may have been left by now. The bare reason would have the order raised a second time.
                this.toasts.showToast(`The order is stored, but its evidence is not. ${describeFailure(failure)}`);
            }
        }
        record(lead) {
            const dealer = this.user.dealerOf(this.dealerCode());
            const dealerName = this.user.dealerName(this.dealerCode());
            const toDealer = this.selectedAddress() === 'Dealer';
            return {
                CLIENT_ADDRESS: toDealer ? '' : (this.address() ?? ''),
                CREATED_BY: this.user.USERNAME(),
                DEALER_CODE: toDealer ? (dealer?.DEALER_CODE ?? '') : '',
                DEALER_NAME: toDealer ? dealerName : '',
                MISC_ORDER_CREATION_STAGE: lead.CURRENT_STAGE,
                MISC_ORDER_ID: 0,
                PRODUCT_DETAILS: this.cards().map((card) => newProduct(card.values())),
                SITE_ID: Number(this.leadId()),
                STORE_NAME: dealerName,
                TYPE_OF_ADDRESS: this.selectedAddress(),
                MISC_SERVICE: this.isService() ? 'SERVICE' : '',
                SERVICE_CHARGEABLE_YN: this.selectedChargeable(),
            };
        }
    };
    return CreateMiscOrderPage = _classThis;
})();
export { CreateMiscOrderPage };
