import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { disabled, form, FormField, required } from '@angular/forms/signals';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { PictureListComponent } from '@components/documents/pictures/picture-list.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { submitter } from '@services/feedback/submitter';
import { onScreenEnter, screenMover } from '@services/navigation/screen-hooks';
import { LeadPictures } from '@components/documents/pictures/lead-pictures';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { compareDates, previousTwoDay, today } from '@services/values/dates';
import { FIRST_CONTACT, firstContactUpdate } from './first-contact';
/** A new lead, as the dealer's designer works on it until the site visit is scheduled. */
let LeadCaptureDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-lead-capture-detail',
            imports: [
                DateFieldComponent,
                DetailFrameComponent,
                FieldComponent,
                FormField,
                PictureListComponent,
                SelectComponent,
            ],
            templateUrl: './lead-capture-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadCaptureDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadCaptureDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        /** The list passes it to both of its detail screens; only the other one needs it. */
        sourceOfLead = input();
        user = inject(UserService);
        moveOnTo = screenMover();
        submit = submitter();
        detail = new LeadDetail({
            leadId: this.leadId,
            dealerCode: this.dealerCode,
            stages: ['LEAD_CREATION'],
            mayEdit: MAY_EDIT.designationIsOwnerGroup,
            customerFields: 'all',
            loaded: () => this.pictures.getImages(),
        });
        pictures = new LeadPictures({
            lead: this.detail.lead,
            dealerCode: this.dealerCode,
            kinds: { reference: { eventType: 'LEAD_CREATION', takes: 'pictures' } },
            repairQuestion: 'Invalid image data found !\nClick YES to fix it now,\nClick NO and raise the issue with zivav team separately',
            reportsUnreadable: true,
        });
        contact = this.detail.draft(FIRST_CONTACT);
        form = form(this.contact.entries, (path) => {
            disabled(path, { when: () => this.detail.disableField() });
            required(path.custStoreVisitDate);
            required(path.custCallingDate);
            required(path.custCallingRemarks);
            required(path.scheduleDate);
        });
        minDate = today();
        previousTwoDay = previousTwoDay();
        custCallingRemarksList = signal([]);
        constructor() {
            const masterData = inject(MasterData);
            onScreenEnter(() => masterData.fillInTurn({ CUST_CALLING_REMARKS: this.custCallingRemarksList }));
        }
        save() {
            void this.submit({
                send: () => this.updateLead('FOLLOWUP_DATE_UPDATE'),
                toast: 'Data Saved Successfully.',
            });
        }
        scheduleSiteVisit() {
            const { scheduleDate, followUpDate } = this.contact.entries();
            void this.submit({
                checks: [
                    [compareDates(scheduleDate), 'Schedule date cannot be past date.'],
                    [compareDates(followUpDate), 'Followup date cannot be past date.'],
                ],
                confirm: 'Do you want to move this lead to site visit stage?',
                send: () => this.updateLead('SITE_VISIT_DATE_UPDATE', 'SITE_VISIT'),
                success: 'The lead has been moved to site visit stage.',
                done: () => this.moveOnTo('SiteVisitListPage'),
            });
        }
        updateLead(LAST_UPDATE_ACTIVITY, movesTo) {
            return this.detail.step((lead) => firstContactUpdate(lead, this.contact.onto(lead), {
                CURRENT_STAGE: movesTo ?? lead.CURRENT_STAGE,
                LAST_UPDATE_ACTIVITY,
                LAST_UPDATED_BY: this.user.USERNAME(),
            }));
        }
    };
    return LeadCaptureDetailPage = _classThis;
})();
export { LeadCaptureDetailPage };
