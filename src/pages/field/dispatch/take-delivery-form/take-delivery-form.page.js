import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { disabled, form, FormField, pattern } from '@angular/forms/signals';
import { BoxListComponent } from '@components/dispatch/box-list.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Comments } from '@services/records/documents/comments';
import { Dispatches } from '@services/records/dispatch/dispatches';
import { BOX_COLOURS, countPattern, emptyDelivery, getTotal, takeDeliveryRecord, } from '@services/records/dispatch/take-delivery';
import { installationUpdate } from '@services/records/installation/installation-update';
import { Leads } from '@services/records/leads/leads';
import { LoadedLead } from '@components/leads/loaded-lead';
import { UserService } from '@services/session/user.service';
import { backEndDate, distinctStamp } from '@services/values/dates';
import { convertString } from '@services/values/texts';
import { isUnclear } from '@services/writes/writes';
import { DeliveryEvidenceComponent } from './delivery-evidence.component';
/** What has arrived at the site, with pictures as its evidence. The lead stays in its stage. */
let TakeDeliveryFormPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-take-delivery-form',
            imports: [BoxListComponent, DeliveryEvidenceComponent, FieldComponent, FormField, FormPageComponent],
            templateUrl: './take-delivery-form.page.html',
            styles: `
    .counts {
      display: grid;
      grid-template-columns: repeat(3, minmax(0, 1fr));
      gap: var(--space-3);

      @media (width >= 768px) {
        grid-template-columns: repeat(6, minmax(0, 1fr));
      }
    }

    output {
      font: 600 var(--text-title) / var(--touch) var(--font);
      overflow-wrap: anywhere;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TakeDeliveryFormPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TakeDeliveryFormPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        dispatches = inject(Dispatches);
        comments = inject(Comments);
        leads = inject(Leads);
        loader = inject(Loader);
        user = inject(UserService);
        submit = submitter();
        back = screenCloser();
        delivery = signal(emptyDelivery());
        /** The delivery is on its way or stored, so nothing can be changed: a retry sends only what is missing. */
        isSent = signal(false);
        leadInfo = new LoadedLead(this.leadId, this.dealerCode);
        hasMovedOn = computed(() => this.leadInfo.lead()?.CURRENT_STAGE !== 'DISPATCH' || this.leadInfo.hasMoved());
        isIncomplete = signal(false);
        colourForm = form(this.delivery, (path) => {
            disabled(path, { when: () => this.isSent() || this.hasMovedOn() });
            for (const colour of BOX_COLOURS)
                pattern(path[colour], countPattern, { message: 'Please Enter Valid Qty.' });
        });
        evidenceImgList = signal([]);
        totalAmount = computed(() => getTotal(this.delivery()));
        colours = BOX_COLOURS;
        convertString = convertString;
        ngOnInit() {
            void this.loader.during(this.leadInfo.load());
        }
        confirmAlert(lead) {
            void this.submit({
                confirm: 'Are you sure you want to submit the form?',
                send: (once) => this.onSubmit(lead, once),
                success: 'Take Delivery Form Has Been Submitted Successfully.',
                done: this.back,
            });
        }
        async onSubmit(lead, once) {
            const record = takeDeliveryRecord(this.leadId(), this.delivery(), this.user.USERNAME());
            this.isSent.set(true);
            await once('delivery', () => this.dispatches.takeDelivery(lead, record)).catch((failure) => {
                // If it is stored after all, its pictures must follow, so the next try has to be the same.
                this.isSent.set(isUnclear(failure));
                throw failure;
            });
            // The delivery counts from now on, so a picture that fails holds up neither the others nor the step.
            const outcomes = await Promise.allSettled([
                ...this.evidenceImgList().map((link) => once(link, () => this.frontLineCall(lead, link))),
                this.hasMovedOn() || once('step', () => this.updateLead(lead)),
            ]);
            const failed = outcomes.find((outcome) => outcome.status === 'rejected');
            this.isIncomplete.set(!!failed);
            if (failed)
                throw failed.reason;
        }
        frontLineCall(lead, link) {
            const userId = this.user.USERNAME();
            return this.comments.add(this.comments.newComment(lead, {
                title: 'TAKE_DELIVERY_IMAGE',
                body: 'TAKE_DELIVERY',
                page: 'TakeDelieryImages',
                links: [link],
                by: userId,
                keys: [
                    { ID: this.dealerCode(), TYPE: 'UPLOADED_BY' },
                    { ID: 'Pending', TYPE: 'STATUS' },
                ],
                more: {
                    CREATE_TIMESTAMP: distinctStamp(),
                    COMMENT_TAG: [`#${lead.CURRENT_STAGE}`, '#KITCHEN', '#TAKE_DELIVERY'],
                    PEOPLE_TAG: [userId, lead.CUST_ID, lead.CUSTOMER_NAME ?? ''],
                    COMMENTED_BY_USER: undefined,
                },
            }));
        }
        updateLead(seen) {
            return this.leads.step(seen, (lead) => installationUpdate(lead, this.user.USERNAME(), {
                LAST_UPDATE_ACTIVITY: 'TAKE_DELIVERY_FORM_SUBMITTED',
                EXPECTED_CLOSURE_DATE: backEndDate(lead.EXPECTED_CLOSURE_DATE_FORMATTED),
                PCODE: undefined,
                INSTALLATION_PHASE: undefined,
            }));
        }
    };
    return TakeDeliveryFormPage = _classThis;
})();
export { TakeDeliveryFormPage };
