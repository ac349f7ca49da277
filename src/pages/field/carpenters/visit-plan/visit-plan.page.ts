import { Component, computed, inject, input, linkedSignal, type OnInit, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { PlanSender } from '@components/carpenters/plan-sender';
import { SlotPlan } from '@components/carpenters/slot-plan';
import { SlotPlannerComponent } from '@components/carpenters/slot-planner.component';
import { VISIT_REASONS } from '@components/carpenters/slot-rules';
import { HelpLinkComponent } from '@components/documents/help-link.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { LockableDirective } from '@components/ui/form/lockable.directive';
import { SelectComponent } from '@components/ui/form/select.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import type { VisitPlanParam } from '@services/records/planner/visit-plan';
import { VisitPlans } from '@services/records/planner/visit-plans';
import { Lookup } from '@services/requests/lookup';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { sameDay, shownDay, today } from '@services/values/dates';
import { hasSameContent } from '@services/values/merge';
import { dayOf, isSelfVisit, OTHERS, selfVisitOf, selfVisitRequest } from './self-visit';

const PAST_DAY = 'This day is past. Please choose another one in "My Planner".';

/** Makes or changes a plan of the weekly planner: a carpenter's slots, or the supervisor's own half days. */
@Component({
  selector: 'page-visit-plan',
  imports: [
    ChoiceComponent,
    FieldComponent,
    FormField,
    HelpLinkComponent,
    IonContent,
    LoadFailedComponent,
    LockableDirective,
    PageHeaderComponent,
    SelectComponent,
    SlotPlannerComponent,
  ],
  templateUrl: './visit-plan.page.html',
  styles: '.halves { display: flex; gap: var(--space-5); }',
  host: { '[class.short]': '!isCarpenter()' },
})
export class VisitPlanPage implements OnInit {
  readonly param = input.required<VisitPlanParam>();

  private readonly masterData = inject(MasterData);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly visitPlans = inject(VisitPlans);
  private readonly sender = new PlanSender();

  protected readonly OTHERS = OTHERS;
  protected readonly titles = computed(() => this.param().name.split('-'));
  protected readonly visitTypes = computed(() => {
    if (this.param().visitType === 'CARPENTER_VISIT') return ['Carpenter'];
    return isSelfVisit(this.param()) ? ['Self'] : ['Carpenter', 'Self'];
  });
  protected readonly seletedVisit = signal('');
  protected readonly isCarpenter = computed(() => this.seletedVisit() === 'Carpenter');

  protected readonly reasonList = new Lookup<string[]>();
  protected readonly self = linkedSignal(() => selfVisitOf(this.param()));
  protected readonly selfForm = form(this.self);
  private readonly isPast = computed(() => dayOf(this.param()) < today());
  /** Says that the chosen day is past, or that "Submit" moves the visit to another day. */
  protected readonly dayNote = computed(() => {
    if (this.isPast()) return PAST_DAY;
    const { visitId, selectedList } = this.param();
    const planned = selectedList.VISIT_DATE_FROM;
    if (!visitId || !planned || sameDay(planned, dayOf(this.param()))) return undefined;
    return `This visit is planned for ${shownDay(planned)}. "Submit" moves it to ${this.param().date}.`;
  });
  protected readonly plan = new SlotPlan({
    siteId: () => this.param().siteId,
    listedFirst: () => this.param().carpenderAssignedId,
    firstDay: () => dayOf(this.param()),
    reasons: () => VISIT_REASONS,
    tellSuccess: () => this.presentAlert('Carpenter'),
    tellLoadFailure: this.sender.tellFailure,
  });

  constructor() {
    askBeforeLeaving(() => !hasSameContent(this.self(), selfVisitOf(this.param())));
  }

  ngOnInit(): void {
    this.radioChange(this.visitTypes().includes('Self') ? 'Self' : 'Carpenter');
  }

  protected radioChange(type: string): void {
    this.seletedVisit.set(type);
    void (this.isCarpenter() ? this.plan.getCarpenters() : this.getReasonForVisit());
  }

  private getReasonForVisit(): Promise<unknown> {
    const read = async () => {
      const rows = await this.loader.during(this.masterData.masterList('REASON_SITE_VISIT'));
      return [...rows.map((row) => row.VALUE), OTHERS];
    };
    return this.reasonList.load(read, this.sender.tellFailure);
  }

  protected async selfSubmit(): Promise<void> {
    const visit = this.self();
    if (this.isPast()) return this.toasts.showToast(PAST_DAY);
    if (!visit.selectedReasons) return this.toasts.showToast('Please select All the fields');
    if (!visit.halves.first && !visit.halves.second) return this.toasts.showToast('Please select Period');
    const { visitId, selectedList } = this.param();
    const request = selfVisitRequest(visit, this.param(), this.user.USERNAME());
    await this.sender.send(
      () =>
        visitId ? this.visitPlans.changeVisit(request, selectedList) : this.visitPlans.planVisit(request),
      () => this.presentAlert('Self'),
    );
  }

  private presentAlert(type: string): Promise<void> {
    return this.dialogs.notice('Success!', `Visit has been planned for ${type} Successfully`);
  }
}
