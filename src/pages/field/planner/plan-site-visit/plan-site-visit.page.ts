import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { PLAN_QUESTION, PLAN_SUCCESS, SiteVisitDraft } from '@components/planner/site-visit-draft';
import { SiteVisitFormComponent } from '@components/planner/site-visit-form.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { screenCloser } from '@services/navigation/screen-hooks';
import { MasterData } from '@services/requests/master-data';
import { confirmed } from '@services/requests/replies';
import { DESIGNERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import type { Needs } from '@services/values/needs';

/** A supervisor plans a visit to a site that is being delivered, installed or closed. */
@Component({
  selector: 'page-plan-site-visit',
  imports: [FormPageComponent, NeedsDirective, SiteVisitFormComponent],
  templateUrl: './plan-site-visit.page.html',
})
export class PlanSiteVisitPage implements OnInit {
  readonly leadId = input.required<string>();
  /** Every screen of a lead is given it; this one has no use for it. */
  readonly dealerCode = input<string>();

  private readonly masterData = inject(MasterData);
  private readonly loader = inject(Loader);
  private readonly dialogs = inject(Dialogs);
  private readonly back = screenCloser();
  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly reasonList = signal<string[]>([]);

  protected readonly isLocked = this.user.ISDNO() || this.user.isOneOf(DESIGNERS);
  protected readonly hasFailed = signal(false);
  protected readonly draft = new SiteVisitDraft({
    leadId: this.leadId,
    reasonList: this.reasonList,
    isLocked: () => this.isLocked,
  });
  protected readonly needs = computed((): Needs => ({
    'date and slot': this.draft.hasDayAndSlot(),
    'reason for the visit': this.draft.options().some((option) => option.isChecked),
  }));

  ngOnInit(): void {
    this.load();
  }

  protected load(): void {
    void this.loader.during(this.getReasonForVisit());
  }

  /** The question comes before the check here, unlike in other steps. */
  protected async confirmAlert(): Promise<void> {
    if (this.submit.resume() || !(await this.dialogs.ask(PLAN_QUESTION))) return;
    await this.submit({
      checks: [[this.draft.hasNewReason(), 'Please select atleast one reason']],
      send: () => this.draft.planVisit().then(confirmed),
      success: PLAN_SUCCESS,
      done: this.back,
    });
  }

  private async getReasonForVisit(): Promise<void> {
    const plans = this.draft.getPlannerList();
    const reasons = await this.masterData.visitReasons().catch(() => undefined);
    this.hasFailed.set(!reasons);
    if (reasons) this.reasonList.set([...reasons, 'Others']);
    await plans;
  }
}
