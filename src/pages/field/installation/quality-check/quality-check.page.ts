import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsLineComponent } from '@components/ui/form/needs.directive';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { FORM_STEPS } from '@services/records/closure/closure';
import { JobForms, type QualityCheck } from '@services/records/installation/job-forms';
import {
  mapQuestions,
  QC_CHOICES,
  type QcFormRecord,
  questionsOf,
} from '@services/records/installation/qc-form';
import { prefilled } from '@services/records/leads/lead-form';
import { allOf, Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { JobForm } from '../job-form';

/** The supervisor's check of a kitchen. Opened from the service detail, it shows the stored answers. */
@Component({
  selector: 'page-quality-check',
  imports: [
    ChoiceComponent,
    EmptyStateComponent,
    FieldComponent,
    FormField,
    FormPageComponent,
    NeedsLineComponent,
  ],
  templateUrl: './quality-check.page.html',
})
export class QualityCheckPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  readonly from = input<string>();

  private readonly forms = inject(JobForms);
  private readonly loader = inject(Loader);
  private readonly dialogs = inject(Dialogs);
  private readonly user = inject(UserService);
  private readonly read = new Lookup<QualityCheck>();

  protected readonly step = new JobForm(this.leadId, this.dealerCode);
  protected readonly isReadOnly = computed(() => this.from() === 'service');
  protected readonly needs = computed(() =>
    this.isReadOnly() ? this.read : allOf(this.read, this.step.leadInfo),
  );
  protected readonly check = this.step.leadInfo.draft(
    prefilled((read?: QualityCheck): QualityCheck => read ?? { questionList: [], remarks: '' }),
    { stored: this.read.value, isLocked: () => this.isReadOnly() || this.step.isLocked() },
  ).entries;
  protected readonly form = form(this.check, (path) => disabled(path, { when: () => this.step.isLocked() }));
  protected readonly choices = QC_CHOICES;
  protected readonly openQuestions = computed(() => {
    const open = questionsOf(this.check().questionList).filter((question) => !question.SELECTED_VALUE).length;
    return open ? `Still needed: ${open} ${open === 1 ? 'answer' : 'answers'}.` : '';
  });

  ngOnInit(): void {
    if (!this.isReadOnly()) void this.step.leadInfo.load();
    void this.read.load(() =>
      this.loader.during(this.isReadOnly() ? this.forms.qcForm(this.leadId()) : this.forms.qcQuestions()),
    );
  }

  protected onSubmit(): void {
    const { questionList, remarks } = this.check();
    if (questionsOf(questionList).some((question) => !question.SELECTED_VALUE.trim()))
      return void this.dialogs.failureAlert('All radio options of the form must be selected');

    const record: QcFormRecord = {
      SITE_ID: this.leadId(),
      AGENT_CODE: this.dealerCode(),
      USER_ID: this.user.USERNAME(),
      QC_FORM_QUESTIONS: mapQuestions(questionList, (question) => ({ ...question, IS_SELECTED: true })),
      QC_REMARKS: remarks.trim().replaceAll('\n', ' '),
    };
    void this.step.submit({
      entries: record,
      store: (lead) => this.forms.addQcForm(lead, record),
      activity: FORM_STEPS.qc,
      success: 'QC form has been submitted successfully.',
    });
  }
}
