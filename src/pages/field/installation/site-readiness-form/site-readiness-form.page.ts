import { Component, computed, DestroyRef, inject, input, type OnInit, signal } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { TYPED_SINCE } from '@components/leads/draft';
import { LoadedLead } from '@components/leads/loaded-lead';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { followWrites } from '@services/navigation/follow-writes';
import { screenCloser } from '@services/navigation/screen-hooks';
import { readinessUpdate } from '@services/records/installation/installation-update';
import { isAnswered, type ReadinessForm } from '@services/records/installation/site-readiness';
import { READINESS, SiteReadinessForms } from '@services/records/installation/site-readiness-forms';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { ANY_PLACE } from '@services/records/leads/place';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { allOf, Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { convertCurrentDate } from '@services/values/dates';
import { Changes } from '@services/writes/changes';
import { type Step, submitter } from '@services/writes/submitter';
import { ReadinessEvidenceComponent } from './readiness-evidence.component';

const ALL_MANDATORY = "All field's are mandatory (*).";
const TIPS = {
  MANDATORY_YES: [
    'Below questions must be filled as "Yes", then only you can dispatch the materials.',
    ALL_MANDATORY,
  ],
  MANDATORY: ['Below questions must be answered with either "Yes" or "No"', ALL_MANDATORY],
  '': [],
};

/** Records whether a site is ready for its kitchen. The manufacturing detail reads what is stored here. */
@Component({
  selector: 'page-site-readiness-form',
  imports: [
    ChoiceComponent,
    EmptyStateComponent,
    FieldComponent,
    FormField,
    FormPageComponent,
    NeedsDirective,
    ReadinessEvidenceComponent,
  ],
  templateUrl: './site-readiness-form.page.html',
  styles: 'ul.notice { margin: 0; padding-left: 32px; }',
})
export class SiteReadinessFormPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  readonly projectType = input.required<string>();

  private readonly forms = inject(SiteReadinessForms);
  private readonly leads = inject(Leads);
  private readonly changes = inject(Changes);
  private readonly user = inject(UserService);
  private readonly loader = inject(Loader);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly life = inject(DestroyRef);
  private readonly submit = submitter();
  private readonly back = screenCloser();
  private readonly reading = new Lookup<void>();
  /** The form as it was read or last saved. */
  private readonly stored = signal<ReadinessForm | undefined>(undefined);
  private saves = 0;

  protected readonly leadInfo = new LoadedLead(this.leadId, this.dealerCode);
  private readonly draft = this.leadInfo.draft(READINESS, { stored: this.stored });
  private readonly entries = this.draft.entries;
  protected readonly needs = allOf(this.leadInfo, this.reading);
  protected readonly hasMovedOn = computed(() => this.leadInfo.hasMovedFrom(['ORDER_LOG']));
  protected readonly fills = computed(
    () => (this.user.ISADMIN() || this.user.isOneOf(['SUPERVISOR'])) && !this.hasMovedOn(),
  );
  protected readonly form = form(this.entries, (path) => disabled(path, { when: () => !this.fills() }));
  protected readonly checkFormResponse = computed(() => isAnswered(this.entries().FORM_OPTIONS));
  protected readonly isBlank = computed(() => {
    const groups = this.entries().FORM_OPTIONS;
    return groups.length > 0 && !groups.some((group) => group.formQuestions.some((one) => one.isAssigned));
  });
  protected readonly radioList = ['Yes', 'No'];
  protected readonly tips = TIPS;

  constructor() {
    followWrites(this.leadId, () => this.renew());
  }

  ngOnInit(): void {
    void this.leadInfo.load();
    void this.reading.load(() => this.loader.during(this.readForm()));
  }

  protected save(lead: LeadInfo): void {
    this.submitForm({
      letsTypeOn: true,
      send: () => {
        this.saves++;
        return this.saveForm(lead);
      },
      toast: 'Data Saved Successfully.',
    });
  }

  protected finish(lead: LeadInfo): void {
    this.submitForm({
      // A retry sends the form again if it has changed or was saved in between: it replaces the stored one.
      send: async (once) => {
        await once('form', () => this.saveForm(lead), JSON.stringify([this.entries(), this.saves]));
        const updateOf = (current: LeadInfo) => readinessUpdate(current, this.user.USERNAME());
        return this.leads.step(lead, updateOf, { restsOn: ANY_PLACE });
      },
      success: 'Site Readiness Form Submitted Successfully',
      done: this.back,
    });
  }

  private submitForm(step: Step<unknown>): void {
    if (this.checkFormResponse()) void this.submit(step);
    else
      void this.dialogs.failureAlert(
        'All radio options of the form must be selected with either Yes/No value.',
      );
  }

  /** Reads the saved form. It counts even if the questions or the project type have changed since. */
  private async readForm(): Promise<void> {
    const saved = await this.forms.checkSiteReadiness(this.leadId(), this.dealerCode());
    if (saved) return this.stored.set(saved);
    const questions = await this.forms.checkSiteReadyMaster(this.projectType());
    if (!questions)
      void this.dialogs.notice(
        'Data Not Found !!',
        `Site readiness form data does not exist for project type - ${this.projectType()}.`,
      );
    this.stored.set({ FORM_OPTIONS: questions ?? [], REMARKS: '' });
  }

  /** Takes in what has been saved meanwhile, but keeps the answers that were changed here. */
  private async renew(): Promise<void> {
    const read = () => this.forms.checkSiteReadiness(this.leadId(), this.dealerCode());
    const now = await this.changes.latest(this.leadId(), read).catch(() => undefined);
    if (now && this.stored()) this.stored.set(now);
  }

  private async saveForm(lead: LeadInfo): Promise<void> {
    const held = this.draft.held();
    const { FORM_OPTIONS, REMARKS } = await this.forms.save(lead, (stored) => ({
      AGENT_CODE: this.dealerCode(),
      APP_ID: ApiEndpoints.appName,
      APP_VERSION: ApiEndpoints.appVersion,
      CREATION_DATE: convertCurrentDate(),
      CUST_ID: lead.CUST_ID,
      ...this.draft.mergedWith(stored, held),
      PCODE: this.user.USERNAME(),
      PROJECT_TYPE: this.projectType(),
      SITE_ID: this.leadId(),
    }));
    this.stored.set({ FORM_OPTIONS, REMARKS });
    if (this.draft.hasChanged() && !this.life.destroyed) this.toasts.showToast(TYPED_SINCE);
  }
}
