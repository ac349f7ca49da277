import { computed, inject, type Signal } from '@angular/core';
import { Deliveries, deliveryCreatedAt } from '@services/admin/dispatch/deliveries';
import { SiteWorkRecords } from '@services/admin/installation/site-work-records';
import {
  foldMiscOrder,
  miscOrderQuery,
  type SiteMiscOrder,
} from '@services/admin/misc-orders/misc-order-query';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { olderRequest } from '@services/admin/requests/older-request';
import { ReadChain } from '@services/admin/requests/read-chain';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { rows } from '@services/requests/replies';
import { dayOf } from './history-entries';

/** What the task history reads itself, in this order, on each entry. */
export class HistoryReads {
  private readonly visits = inject(PlannedVisits);
  private readonly siteWork = inject(SiteWorkRecords);
  private readonly deliveries = inject(Deliveries);
  private readonly api = inject(LoginApiProvider);
  private readonly request = olderRequest();
  private readonly chain = new ReadChain();

  readonly carpenterVisits = this.chain.add(() => this.visits.ofSite('CARPENTER_VISIT', this.site()));
  readonly workDetails = this.chain.add(() =>
    this.siteWork.workOf(this.site(), { loader: 'Getting Site Work History...', limit: 0 }, {}),
  );
  readonly miscOrders = this.chain.add(() => this.getMiscorders());
  readonly takeDeliveryDate = this.chain.add(async () =>
    deliveryCreatedAt(await this.deliveries.getDispatchDetails(this.site())),
  );

  /** The lines of the latest plan. */
  readonly carpenterPlan = computed(() => {
    const visit = this.carpenterVisits.value()?.at(-1);
    const [from, to] = [dayOf(visit?.VISIT_DATE_FROM), dayOf(visit?.VISIT_DATE_TO)];
    const name = `Name: ${visit?.CARPENTER_ASSIGNED ?? ''}`;
    if (from && to) return [name, `From ${from} to ${to}`];
    return from || to ? [name] : [name, 'No visit has been planned'];
  });

  constructor(private readonly site: Signal<SiteRecord>) {
    onScreenEnter(() => this.chain.run());
  }

  private async getMiscorders() {
    const reply = await this.request<SiteMiscOrder[]>(
      this.api.GetMiscOrders,
      miscOrderQuery(this.site().SITE_ID),
      {
        loader: 'Loading Miscellaneous Order...',
        failure: 'Miscellaneous Order fetching failed !',
        needs: 'OK and SUCCESS',
      },
    );
    return rows(reply).map(foldMiscOrder);
  }
}
