import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { LoadedLead } from '@components/leads/loaded-lead';
import { PLAN_QUESTION, PLAN_SUCCESS, SiteVisitDraft } from '@components/planner/site-visit-draft';
import { SiteVisitFormComponent } from '@components/planner/site-visit-form.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
import { type Needs, UNREAD } from '@services/values/needs';
import { isUnclear } from '@services/writes/doubts';
import type { Once } from '@services/writes/half-done';
import { submitter } from '@services/writes/submitter';
import { siteCheckUpdate } from './site-check-update';

/** A supervisor plans the technical site check of a booked kitchen, and so confirms it on the lead. */
@Component({
  selector: 'page-site-check-visit',
  imports: [FormPageComponent, LoadFailedComponent, NeedsDirective, SiteVisitFormComponent],
  templateUrl: './site-check-visit.page.html',
})
export class SiteCheckVisitPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly leads = inject(Leads);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly back = screenCloser();
  private readonly user = inject(UserService);
  private readonly submit = submitter();

  protected readonly otherReason = 'Any Other Reason';
  protected readonly leadInfo = new LoadedLead(this.leadId, this.dealerCode);
  /** Whether the plan is stored. If the update of the lead then fails, only that is sent again. */
  private readonly isPlanned = signal(false);
  /**
   * Whether the plan may be stored, without a clear answer. Then it can't be changed, since the site check
   * confirms the day of that plan.
   */
  private readonly isInDoubt = signal(false);
  protected readonly isUnconfirmed = signal(false);
  private readonly hasMovedOn = computed(() => this.leadInfo.hasMovedFrom(['BOOK_KITCHEN']));
  protected readonly draft = new SiteVisitDraft({
    leadId: this.leadId,
    reasonList: signal(['Final Measurement', 'RORI Marking', this.otherReason]),
    isLocked: () => this.isPlanned() || this.isInDoubt() || this.hasMovedOn(),
  });
  protected readonly needs = computed((): Needs | string => {
    if (this.hasMovedOn()) return "This lead has moved on and can't be changed here.";
    return {
      'the lead itself': this.leadInfo.lead() ?? UNREAD,
      'date and slot': this.draft.hasDayAndSlot(),
      // Once the visit is planned, its reasons no longer count as new.
      'reason for the visit': this.isPlanned() || this.draft.hasNewReason(),
    };
  });

  constructor() {
    // Asks about a planned visit that isn't confirmed yet. Its reasons can't be planned again, so nothing
    // else would confirm it.
    askBeforeLeaving(() => (this.isPlanned() || this.isInDoubt()) && !this.hasMovedOn());
  }

  ngOnInit(): void {
    void this.leadInfo.load();
    void this.loader.during(this.draft.getPlannerList());
  }

  protected confirmAlert(): void {
    const lead = this.leadInfo.lead();
    if (!lead) return;
    void this.submit({
      confirm: PLAN_QUESTION,
      send: (once) => this.onSubmit(lead, once),
      failed: (failure) => this.failed(failure),
      success: PLAN_SUCCESS,
      done: this.back,
    });
  }

  private async onSubmit(lead: LeadInfo, once: Once): Promise<void> {
    const visitDate = this.draft.form.visitDate().value();
    const planned = () => this.isPlanned.set(true);
    if (!this.isPlanned()) await once('plan', () => this.draft.planVisit(lead, planned));
    planned();
    await this.testUpdate(lead, visitDate);
    this.isUnconfirmed.set(false);
  }

  private testUpdate(lead: LeadInfo, visitDate: string) {
    const sender = { AGENT_CODE: this.dealerCode(), LAST_UPDATED_BY: this.user.USERNAME() };
    return this.leads.step(lead, (current) => siteCheckUpdate(current, visitDate, sender), {
      channel: 'put',
    });
  }

  private failed(failure: unknown): void {
    this.isUnconfirmed.set(this.isPlanned());
    this.isInDoubt.set(isUnclear(failure));
    this.toasts.showFailure(failure);
  }
}
