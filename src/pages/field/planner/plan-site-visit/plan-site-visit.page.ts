import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { PLAN_QUESTION, PLAN_SUCCESS, SiteVisitDraft } from '@components/planner/site-visit-draft';
import { SiteVisitFormComponent } from '@components/planner/site-visit-form.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { MasterData } from '@services/requests/master-data';
import { confirmed } from '@services/requests/replies';
import { DESIGNERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
import { textOf } from '@services/values/held';
import type { Needs } from '@services/values/needs';
import { OpenView } from '@services/views/open-view';
import { submitter } from '@services/writes/submitter';

/** A supervisor plans a visit to a site that is being delivered, installed or closed. */
@Component({
  selector: 'page-plan-site-visit',
  imports: [FormPageComponent, LoadFailedComponent, NeedsDirective, SiteVisitFormComponent],
  templateUrl: './plan-site-visit.page.html',
})
export class PlanSiteVisitPage implements OnInit {
  readonly leadId = input.required<string>();
  /** Not used here, but passed to every screen of a lead. */
  readonly dealerCode = input<string>();

  private readonly masterData = inject(MasterData);
  private readonly loader = inject(Loader);
  private readonly dialogs = inject(Dialogs);
  private readonly back = screenCloser();
  private readonly user = inject(UserService);
  private readonly submit = submitter();

  protected readonly customer = textOf(inject(OpenView).site()?.CUSTOMER_NAME);
  protected readonly isLocked = this.user.ISDNO() || this.user.isOneOf(DESIGNERS);
  protected readonly reasons = new Lookup<string[]>();
  protected readonly draft = new SiteVisitDraft({
    leadId: this.leadId,
    reasonList: computed(() => this.reasons.value() ?? []),
    isLocked: () => this.isLocked,
  });
  protected readonly needs = computed((): Needs => ({
    'date and slot': this.draft.hasDayAndSlot(),
    'reason for the visit': this.draft.options().some((option) => option.isChecked),
  }));

  ngOnInit(): void {
    // People who can only look have planned no visits themselves, so they see those of everybody.
    void this.loader.during(this.draft.getPlannerList(this.isLocked ? '' : undefined));
    void this.reasons.load(() => this.loader.during(this.getReasonForVisit()));
  }

  /** Asks the question before it checks the entries, unlike other steps. */
  protected async confirmAlert(): Promise<void> {
    if (this.submit.resume() || !(await this.dialogs.ask(PLAN_QUESTION))) return;
    await this.submit({
      checks: [
        [this.draft.hasNewReason(), 'Please select atleast one reason'],
        // The day was allowed when it was picked, but the form may have been open overnight.
        [compareDates(this.draft.form.visitDate().value()), 'This day is past. Please choose another one.'],
      ],
      send: () => this.draft.planVisit().then(confirmed),
      success: PLAN_SUCCESS,
      done: this.back,
    });
  }

  private async getReasonForVisit(): Promise<string[]> {
    return [...(await this.masterData.visitReasons()), 'Others'];
  }
}
