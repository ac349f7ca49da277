import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, viewChild } from '@angular/core';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { StepUnderWay } from '@services/feedback/step-under-way';
import { Navigation } from '@services/navigation/navigation';
import { leadParamsOf } from '@services/records/leads/lead';
import { allOf } from '@services/requests/lookup';
import { SUPERVISORS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { BookingFormComponent } from './booking-form.component';
import { BookingScreen } from './booking-screen';
import { BookingSteps } from './booking-steps';
import { RoriDrawingsComponent } from './rori-drawings.component';
import { SiteCheckComponent } from './site-check.component';
/** A booked kitchen: the designer settles the order, the supervisor checks the site, and then it goes to D&O. */
let KitchenBookingDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-kitchen-booking-detail',
            imports: [
                BookingFormComponent,
                DetailFrameComponent,
                LoadFailedComponent,
                RoriDrawingsComponent,
                SiteCheckComponent,
                StepRowComponent,
            ],
            providers: [StepUnderWay],
            templateUrl: './kitchen-booking-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var KitchenBookingDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            KitchenBookingDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        navigation = inject(Navigation);
        frame = viewChild.required(DetailFrameComponent);
        user = inject(UserService);
        books = this.user.isOneOf(['DESIGNER']) || this.user.ISADMIN();
        isSupervisor = this.user.isOneOf(SUPERVISORS);
        isBookingDesigner = this.user.isOneOf(['DESIGNER', 'ZOREZ_DESIGNER']);
        screen = new BookingScreen(this.leadId, this.dealerCode);
        steps = new BookingSteps(this.screen, () => this.frame().mayDiscard());
        reads = allOf(this.screen.history, this.screen.drawings.imageArray, this.screen.options.lookup);
        async moveToPlanVisit(lead) {
            await this.navigation.push('SiteCheckVisitPage', leadParamsOf(lead));
        }
    };
    return KitchenBookingDetailPage = _classThis;
})();
export { KitchenBookingDetailPage };
