import { computed, inject } from '@angular/core';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import type { VisitPlanRow } from '@services/admin/planner/visit-plan-record';
import { VISIT_REASONS } from '@services/admin/planner/visit-reasons';
import type { Read } from '@services/admin/requests/read-chain';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Lookup } from '@services/requests/lookup';
import { writeDate } from '@services/values/dates';
import type { SiteDetail } from '../detail/site-detail';

/**
 * Reads the supervisors' visits to the site of a detail screen. Create it in the screen's class, and give
 * `note()` to the row that plans the next visit.
 */
export class LastVisit {
  private readonly planned = inject(PlannedVisits);

  /** The read of the visits alone, so that the note needn't wait for the detail's earlier reads. */
  private readonly visits = new Lookup<VisitPlanRow[]>();
  private readonly done = computed(
    () => this.visits.value()?.flatMap((row) => row.SUPERVISIOR_VISIT_DONE) ?? [],
  );

  readonly note = computed(() => {
    if (this.visits.state() === 'failed') return 'The last visit could not be loaded.';
    const last = this.done().at(-1);
    if (!last) return this.visits.value() && 'Not yet visited';
    const day = writeDate(last.VISIT_DATE, this.dayPattern);
    return `Last Visit: ${day}${last.NAME && `\nReason of Visit: ${last.NAME}`}`;
  });
  /** Whether a reason of `VISIT_REASONS` still has no visit; also true until the visits have been read. */
  readonly supervisorVisitPendingFlag = computed(() =>
    VISIT_REASONS.some((reason) => !this.done().some(({ NAME }) => NAME === reason)),
  );

  /** The same read together with the detail's earlier ones, for a row that waits for all of them. */
  readonly lookup: Read<void>;

  constructor(
    detail: SiteDetail,
    private readonly dayPattern = 'dd-MMM-yyyy',
  ) {
    this.lookup = detail.readNext((site) => this.read(site));
  }

  private async read(site: SiteRecord): Promise<void> {
    const visits = await this.visits.load(() => this.planned.ofSite('SITE_VISIT', site));
    if (!visits) throw new Error('The visits were not read');
  }
}
