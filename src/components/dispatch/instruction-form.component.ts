import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { apply, disabled, form, FormField } from '@angular/forms/signals';
import { Loader } from '@services/feedback/loader';
import { AlreadyTold } from '@services/feedback/toasts';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { DispatchInstruction } from '@services/records/dispatch/dispatch-instruction';
import type { LeadInfo } from '@services/records/leads/lead';
import { prefilled } from '@services/records/leads/lead-form';
import { allOf, type Retriable } from '@services/requests/lookup';
import { MasterData, optionsFrom } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { dayText, today } from '@services/values/dates';
import { submitter } from '@services/writes/submitter';
import { LoadedLead } from '../leads/loaded-lead';
import { type NamedValue, ValueListComponent } from '../ui/cards/value-list.component';
import { ChoiceComponent } from '../ui/form/choice.component';
import { DateFieldComponent } from '../ui/form/date-field.component';
import { DigitsOnlyDirective } from '../ui/form/digits-only.directive';
import { FieldComponent } from '../ui/form/field.component';
import { FormPageComponent } from '../ui/form/form-page.component';
import { NeedsDirective } from '../ui/form/needs.directive';
import { trimControls } from '../ui/form/rules';
import { SelectComponent } from '../ui/form/select.component';
import { instructionOf, instructionRules, NO_ENTRIES } from './instruction-entries';

export interface InstructionFormSettings {
  heading: string;
  confirm: string;
  success: string;
  /** Another read that saving depends on, besides that of the lead. */
  needs?: Retriable;
  /** The cheque date, for a screen that shows it among the facts about the lead. */
  checkDate?: () => string | undefined;
  send: (lead: LeadInfo, instruction: DispatchInstruction) => Promise<unknown>;
}

/** The form of both dispatch-instruction screens. It starts empty, and once stored can't be changed. */
@Component({
  selector: 'app-instruction-form',
  imports: [
    ChoiceComponent,
    DateFieldComponent,
    DigitsOnlyDirective,
    FieldComponent,
    FormField,
    FormPageComponent,
    NeedsDirective,
    SelectComponent,
    ValueListComponent,
  ],
  templateUrl: './instruction-form.component.html',
  styles: ':host { display: contents; }',
})
export class InstructionFormComponent implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  readonly settings = input.required<InstructionFormSettings>();

  private readonly masterData = inject(MasterData);
  private readonly loader = inject(Loader);
  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly back = screenCloser();
  private readonly leadInfo = new LoadedLead(this.leadId, this.dealerCode);
  private readonly entries = this.leadInfo.draft(
    prefilled(() => NO_ENTRIES),
    {
      isLocked: () => this.hasMovedOn(),
    },
  ).entries;

  readonly lead = this.leadInfo.lead;

  protected readonly needs = computed(() => {
    const { needs } = this.settings();
    return needs ? allOf(this.leadInfo, needs) : this.leadInfo;
  });
  protected readonly hasMovedOn = computed(() => this.leadInfo.hasMovedFrom(['ORDER_LOG']));
  protected readonly addressForm = form(this.entries, (path) => {
    apply(path, instructionRules);
    disabled(path, { when: () => this.hasMovedOn() });
  });
  protected readonly submitted = signal(false);
  protected readonly stateList = signal<string[]>([]);
  protected readonly minDate = today;
  protected readonly dispatchList = ['Courier', 'Private Vehicle'];
  protected readonly avilabilityList = ['Yes', 'No'];

  ngOnInit(): void {
    void this.loader.during(Promise.all([this.leadInfo.load(), this.getStateList()]));
  }

  protected factsOf(lead: LeadInfo): NamedValue[] {
    const { checkDate } = this.settings();
    return [
      ['CRM ID : ', lead.CRM_LEAD_NUMBER],
      ['Client Name : ', lead.CUSTOMER_NAME],
      ['Dealer Name : ', this.user.dealerName(lead.AGENT_CODE)],
      ['So Number : ', lead.SO_NUMBER],
      ...(checkDate ? [['Cheque/UTR Date : ', dayText(checkDate())] as const] : []),
      ['Expected Ready Date : ', dayText(lead.EXPECTED_READY_DATE)],
      ['Actual Ready Date : ', dayText(lead.ACTUAL_READY_DATE)],
    ];
  }

  protected confirmAlert(lead: LeadInfo): void {
    const { confirm, success } = this.settings();
    void this.submit({
      form: this.addressForm,
      confirm,
      send: () => this.onSubmit(lead),
      success,
      done: this.back,
    });
  }

  private onSubmit(lead: LeadInfo): Promise<unknown> {
    const { floorNo, addLine1, addLine2, landMark, city, state, remark } = this.addressForm;
    this.submitted.set(true);
    trimControls(floorNo, addLine1, addLine2, landMark, city, state, remark);
    const [firstFault] = this.addressForm().errorSummary();
    if (!firstFault) return this.settings().send(lead, instructionOf(this.entries()));
    // Goes to the first wrong field, as its message can be out of sight on a phone.
    firstFault.fieldTree().focusBoundControl();
    return Promise.reject(new AlreadyTold());
  }

  private async getStateList(): Promise<void> {
    const read = async () =>
      (await this.masterData.masterList('INDIAN_STATES')).sort((one, other) =>
        one.VALUE.localeCompare(other.VALUE),
      );
    this.stateList.set(await optionsFrom(read));
  }
}
