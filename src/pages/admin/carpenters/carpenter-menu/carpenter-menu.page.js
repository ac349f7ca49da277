import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';
import { BackRules } from '@services/admin/back-rules';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
let MainCarpenterPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-maincarpenterpage',
            imports: [IonContent, PageHeaderComponent, StepRowComponent],
            template: `
    <app-page-header start="menu" heading="My Carpenter" />
    <ion-content>
      <div class="page">
        <div class="card-grid">
          <button
            appStepRow="Schedule Carpenter Visit"
            note="The month's visits, and a new one"
            (click)="navigation.push('CarpentervisitplannerPage')"
          ></button>
          <button
            appStepRow="Manage Carpenter"
            note="Your carpenters and their helpers"
            (click)="navigation.push('ManagecarpenterPage')"
          ></button>
          <button
            appStepRow="Share Site Details"
            note="By SMS, for sites in dispatch or installation"
            (click)="navigation.push('CarpenterSitesPage')"
          ></button>
        </div>
      </div>
    </ion-content>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MainCarpenterPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MainCarpenterPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        navigation = inject(Navigation);
        constructor() {
            const rules = inject(BackRules);
            onBack(() => rules.askForHome('DispatchPage'));
        }
    };
    return MainCarpenterPage = _classThis;
})();
export { MainCarpenterPage };
