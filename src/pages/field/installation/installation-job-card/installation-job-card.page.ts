import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { disabled, form, FormField, required } from '@angular/forms/signals';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { trimControls } from '@components/ui/form/rules';
import { SelectComponent } from '@components/ui/form/select.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { FORM_STEPS } from '@services/records/closure/closure';
import { JobForms, type StoredJobCard } from '@services/records/installation/job-forms';
import type { SiteWorkItem } from '@services/records/installation/site-work';
import { SiteWorks } from '@services/records/installation/site-works';
import type { LeadInfo } from '@services/records/leads/lead';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { daysAgo, today } from '@services/values/dates';
import { JobForm, SUBMIT_QUESTION } from '../job-form';
import { crewOf, DATES, jobCardRecord, mandatoryFacts, newJobCard, withWorkDates } from './job-card';

/** Shown if no carpenter has visited the site. Not everybody had to assign one before the installation. */
const NO_CARPENTER =
  'No carpenter has visited this site. Plan a visit of one under "My Planner", and then choose the carpenter here.';

const namesOf = (people: { NAME?: string }[]) => [...new Set(people.flatMap(({ NAME }) => NAME || []))];

/** Records who installed a kitchen, and when. Opened from the service detail, it shows the stored card. */
@Component({
  selector: 'page-installation-job-card',
  imports: [
    ChoiceComponent,
    DateFieldComponent,
    EmptyStateComponent,
    FieldComponent,
    FormField,
    FormPageComponent,
    NeedsDirective,
    SelectComponent,
  ],
  templateUrl: './installation-job-card.page.html',
})
export class InstallationJobCardPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  readonly from = input<string>();

  private readonly forms = inject(JobForms);
  private readonly siteWorks = inject(SiteWorks);
  private readonly loader = inject(Loader);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);

  protected readonly NO_CARPENTER = NO_CARPENTER;
  protected readonly mandatoryFacts = mandatoryFacts;
  protected readonly step = new JobForm(this.leadId, this.dealerCode);
  protected readonly isReadOnly = computed(() => this.from() === 'service');
  protected readonly insFormInfo = new Lookup<StoredJobCard | undefined>();
  protected readonly prepared = new Lookup<void>();

  /** The finished site work, which gives two of the days. Without it, people pick them like the others. */
  private readonly done = signal<SiteWorkItem[]>([]);
  private readonly card = this.step.draft((lead) => withWorkDates(newJobCard(lead), this.done()));
  protected readonly installationForm = form(this.card, (path) => {
    disabled(path, { when: () => this.step.isLocked() });
    const { installerCode, cTop, cTopCode, warranty, selectedCarpenter, selectedHelper } = path;
    for (const field of [installerCode, cTop, cTopCode, warranty, selectedCarpenter]) required(field);
    required(selectedHelper, { when: ({ valueOf }) => !!this.helperOf(valueOf(selectedCarpenter)) });
    for (const { name } of DATES) required(path[name]);
  });

  private readonly crew = computed(() => crewOf(this.step.leadInfo.lead()));
  protected readonly carpenterList = computed(() => namesOf(this.crew().carpenters));
  protected readonly helperList = computed(() => namesOf(this.crew().helpers));
  protected readonly counterTopList = ['Client', 'Dealer', 'Zivav'];
  protected readonly warrantyList = ['No', 'Yes'];
  protected readonly dates = DATES.map((date) => ({
    ...date,
    earliest: () => ('daysBack' in date ? daysAgo(date.daysBack) : ''),
  }));
  protected readonly maxDate = today;

  constructor() {
    // Reads the lead again on return, since a visit may have been planned meanwhile.
    onScreenEnter(() => this.step.leadInfo.lead() && this.step.leadInfo.load());
  }

  ngOnInit(): void {
    if (this.isReadOnly())
      void this.insFormInfo.load(() => this.loader.during(this.forms.jobCard(this.leadId())));
    else void this.prepared.load(() => this.loader.during(this.getLeadByID()));
  }

  protected setCorrespondingHelper(carpenter: string): void {
    const helper = this.helperOf(carpenter);
    if (helper !== undefined) this.installationForm.selectedHelper().value.set(helper);
  }

  /** The name of a carpenter's helper, which is empty for a carpenter who works alone. */
  private helperOf(carpenter: string): string | undefined {
    const { carpenters, helpers } = this.crew();
    return helpers[carpenters.findIndex(({ NAME }) => NAME === carpenter)]?.NAME;
  }

  /** Asks the question before it checks the entries, unlike other steps. */
  protected async confirmAlert(): Promise<void> {
    if (this.step.resume() || !(await this.dialogs.ask(SUBMIT_QUESTION))) return;
    trimControls(this.installationForm.installerCode, this.installationForm.cTopCode);
    if (this.installationForm().invalid()) return this.toasts.showToast('Please fill all mandatory fields.');
    await this.step.submit({
      entries: this.card(),
      store: (lead) => this.onSubmit(lead),
      activity: FORM_STEPS.jobCard,
      success: 'Installation job card form has been submitted successfully.',
    });
  }

  private async getLeadByID(): Promise<void> {
    const lead = await this.step.leadInfo.require();
    this.done.set(await this.siteWorks.getSiteWorkDetails(lead).catch(() => []));
  }

  private onSubmit(lead: LeadInfo) {
    const storeName = this.user.dealerOf(lead.AGENT_CODE)?.DEALER_NAME;
    const sender = { id: this.user.USERNAME(), name: this.user.fullName(), storeName };
    return this.forms.addJobCard(lead, jobCardRecord(lead, this.card(), sender));
  }
}
