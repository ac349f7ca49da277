import { computed, inject, type Signal, signal } from '@angular/core';
import { disabled, form } from '@angular/forms/signals';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import type { LeadInfo } from '@services/records/leads/lead';
import type { VisitPlanRequest } from '@services/records/planner/visit-plan';
import { halfDayTimes } from '@services/records/planner/visit-plan-times';
import { VisitPlans } from '@services/records/planner/visit-plans';
import { Lookup } from '@services/requests/lookup';
import type { ApiResponse } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { hasSameContent } from '@services/values/merge';
import { noneLeft } from '@services/values/none-left';
import { withTick } from '@services/values/ticks';

export const PLAN_QUESTION = 'Do you want to plan this visit?';
export const PLAN_SUCCESS = 'Visit has been planned for this site successfully.';

interface DraftSettings {
  leadId: Signal<string>;
  /** The reasons on offer. If the last one is chosen, the user types the reason. */
  reasonList: Signal<readonly string[]>;
  isLocked: () => boolean;
}

interface PlannedReason {
  name: string;
  visitDate: string;
}

const NO_ENTRIES = {
  ticked: [] as string[],
  reasonText: '',
  visitDate: '',
  halves: { first: false, second: false },
};

/** A supervisor's visit to a lead's site while it is being planned. Create it where `inject` works. */
export class SiteVisitDraft {
  private readonly visitPlans = inject(VisitPlans);
  private readonly userId = inject(UserService).USERNAME();

  private readonly entries = signal(NO_ENTRIES);
  readonly form = form(this.entries, (path) => disabled(path, { when: () => this.settings.isLocked() }));

  /** The visits that are already planned for the lead. Their reasons can't be chosen again. */
  readonly plans = new Lookup<PlannedReason[]>();
  readonly planned = computed(() => this.plans.shown() ?? []);

  readonly options = computed(() =>
    this.settings.reasonList().map((value) => {
      const isPlanned = this.planned().some(({ name }) => name === value);
      return { value, isPlanned, isChecked: isPlanned || this.entries().ticked.includes(value) };
    }),
  );
  readonly hasNewReason = computed(() => !!this.plans.value() && this.options().some(isNew));
  readonly showReasonTextBox = computed(() => this.options().slice(-1).some(isNew));
  readonly hasDayAndSlot = computed(() => {
    const { visitDate, halves } = this.entries();
    return !!visitDate && (halves.first || halves.second);
  });

  constructor(private readonly settings: DraftSettings) {
    askBeforeLeaving(() => !settings.isLocked() && !hasSameContent(this.entries(), NO_ENTRIES));
    followWrites(settings.leadId, () => this.plans.retry());
  }

  /**
   * Reads the planned visits: those of this user, or with an empty `CREATED_BY` those of everybody. Until it
   * has answered no reason counts as new, or a visit could be planned twice.
   */
  async getPlannerList(CREATED_BY = this.userId): Promise<void> {
    const SITE_ID = this.settings.leadId();
    await this.plans.load(async () => {
      const filter = { CREATED_BY, SITE_ID, VISIT_TYPE: 'SITE_VISIT' } as const;
      const visits = await this.visitPlans.plannedVisits(filter);
      return visits
        .filter((visit) => String(visit.SITE_ID) === String(SITE_ID))
        .flatMap((visit) => visit.SUPERVISIOR_VISIT_DONE ?? [])
        .map(({ NAME, VISIT_DATE }) => ({ name: NAME, visitDate: VISIT_DATE }));
    });
  }

  changeReasons(reason: string, isChecked: boolean): void {
    this.form.ticked().value.update((ticked) => withTick(ticked, reason, isChecked));
  }

  /** Stores the plan. If the lead has moved since it was `seen`, the plan is refused. */
  planVisit(seen?: LeadInfo, whenStored?: () => unknown): Promise<ApiResponse> {
    const { ticked, reasonText, visitDate, halves, ...others } = this.entries();
    noneLeft(others);
    const listed = this.options()
      .slice(0, -1)
      .filter(isNew)
      .map(({ value }) => value);
    const typed = this.showReasonTextBox() ? [reasonText.trim()] : [];
    const plan: VisitPlanRequest = {
      CARPENTER_ID: 0,
      CARPENTER_VISIT_REASON: '',
      CREATED_BY: this.userId,
      SITE_ID: this.settings.leadId(),
      SUPERVISOR_ID: this.userId,
      VISIT_TYPE: 'SITE_VISIT',
      SUPERVISOR_VISIT_REASON: [...listed, ...typed].join(','),
      CARPENTER_VISIT_DONE: [
        {
          CARPENTER_ASSIGNED: '',
          HELPER_ASSIGNED: '',
          VISIT_DATE_FROM: visitDate,
          VISIT_DATE_TO: visitDate,
          ...halfDayTimes(halves),
        },
      ],
    };
    return this.visitPlans.planVisit(plan, { seen, onlyOnce: listed, whenStored });
  }
}

const isNew = (option: { isChecked: boolean; isPlanned: boolean }) => option.isChecked && !option.isPlanned;
