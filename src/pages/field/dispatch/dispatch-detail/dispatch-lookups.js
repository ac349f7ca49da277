import { inject } from '@angular/core';
import { LastVisit } from '@components/planner/last-visit';
import { Toasts } from '@services/feedback/toasts';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { Dispatches } from '@services/records/dispatch/dispatches';
import { PackingLists } from '@services/records/dispatch/packing-lists';
import { VisitPlans } from '@services/records/planner/visit-plans';
import { Lookup } from '@services/requests/lookup';
import { followWrites } from '@services/writes/follow';
/** What the dispatch detail reads beside its lead, each time it is entered. */
export class DispatchLookups {
    dispatches = inject(Dispatches);
    visitPlans = inject(VisitPlans);
    packingLists = inject(PackingLists);
    toasts = inject(Toasts);
    payment = new Lookup();
    delivery = new Lookup();
    /** The site's carpenter is the one of its first planned visit. */
    carpenterVisit = new Lookup();
    lastVisit = new LastVisit({ reason: false });
    packingImgArray = new Lookup();
    constructor(leadId, hasMovedOn) {
        onScreenEnter(() => this.load(leadId()));
        followWrites(leadId, () => hasMovedOn() || this.load(leadId()));
    }
    getPackingImg(lead) {
        void this.packingImgArray.load(() => this.packingLists.getPackingImg(lead), (failure) => this.toasts.showFailure(failure));
    }
    load(SITE_ID) {
        void this.payment.load(() => this.dispatches.getInstructionRow(SITE_ID));
        void this.delivery.load(() => this.dispatches.getDispatchInfo(SITE_ID));
        this.loadVisits(SITE_ID);
    }
    loadVisits(SITE_ID) {
        void this.carpenterVisit.load(() => this.visitPlans.getCarpenterVisitInfo(SITE_ID));
        void this.lastVisit.getSiteVisitInfo(SITE_ID);
    }
}
