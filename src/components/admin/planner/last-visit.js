import { computed, inject } from '@angular/core';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { VISIT_REASONS } from '@services/admin/planner/visit-reasons';
import { Lookup } from '@services/requests/lookup';
import { writeDate } from '@services/values/dates';
/**
 * The supervisors' visits to a detail screen's site. Create it in the screen's class, `load` it on each entry, and
 * give `note()` to the row that plans the next visit. A gate waits for `visits`.
 */
export class LastVisit {
    dayPattern;
    planned = inject(PlannedVisits);
    visits = new Lookup();
    done = computed(() => this.visits.value()?.flatMap((row) => row.SUPERVISIOR_VISIT_DONE) ?? []);
    visitDate = computed(() => writeDate(this.done().at(-1)?.VISIT_DATE, this.dayPattern));
    visitReason = computed(() => this.done().at(-1)?.NAME ?? '');
    note = computed(() => {
        if (this.visits.state() === 'failed')
            return 'The last visit could not be loaded.';
        if (!this.done().length)
            return this.visits.value() && 'Not yet visited';
        const reason = this.visitReason();
        return `Last Visit: ${this.visitDate()}${reason && `\nReason of Visit: ${reason}`}`;
    });
    /** Whether a reason of `VISIT_REASONS` still has no visit; also true until the visits have been read. */
    supervisorVisitPendingFlag = computed(() => VISIT_REASONS.some((reason) => !this.done().some(({ NAME }) => NAME === reason)));
    constructor(dayPattern = 'dd-MMM-yyyy') {
        this.dayPattern = dayPattern;
    }
    /** Without loader or alert. Resolves with whether the visits were read. */
    async load(site) {
        return !!(await this.visits.load(() => this.planned.ofSite('SITE_VISIT', site)));
    }
    /** As `load`, for a detail's `readNext`: rejects when the visits were not read. */
    async read(site) {
        if (!(await this.load(site)))
            throw new Error('The visits were not read');
    }
}
