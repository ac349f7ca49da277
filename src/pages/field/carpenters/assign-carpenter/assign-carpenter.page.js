import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { AssignmentHelpComponent } from '@components/carpenters/assignment-help.component';
import { SlotPlan } from '@components/carpenters/slot-plan';
import { SlotPlannerComponent } from '@components/carpenters/slot-planner.component';
import { VISIT_REASONS } from '@components/carpenters/slot-rules';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Dialogs } from '@services/feedback/dialogs';
import { LoadedLead } from '@components/leads/loaded-lead';
import { today } from '@services/values/dates';
import { cutName } from '@services/values/texts';
/** A supervisor books a carpenter on a lead. The lead itself gives the title only, so nothing waits for it. */
let AssignCarpenterPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-assign-carpenter',
            imports: [AssignmentHelpComponent, IonContent, PageHeaderComponent, SlotPlannerComponent],
            template: `
    <app-page-header [heading]="leadName()" [subheading]="leadId()"><app-assignment-help /></app-page-header>
    <ion-content>
      <div class="page">
        <h2>Assign a Carpenter</h2>
        <app-slot-planner [plan]="plan" [emptyText]="emptyText()" />
      </div>
    </ion-content>
    <footer class="bar footer">
      <button type="button" class="button primary" (click)="plan.carpenterSubmit()">Submit</button>
    </footer>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AssignCarpenterPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AssignCarpenterPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        /** "dashboard", "service" or nothing. */
        from = input();
        carpenderAssignedId = input();
        dialogs = inject(Dialogs);
        leadInfo = new LoadedLead(this.leadId, this.dealerCode);
        plan = new SlotPlan({
            siteId: this.leadId,
            listedFirst: this.carpenderAssignedId,
            firstDay: today,
            reasons: () => (this.from() === 'service' ? ['Service'] : VISIT_REASONS),
            question: 'Do you want to plan this visit for carpenter?',
            tellSuccess: () => this.dialogs.successAlert('Visit has been planned successfully.'),
        });
        leadName = computed(() => cutName(this.leadInfo.lead()?.CUSTOMER_NAME ?? ''));
        emptyText = computed(() => this.from() === 'dashboard'
            ? 'No carpenter found. Search for one, or register one under "My Carpenter".'
            : 'No carpenter found for this site. Search by name or phone number.');
        ngOnInit() {
            void this.leadInfo.load();
            void this.plan.getCarpenters();
        }
    };
    return AssignCarpenterPage = _classThis;
})();
export { AssignCarpenterPage };
