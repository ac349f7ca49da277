import { inject, type Signal } from '@angular/core';
import { LastVisit } from '@components/planner/last-visit';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { followWrites } from '@services/navigation/follow-writes';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import type { PaymentDetailsRecord } from '@services/records/book-kitchen/payment-details';
import { Dispatches } from '@services/records/dispatch/dispatches';
import { PackingLists, type PackingRow } from '@services/records/dispatch/packing-lists';
import type { StoredDelivery } from '@services/records/dispatch/take-delivery';
import type { LeadInfo } from '@services/records/leads/lead';
import type { PlannedVisitRow } from '@services/records/planner/visit-plan';
import { VisitPlans } from '@services/records/planner/visit-plans';
import { Lookup } from '@services/requests/lookup';

/** What the dispatch detail reads beside its lead, each time it is entered. */
export class DispatchLookups {
  private readonly dispatches = inject(Dispatches);
  private readonly visitPlans = inject(VisitPlans);
  private readonly packingLists = inject(PackingLists);

  readonly payment = new Lookup<PaymentDetailsRecord | undefined>();
  readonly delivery = new Lookup<StoredDelivery | undefined>();
  /** The site's first planned visit. Its carpenter counts as the carpenter of the site. */
  readonly carpenterVisit = new Lookup<PlannedVisitRow | undefined>();
  readonly lastVisit = new LastVisit({ reason: false });
  readonly packingImgArray = new ToldLookup<PackingRow[]>();

  constructor(leadId: Signal<string>, hasMovedOn: Signal<boolean>) {
    onScreenEnter(() => this.load(leadId()));
    followWrites(leadId, () => hasMovedOn() || this.load(leadId()));
  }

  getPackingImg(lead: LeadInfo): void {
    void this.packingImgArray.renew(() => this.packingLists.getPackingImg(lead));
  }

  private load(SITE_ID: string): void {
    void this.payment.renew(() => this.dispatches.getInstructionRow(SITE_ID));
    void this.delivery.load(() => this.dispatches.getDispatchInfo(SITE_ID));
    void this.carpenterVisit.load(() => this.visitPlans.getCarpenterVisitInfo(SITE_ID));
    void this.lastVisit.getSiteVisitInfo(SITE_ID);
  }
}
