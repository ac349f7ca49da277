import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { SiteAddressCardComponent } from '@components/leads/lead-view/site-address-card.component';
import { AddNoteContentComponent } from '@components/leads/notes/add-note-content.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { tabsOf } from '@components/ui/segments/segments';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { CommonSiteHistoryComponent } from '@components/leads/site-history/common-site-history.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { LoadedLead } from '@components/leads/loaded-lead';
import { UserService } from '@services/session/user.service';
const SEGMENTS = ['addNote', 'viewDetail', 'siteHistory'];
/** A lead whose stage has no screen of its own, such as a closed one. Nothing here changes it. */
let LeadDefaultDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-lead-default-detail',
            imports: [
                AddNoteContentComponent,
                CommonSiteHistoryComponent,
                LoadFailedComponent,
                IonContent,
                PageHeaderComponent,
                SiteAddressCardComponent,
                TabBarComponent,
            ],
            templateUrl: './lead-default-detail.page.html',
            styleUrl: './lead-default-detail.page.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadDefaultDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadDefaultDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        loader = inject(Loader);
        user = inject(UserService);
        tabs = tabsOf(SEGMENTS);
        selectedSegment = signal('addNote');
        leadInfo = new LoadedLead(this.leadId, this.dealerCode);
        facts = computed(() => {
            const lead = this.leadInfo.lead();
            return (lead && [
                { label: 'Site ID', value: lead.SITE_ID },
                { label: 'Phone Number', value: lead.MOBILE_NUMBER_PRIMARY },
                { label: 'Address', value: lead.ADDRESS, isLong: true },
                { label: 'Billing Name', value: lead.BILLING_NAME, isLong: true },
                { label: 'Email ID', value: lead.EMAIL, isLong: true },
                { label: 'CRM ID', value: lead.CRM_LEAD_NUMBER || 'N/A' },
                { label: 'Dealer Name', value: this.user.dealerName(lead.AGENT_CODE) },
                { label: 'SQ Name', value: lead.SQ_NAME },
                { label: 'Project Priority', value: lead.PROJECT_PRIORITY || 'N/A' },
            ]);
        });
        /** Once only: nothing that this screen opens can change the lead. */
        ngOnInit() {
            this.getLeadByID();
        }
        getLeadByID() {
            void this.loader.during(this.leadInfo.load());
        }
    };
    return LeadDefaultDetailPage = _classThis;
})();
export { LeadDefaultDetailPage };
