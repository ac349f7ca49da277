import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { DayFieldComponent } from '@components/admin/planner/visit-form/day-field.component';
import { presetDay } from '@components/admin/planner/visit-form/preset-day';
import { VisitFormPageComponent } from '@components/admin/planner/visit-form/visit-form-page.component';
import { LATE_STAGES, VisitSites } from '@components/admin/planner/visit-form/visit-sites';
import { VisitTimesComponent } from '@components/admin/planner/visit-form/visit-times.component';
import type { VisitCaller } from '@components/admin/planner/visit-form-opener';
import { VISIT_LINES } from '@components/admin/planner/visit-lines';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { visitPlanRecord, type VisitPlanRow } from '@services/admin/planner/visit-plan-record';
import { SITE_CHECK_REASONS, VISIT_REASONS } from '@services/admin/planner/visit-reasons';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
import { withTick } from '@services/values/ticks';
import { EntryLock } from '@services/writes/entry-lock';
import type { Check } from '@services/writes/submitter';
import { CALLERS, checklistOf, siteCheckStep } from './site-visit-rules';

@Component({
  selector: 'page-createsitevisit',
  imports: [DayFieldComponent, VisitFormPageComponent, VisitTimesComponent],
  templateUrl: './create-site-visit.page.html',
  styleUrl: './create-site-visit.page.css',
})
export class CreatesitevisitPage implements OnInit {
  /** The name and the site of the detail that has opened this screen. The planner passes neither. */
  readonly fromPage = input<VisitCaller>();
  readonly param1 = input<SiteRecord>();
  readonly passDateArray = input.required<readonly { DATE: string }[]>();
  readonly siteVisitPlan = input.required<readonly VisitPlanRow[]>();
  /** The site to visit. With 0, the user chooses one. */
  readonly siteId = input.required<number>();

  private readonly planned = inject(PlannedVisits);
  private readonly sites = inject(Sites);
  private readonly user = inject(AdminUser);
  private readonly dialogs = inject(Dialogs);
  private readonly errorPanel = inject(ErrorPanel);
  private readonly submit = olderSubmitter();
  private readonly openAnew = screenReplacer();
  private readonly isSiteCheck = computed(() => this.fromPage() === 'BookkitchendetailPage');
  private isPlanned = false;

  protected readonly finder = new VisitSites(() => this.selectedReason.set([]));
  /** In the order in which they were ticked. */
  protected readonly selectedReason = signal<string[]>([]);
  protected readonly otherReasonFlag = signal(false);
  protected readonly otherReason = signal('');
  protected readonly date = presetDay(this.passDateArray);
  protected readonly fromTime = signal('');
  protected readonly toTime = signal('');
  /** Locks the form once the plan is being stored, since the site check then confirms that plan's day. */
  private readonly lock = new EntryLock();
  protected readonly isLocked = this.lock.isLocked;

  protected readonly lines = [VISIT_LINES.time, VISIT_LINES.address];
  protected readonly checklist = computed(() =>
    checklistOf(this.isSiteCheck() ? SITE_CHECK_REASONS : VISIT_REASONS, this.finder.site()),
  );
  /** Whether a reason must be ticked: not beside another reason, nor if all reasons of a site check are done. */
  protected readonly needsReason = computed(
    () => !this.otherReasonFlag() && !(this.isSiteCheck() && this.checklist().every(({ isDone }) => isDone)),
  );
  protected readonly siteVisits = computed(() =>
    this.date() ? this.siteVisitPlan().filter((visit) => visit.VISIT_DATE_FROM === this.date()) : [],
  );

  constructor() {
    const typed = () =>
      [...this.selectedReason(), this.otherReason(), this.fromTime(), this.toTime()].join('');
    askBeforeLeaving(() => !this.isPlanned && !!typed());
  }

  ngOnInit(): void {
    const caller = this.fromPage();
    void this.finder.open(caller ? CALLERS[caller].stage : LATE_STAGES, this.siteId());
  }

  protected selectReason(name: string, isTicked: boolean): void {
    this.selectedReason.update((names) => withTick(names, name, isTicked));
  }

  protected readonly planVisit = () => this.showPopup();

  protected async showPopup(): Promise<void> {
    const reasons = [...this.selectedReason(), ...(this.otherReasonFlag() ? [this.otherReason()] : [])];
    await this.submit({
      checks: this.checks(),
      confirm: async () => this.isPlanned || this.dialogs.confirm('Do you want plan this Visit ?'),
      send: async (once) => {
        await this.lock.during(() => once('plan', () => this.saveVisitPlan(reasons)));
        await this.confirmSiteCheck();
      },
      failed: (failure) => this.errorPanel.show(failure),
      success: 'Visit has been planned for this Site Successfully',
      done: () => this.finish(),
    });
  }

  private checks(): Check[] {
    return [
      [!this.needsReason() || this.selectedReason().length > 0, 'Select atleast one reason of visit..!!'],
      [!!this.date(), 'Visit Date is mandatory'],
      [!!this.fromTime(), 'Select your Start Time..!!'],
      [!!this.toTime(), 'Select your End Time..!!'],
    ];
  }

  private async saveVisitPlan(reasons: string[]): Promise<void> {
    const plan = {
      siteId: this.finder.siteId(),
      userId: this.user.PCode(),
      fromDate: this.date(),
      toDate: this.date(),
      fromTime: this.fromTime(),
      toTime: this.toTime(),
    };
    await this.planned.create(
      visitPlanRecord('SITE_VISIT', plan, { SUPERVISOR_VISIT_REASON: reasons.join() }),
      this.finder.site(),
    );
    this.isPlanned = true;
  }

  /** Confirms the day of the site check, unless the user has chosen another site than the caller's. */
  private async confirmSiteCheck(): Promise<void> {
    const site = this.param1();
    if (!site || !this.isSiteCheck() || String(site.SITE_ID) !== this.finder.siteId()) return;
    await this.sites.update(site, (now) => siteCheckStep(now, this.date()));
  }

  private async finish(): Promise<void> {
    const [caller, param1] = [this.fromPage(), this.param1()];
    if (caller && param1) await this.openAnew(CALLERS[caller].screen, { param1 });
    else await this.openAnew('SitevisitplannerPage');
  }
}
