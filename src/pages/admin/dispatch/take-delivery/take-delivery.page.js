import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { EvidenceListComponent } from '@components/admin/uploads/evidence-list.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { UploadedFilesComponent } from '@components/admin/uploads/uploaded-files.component';
import { BoxListComponent } from '@components/dispatch/box-list.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { deliveryCreatedAt } from '@services/admin/dispatch/deliveries';
import { BOXES, deliveryChecks, emptyEntries, pictureCheck, storedEntries, sumBoxes, takeDeliveryRecord, } from '@services/admin/dispatch/take-delivery';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { formStep, recordThenStep } from '@services/admin/requests/record-then-step';
import { lateFilingTeller } from '@services/admin/sites/site-changes';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { EvidenceSlots } from '@services/admin/uploads/evidence-slots';
import { siteFileComment } from '@services/admin/uploads/file-comment';
import { FileList } from '@services/admin/uploads/file-list';
import { monthFolder } from '@services/admin/uploads/upload-rules';
import { Dialogs } from '@services/feedback/dialogs';
import { screenCloser } from '@services/navigation/screen-hooks';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { AdminUser } from '@services/session/admin-user';
import { writeDate } from '@services/values/dates';
const EVIDENCE = { title: 'TAKE_DELIVERY_IMAGE', body: 'TAKE_DELIVERY', page: 'TakeDelieryImages' };
/** What has arrived at the site, with pictures as its evidence. The site stays in its stage. */
let TakedeliveryPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-takedelivery',
            imports: [
                BoxListComponent,
                EvidenceListComponent,
                FieldComponent,
                FormField,
                FormPageComponent,
                UploadButtonComponent,
                UploadedFilesComponent,
            ],
            templateUrl: './take-delivery.page.html',
            styles: `
    .counts {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: var(--space-3);

      @media (width >= 900px) {
        grid-template-columns: repeat(6, minmax(0, 1fr));
      }
    }

    dd {
      font: 600 var(--text-large) / var(--touch) var(--font);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TakedeliveryPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TakedeliveryPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        /** The name of the caller. */
        param1 = input();
        param2 = input.required();
        param3 = input.required();
        api = inject(LoginApiProvider);
        sites = inject(Sites);
        user = inject(AdminUser);
        dialogs = inject(Dialogs);
        submit = olderSubmitter();
        recordThenStep = recordThenStep();
        closeScreen = screenCloser();
        tellIfLate = lateFilingTeller();
        /** The delivery of an earlier save that got no further. Only its step and its pictures are still to be sent. */
        stored = computed(() => deliveryCreatedAt(this.param2()) ? this.param2().at(-1) : undefined);
        entries = linkedSignal(() => {
            const stored = this.stored();
            return stored ? storedEntries(stored) : emptyEntries();
        });
        isRecorded = linkedSignal(() => !!this.stored());
        boxes = BOXES;
        form = form(this.entries, (path) => disabled(path, { when: () => this.isRecorded() }));
        isIncomplete = linkedSignal(() => !!this.stored());
        totalBoxes = computed(() => this.param2()[0]?.TOTAL_BOX_RECEIVED);
        shownSum = computed(() => {
            const sum = sumBoxes(this.entries());
            return Number.isNaN(sum) ? '–' : sum;
        });
        evidence = new EvidenceSlots({
            folder: (source) => {
                const { SITE_ID } = this.param3();
                return source === 'camera' ? `${writeDate(new Date(), 'yyyyMMdd')}/${SITE_ID}` : monthFolder(SITE_ID);
            },
        });
        recorded = new FileList({
            filter: () => ({
                BLOCK_ID: this.param3().SITE_ID,
                COMMENT_TITLE: EVIDENCE.title,
                COMMENT_BODY: EVIDENCE.body,
            }),
            loader: 'Getting Documents..',
        });
        ngOnInit() {
            void this.recorded.load();
        }
        /** Only a warning: the counts can be saved all the same. */
        sumBoxCount() {
            const total = Number(this.totalBoxes());
            if (total && sumBoxes(this.entries()) > total)
                void this.dialogs.notice(undefined, 'Total of boxes received cannot be greater then Total number of boxes.');
        }
        async submitOrder() {
            // The form can't be opened again, so it stays for a picture that fails while the save waits for it.
            if (!(await this.evidence.settled()) || this.submit.resume())
                return;
            const isSaved = await this.submit({
                checks: this.stored()
                    ? [pictureCheck(this.evidence.hasFiles() || !!this.recorded.rows().length)]
                    : deliveryChecks(this.entries(), this.evidence.hasFiles()),
                send: (once) => this.submitTakeDelivery(once),
                done: this.closeScreen,
            });
            this.isIncomplete.set(!isSaved && this.isRecorded());
        }
        async submitTakeDelivery(once) {
            const [site, by] = [this.param3(), this.user.PCode()];
            const step = {
                ...formStep('TAKE_DELIVERY_FORM_SUBMITTED'),
                blanks: [],
                sets: { LOST_REASON: site.LOST_REASON, SUPERVISOR_EMP_CODE: by },
            };
            if (this.stored())
                await once('step', () => this.sites.update(site, step, UPDATING_SITES));
            else
                await this.recordThenStep(once, { ...this.newDelivery(), site, step });
            await this.evidence.record(() => siteFileComment(site, { ...EVIDENCE, by }));
        }
        newDelivery() {
            const [{ SITE_ID }, entries] = [this.param3(), this.entries()];
            return {
                operation: this.api.CreateDispatchDetails,
                record: takeDeliveryRecord(SITE_ID, entries, this.totalBoxes() ?? '0', this.user.PCode()),
                recorded: () => {
                    // What was typed while the record was on its way is not in it, and would make a retry post a second one.
                    this.entries.set(entries);
                    this.isRecorded.set(true);
                    this.tellIfLate(SITE_ID);
                },
            };
        }
    };
    return TakedeliveryPage = _classThis;
})();
export { TakedeliveryPage };
