import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { disabled, form, FormField, pattern, required } from '@angular/forms/signals';
import { LoadedLead } from '@components/leads/loaded-lead';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { SearchPickComponent } from '@components/ui/form/search-pick.component';
import { Loader } from '@services/feedback/loader';
import { screenCloser } from '@services/navigation/screen-hooks';
import {
  isOfOpenCabinet,
  type RmOption,
  type RmPlan,
  type RmPlanningOptions,
  rmPlanOf,
} from '@services/records/design/rm-plan';
import { RmPlans } from '@services/records/design/rm-plans';
import { prefilled } from '@services/records/leads/lead-form';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import type { Needs } from '@services/values/needs';
import { submitter } from '@services/writes/submitter';
import { RM_ROWS, RM_SECTIONS } from './rm-sections';

/** The materials planned for a lead's shutters, carcass and open cabinet. */
@Component({
  selector: 'page-rm-planning',
  imports: [
    ChoiceComponent,
    FieldComponent,
    FormField,
    FormPageComponent,
    NeedsDirective,
    SearchPickComponent,
  ],
  templateUrl: './rm-planning.page.html',
})
export class RmPlanningPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly plans = inject(RmPlans);
  private readonly loader = inject(Loader);
  private readonly back = screenCloser();
  private readonly submit = submitter();

  protected readonly user = inject(UserService);
  /**
   * The options to choose from. The form waits for them and for the stored plan, since saving an empty form
   * would replace a plan that the user has not seen.
   */
  protected readonly stored = new Lookup<RmPlanningOptions>();
  private readonly storedPlan = signal<RmPlan | undefined>(undefined);
  protected readonly lead = new LoadedLead(this.leadId, this.dealerCode, () => this.stored.retry());
  private readonly draft = this.lead.draft(
    prefilled((plan?: RmPlan) => plan ?? rmPlanOf()),
    { stored: this.storedPlan },
  );
  private readonly plan = this.draft.entries;
  protected readonly rmForm = form(this.plan, (path) => {
    disabled(path, { when: () => this.user.ISDNO() });
    for (const { field, message } of RM_ROWS) {
      required(path[field], { message });
      pattern(path[field], /\S/, { message });
      if (isOfOpenCabinet(field))
        disabled(path[field], { when: ({ valueOf }) => valueOf(path.isOpenCabinet) === 'No' });
    }
  });
  /** What the button needs. The materials of an open cabinet are checked only when it is pressed. */
  protected readonly materials = computed((): Needs =>
    Object.fromEntries(
      RM_SECTIONS.filter(({ isOptional }) => !isOptional).flatMap(({ heading, rows }) =>
        rows.map(({ field, label }) => [`${heading} ${label}`, this.plan()[field]]),
      ),
    ),
  );
  protected readonly isBlank = computed(() => !RM_ROWS.some(({ field }) => this.plan()[field]));
  protected readonly submitted = signal(false);
  protected readonly sections = RM_SECTIONS;
  protected readonly enableForm = ['Yes', 'No'];
  protected readonly descriptionOf = (option: RmOption) => option.DESCRIPTION;

  ngOnInit(): void {
    void this.stored.load(() => this.loader.during(this.read()));
  }

  protected onSubmit(): void {
    this.submitted.set(true);
    const lead = this.lead.lead();
    if (!lead) return;
    void this.submit({
      form: this.rmForm,
      send: () => this.plans.save(lead, (stored) => this.draft.mergedWith(stored)),
      toast: 'RM Planning Saved Successfully',
      done: this.back,
    });
  }

  private async read(): Promise<RmPlanningOptions> {
    const [options, plan] = await Promise.all([
      this.plans.getdropdown(),
      this.plans.getRmPlanning(this.leadId()),
      this.lead.require(),
    ]);
    this.storedPlan.set(plan);
    return options;
  }
}
