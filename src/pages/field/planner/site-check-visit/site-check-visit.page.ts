import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { PageHeaderComponent } from '@components/page-header/page-header.component';
import { PLAN_QUESTION, PLAN_SUCCESS, SiteVisitDraft } from '@components/visit-plan/site-visit-draft';
import { SiteVisitFormComponent } from '@components/visit-plan/site-visit-form.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/lead';
import { Leads } from '@services/records/leads';
import { UserService } from '@services/session/user.service';
import { siteCheckUpdate } from './site-check-update';

/** A supervisor plans the technical site check of a booked kitchen, and so confirms it on the lead. */
@Component({
  selector: 'page-site-check-visit',
  imports: [IonContent, PageHeaderComponent, SiteVisitFormComponent],
  templateUrl: './site-check-visit.page.html',
})
export class SiteCheckVisitPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly leads = inject(Leads);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly closeScreen = screenCloser();
  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly leadInfo = signal<LeadInfo | undefined>(undefined);

  protected readonly otherReason = 'Any Other Reason';
  protected readonly hasFailed = signal(false);
  protected readonly draft = new SiteVisitDraft({
    leadId: this.leadId,
    reasonList: signal(['Final Measurement', 'RORI Marking', this.otherReason]),
  });
  protected readonly canSubmit = computed(
    () => !!this.leadInfo() && this.draft.hasNewReason() && this.draft.hasDayAndSlot(),
  );

  ngOnInit(): void {
    void this.getLeadByID();
    void this.loader.during(this.draft.getPlannerList());
  }

  protected async getLeadByID(): Promise<void> {
    this.hasFailed.set(false);
    this.leadInfo.set(await this.leads.loadLead(this.leadId(), this.dealerCode()).catch(() => undefined));
    this.hasFailed.set(!this.leadInfo());
  }

  protected confirmAlert(): void {
    const lead = this.leadInfo();
    if (!lead) return;
    let isPlanned = false;
    void this.submit({
      confirm: PLAN_QUESTION,
      send: async () => {
        await this.draft.planVisit();
        isPlanned = true;
        return this.testUpdate(lead);
      },
      failed: (failure) =>
        isPlanned ? this.toasts.showFailure(failure) : console.warn('The visit was not planned', failure),
      success: PLAN_SUCCESS,
      done: () => this.closeScreen(),
    });
  }

  private testUpdate(lead: LeadInfo) {
    const sender = { AGENT_CODE: this.dealerCode(), LAST_UPDATED_BY: this.user.USERNAME() };
    return this.leads.update(siteCheckUpdate(lead, this.draft.form.visitDate().value(), sender), 'put');
  }
}
