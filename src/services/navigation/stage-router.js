import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { BRAND_DESIGNERS, isOneOf } from '../session/designations';
import { UserService } from '../session/user.service';
import { Navigation } from './navigation';
const BOOKED = {
    BOOK_KITCHEN: 'KitchenBookingDetailPage',
    ORDER_LOG: 'ManufacturingDetailPage',
    DISPATCH: 'DispatchDetailPage',
    INSTALLATION: 'InstallationStageDetailPage',
    SITE_CLOSURE: 'SiteClosureDetailPage',
};
const BASE = {
    ...BOOKED,
    LEAD_CREATION: 'LeadCaptureDetailPage',
    SITE_VISIT: 'SiteVisitDetailPage',
    DESIGN: 'DesignDetailPage',
    'D&O_APPROVAL': 'DnoApprovalDetailPage',
    ORDER_LOGGING: 'OrderLoggingDetailPage',
};
const PHASES = {
    INSTALLATION_PHASE_1: 'InstallationStageDetailPage',
    INSTALLATION_PHASE_2: 'InstallationStageDetailPage',
};
const PROFILES = {
    dashboard: { ...BASE, ...PHASES, HO_TECH_CHECK: 'HoTechCheckDetailPage', IN_SERVICE: 'ServiceDetailPage' },
    categoryList: BASE,
    notifications: { ...BASE, ...PHASES },
    push: { ...BASE, ...PHASES, HO_TECH_CHECK: 'HoTechCheckDetailPage' },
    favourites: { ...BOOKED, CLOSED: 'ServiceDetailPage' },
};
/** Whether a new lead opens in the quotation screen of brand designers and RM users. */
function opensForQuotation(profile, lead, designation) {
    if (profile === 'push')
        return isOneOf(designation, [...BRAND_DESIGNERS, 'RM']);
    if (profile === 'notifications')
        return isOneOf(designation, BRAND_DESIGNERS);
    const people = [designation, lead.LAST_UPDATED_BY_DESIGNER_DESIGNATION];
    return (profile === 'dashboard' &&
        !people.includes('DESIGNER') &&
        people.some((one) => isOneOf(one, BRAND_DESIGNERS)));
}
/** Only the favourites know stages that open nothing. */
export function detailFor(profile, lead, designation) {
    const stage = lead.CURRENT_STAGE;
    if (stage === 'LEAD_CREATION' && opensForQuotation(profile, lead, designation))
        return 'LeadQuotationDetailPage';
    const table = PROFILES[profile];
    if (Object.hasOwn(table, stage))
        return table[stage];
    return profile === 'favourites' ? undefined : 'LeadDefaultDetailPage';
}
/** Opens a lead in the detail screen of its stage. */
let StageRouter = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var StageRouter = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            StageRouter = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        navigation = inject(Navigation);
        user = inject(UserService);
        moveToSingleLead(profile, lead) {
            const screen = detailFor(profile, lead, this.user.DESIGNATION());
            if (screen)
                void this.navigation.push(screen, { leadId: lead.SITE_ID, dealerCode: lead.AGENT_CODE });
        }
    };
    return StageRouter = _classThis;
})();
export { StageRouter };
