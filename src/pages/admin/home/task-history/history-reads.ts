import { computed, inject, type Signal } from '@angular/core';
import { Deliveries, deliveryCreatedAt } from '@services/admin/dispatch/deliveries';
import { SiteWorkRecords } from '@services/admin/installation/site-work-records';
import { SiteMiscOrders } from '@services/admin/misc-orders/site-misc-orders';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { ReadChain } from '@services/admin/requests/read-chain';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { shownDay } from '@services/values/dates';

/** What the task history reads by itself, each time it is entered. */
export class HistoryReads {
  private readonly visits = inject(PlannedVisits);
  private readonly siteWork = inject(SiteWorkRecords);
  private readonly deliveries = inject(Deliveries);
  private readonly orders = inject(SiteMiscOrders);
  private readonly chain = new ReadChain();

  readonly carpenterVisits = this.chain.add(() => this.visits.ofSite('CARPENTER_VISIT', this.site()));
  readonly workDetails = this.chain.add(() =>
    this.siteWork.workOf(this.site(), { loader: 'Getting Site Work History...', limit: 0 }, {}),
  );
  readonly miscOrders = this.chain.add(() => this.orders.getMiscorders(this.site().SITE_ID));
  readonly takeDeliveryDate = this.chain.add(async () =>
    deliveryCreatedAt(await this.deliveries.getDispatchDetails(this.site())),
  );

  /** The lines about the latest plan for a carpenter's visit. */
  readonly carpenterPlan = computed(() => {
    const visit = this.carpenterVisits.value()?.at(-1);
    const [from, to] = [shownDay(visit?.VISIT_DATE_FROM), shownDay(visit?.VISIT_DATE_TO)];
    const name = visit?.CARPENTER_ASSIGNED ? [`Name: ${visit.CARPENTER_ASSIGNED}`] : [];
    if (from && to) return [...name, `From ${from} to ${to}`];
    return from || to ? name : [...name, 'No visit has been planned'];
  });

  constructor(private readonly site: Signal<SiteRecord>) {
    onScreenEnter(() => this.chain.run());
  }
}
