import { computed, inject } from '@angular/core';
import type { PlannedVisitRow } from '@services/records/planner/visit-plan';
import { VisitPlans } from '@services/records/planner/visit-plans';
import { Lookup } from '@services/requests/lookup';
import { convertDateStamp } from '@services/values/dates';

/**
 * The supervisor's last planned visit to a site, for the row that opens the plan of the next one. Create it
 * in a screen's class.
 */
export class LastVisit {
  private readonly visitPlans = inject(VisitPlans);

  readonly plans = new Lookup<PlannedVisitRow[]>();
  readonly note = computed(() => {
    if (this.plans.state() === 'failed') return 'The last visit could not be loaded.';
    const last = this.plans
      .shown()
      ?.flatMap((plan) => plan.SUPERVISIOR_VISIT_DONE ?? [])
      .at(-1);
    if (!last) return undefined;
    const reason = this.shows.reason && last.NAME ? `\nReason Of Visit : ${last.NAME}` : '';
    return `Last Visit : ${convertDateStamp(last.VISIT_DATE)}${reason}`;
  });

  constructor(private readonly shows: { reason: boolean }) {}

  async getSiteVisitInfo(SITE_ID: string): Promise<void> {
    await this.plans.renew(() => this.visitPlans.plannedVisits({ SITE_ID, VISIT_TYPE: 'SITE_VISIT' }));
  }
}
