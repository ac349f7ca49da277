import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { ChoiceFieldComponent } from '@components/admin/carpenters/choice-field.component';
import { DayFieldComponent } from '@components/admin/planner/visit-form/day-field.component';
import { presetDay } from '@components/admin/planner/visit-form/preset-day';
import { VisitFormPageComponent } from '@components/admin/planner/visit-form/visit-form-page.component';
import { LATE_STAGES, VisitSites } from '@components/admin/planner/visit-form/visit-sites';
import { VisitTimesComponent } from '@components/admin/planner/visit-form/visit-times.component';
import { type CardLine, VISIT_LINES } from '@components/admin/planner/visit-lines';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { CarpenterRoster } from '@services/admin/carpenters/carpenter-roster';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { visitPlanRecord, type VisitPlanRow } from '@services/admin/planner/visit-plan-record';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Dialogs } from '@services/feedback/dialogs';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenReplacer } from '@services/navigation/screen-hooks';
import type { CarpenterRecord, HelperRecord } from '@services/records/carpenters/carpenter';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { withTick } from '@services/values/ticks';
import { EntryLock } from '@services/writes/entry-lock';
import {
  CARPENTER_VISIT_REASONS,
  carpenterOptions,
  type CarpenterVisit,
  showVisits,
  visitChecks,
} from './carpenter-visit-rules';
import { VisitAnnouncement } from './visit-announcement';

@Component({
  selector: 'page-createcarpentervisit',
  imports: [
    DayFieldComponent,
    LoadFailedComponent,
    ChoiceFieldComponent,
    VisitFormPageComponent,
    VisitTimesComponent,
  ],
  templateUrl: './create-carpenter-visit.page.html',
  // On the narrowest phones two dates don't fit side by side.
  styles: '.pair { grid-template-columns: repeat(auto-fit, minmax(154px, 1fr)); }',
})
export class CreatecarpentervisitPage implements OnInit {
  /** The caller's name. Only "DispatchDetailView" counts: that caller also passes its site as `param1`. */
  readonly fromPage = input.required<string>();
  readonly param1 = input<SiteRecord>();
  readonly passDateArray = input.required<readonly { DATE: string }[]>();
  readonly siteVisitPlan = input.required<readonly VisitPlanRow[]>();
  /** The site to visit. With 0, the user chooses one. */
  readonly siteId = input.required<number>();

  private readonly roster = inject(CarpenterRoster);
  private readonly planned = inject(PlannedVisits);
  private readonly dialogs = inject(Dialogs);
  private readonly errorPanel = inject(ErrorPanel);
  private readonly user = inject(AdminUser);
  private readonly submit = olderSubmitter();
  private readonly openAnew = screenReplacer();
  private readonly announcement = new VisitAnnouncement(this.param1);
  private readonly isFromDispatch = computed(() => this.fromPage() === 'DispatchDetailView');

  protected readonly finder = new VisitSites((siteId) => this.announcement.GetPageLoadData(siteId));
  protected readonly carpenterList = new Lookup<CarpenterRecord[]>();
  protected readonly carpenterId = signal('');
  protected readonly selectedHelper = signal<HelperRecord[]>([]);
  protected readonly visitReason = signal('');
  protected readonly fromDate = presetDay(this.passDateArray);
  protected readonly toDate = signal('');
  protected readonly fromTime = signal('');
  protected readonly toTime = signal('');
  /**
   * Locks the form while the visit is being stored, and while that is uncertain. The next try must then send
   * the same visit, whose people haven't been told yet.
   */
  private readonly lock = new EntryLock();
  protected readonly isLocked = this.lock.isLocked;

  protected readonly visitReasonList = CARPENTER_VISIT_REASONS;
  protected readonly carpenters = computed(() => carpenterOptions(this.carpenterList.value() ?? []));
  protected readonly carpenter = computed(() =>
    this.carpenterList.value()?.find(({ CARPENTER_ID }) => String(CARPENTER_ID) === this.carpenterId()),
  );
  protected readonly siteVisits = computed(() =>
    showVisits(this.siteVisitPlan(), this.fromDate(), this.toDate()),
  );
  protected readonly siteLines: CardLine<SiteRecord>[] = [
    ['Carpenter Assigned', (site) => textOf(site.CARPENTER_NAME)],
  ];
  protected readonly visitLines: CardLine<VisitPlanRow>[] = [
    VISIT_LINES.days,
    VISIT_LINES.time,
    VISIT_LINES.address,
    ['Carpenter Assigned', (visit) => visit.CARPENTER_ASSIGNED],
  ];

  constructor() {
    const entries = [this.carpenterId, this.visitReason, this.toDate, this.fromTime, this.toTime];
    askBeforeLeaving(() => entries.some((entry) => entry()));
  }

  ngOnInit(): void {
    void this.finder.open(this.isFromDispatch() ? 'DISPATCH' : LATE_STAGES, this.siteId());
    void this.carpenterList.load(
      () => this.roster.getCarpenters(),
      (failure) => this.errorPanel.show(failure),
    );
  }

  protected selectHelper(helper: HelperRecord, isTicked: boolean): void {
    this.selectedHelper.update((all) => withTick(all, helper, isTicked));
  }

  protected readonly planVisit = () => this.showPopup();

  protected async showPopup(): Promise<void> {
    const visit: CarpenterVisit = {
      carpenter: this.carpenter(),
      helpers: this.selectedHelper().map(({ HELPER_NAME }) => HELPER_NAME),
      visitReason: this.visitReason(),
      fromDate: this.fromDate(),
      toDate: this.toDate(),
      fromTime: this.fromTime(),
      toTime: this.toTime(),
    };
    await this.submit({
      checks: visitChecks(visit),
      confirm: () => this.dialogs.confirm('Do you want plan this Visit for Carpenter?'),
      send: () => this.lock.during(() => this.saveCarpenterPlan(visit)),
      failed: (failure) => this.errorPanel.show(failure),
      success: 'Visit has been planned for Carpenter Successfully',
      done: (site) => this.finish(site),
    });
  }

  private async saveCarpenterPlan(visit: CarpenterVisit): Promise<SiteRecord> {
    const plan = { ...visit, siteId: this.finder.siteId(), userId: this.user.PCode() };
    const site = await this.announcement.needSite();
    await this.planned.create(
      visitPlanRecord('CARPENTER_VISIT', plan, {
        CARPENTER_ID: Number(visit.carpenter?.CARPENTER_ID),
        CARPENTER_ASSIGNED: visit.carpenter?.CARPENTER_NAME,
        CARPENTER_VISIT_REASON: visit.visitReason,
        HELPER_ASSIGNED: visit.helpers.join(),
      }),
      site,
    );
    void this.announcement.announce(site, visit);
    return site;
  }

  private async finish(param1: SiteRecord): Promise<void> {
    if (this.isFromDispatch()) await this.openAnew('DispatchdetailviewPage', { param1 });
    else await this.openAnew('CarpentervisitplannerPage');
  }
}
