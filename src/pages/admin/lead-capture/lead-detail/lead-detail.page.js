import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { Dialogs } from '@services/feedback/dialogs';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { readDate } from '@services/values/dates';
const NAME = 'LeadcapturedetailPage';
let LeadcapturedetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-leadcapturedetail',
            imports: [SiteDetailFrameComponent, StepRowComponent],
            template: `
    <app-site-detail-frame heading="Lead Capture" notesLine="" [detail]="detail">
      <button appStepRow="Capture reference images" (click)="captureReferenceImages()"></button>
      <button actions type="button" class="button primary" (click)="scheduleSiteVisit()">
        Schedule Site Visit
      </button>
    </app-site-detail-frame>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadcapturedetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadcapturedetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        dialogs = inject(Dialogs);
        navigation = inject(Navigation);
        detail = new SiteDetail({
            name: NAME,
            site: this.param1,
            stages: ['LEAD_CREATION'],
            siteLoader: 'Please Wait...',
            notes: 'everybody',
        });
        constructor() {
            onBack(() => this.navigation.openAnew('LeadcapturePage'));
        }
        captureReferenceImages() {
            const params = { param1: this.detail.site(), param2: 'Reference Images', param3: NAME };
            void this.navigation.push('SiteImagesPage', params);
        }
        scheduleSiteVisit() {
            const param1 = this.detail.site();
            if (readDate(param1.FOLLOWUP_DATE_FORMATED))
                void this.navigation.push('ScheduleSiteVisitPage', { param1 });
            else
                void this.dialogs.notice('Follow up date should be scheduled !');
        }
    };
    return LeadcapturedetailPage = _classThis;
})();
export { LeadcapturedetailPage };
