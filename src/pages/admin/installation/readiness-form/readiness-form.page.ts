import { Component, computed, inject, input, signal } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { Draft } from '@components/leads/draft';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { ReadinessForms, type ReadinessSection } from '@services/admin/installation/readiness-forms';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { ReadChain } from '@services/admin/requests/read-chain';
import { formStep } from '@services/admin/requests/record-then-step';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { FileComments } from '@services/admin/uploads/file-comments';
import { DeviceStorage } from '@services/device/device-storage';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { isAnswered, READINESS_EVIDENCE } from '@services/records/installation/site-readiness';
import { RECORDED_MEANWHILE } from '@services/requests/replies';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { type Needs, UNREAD } from '@services/values/needs';
import { ANSWERS, keptForm, noteOf, readinessRecord, withMarker } from './readiness-form';

@Component({
  selector: 'page-sitereadiness',
  imports: [
    ChoiceComponent,
    FieldComponent,
    FormField,
    FormPageComponent,
    LoadFailedComponent,
    NeedsDirective,
    StepRowComponent,
  ],
  templateUrl: './readiness-form.page.html',
})
export class SitereadinessPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly user = inject(AdminUser);
  private readonly forms = inject(ReadinessForms);
  private readonly sites = inject(Sites);
  private readonly comments = inject(FileComments);
  private readonly storage = inject(DeviceStorage);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly navigation = inject(Navigation);
  private readonly submit = olderSubmitter();
  private readonly close = screenCloser();
  private readonly reads = new ReadChain();
  private readonly stored = signal<ReadinessSection[] | undefined>(undefined);
  private readonly answers = new Draft(ANSWERS, this.stored);
  private readonly isSupervisor = computed(() => this.user.DESIGNATION() === 'SUPERVISOR');

  protected readonly ProjectType = computed(() => textOf(this.param1().PROJECT_TYPE));
  protected readonly loaded = this.reads.add(() => this.loadForm());
  protected readonly SITE_READINESS_UPLOAD = this.reads.add(() => this.getComments());
  protected readonly form = form(this.answers.entries, (all) => disabled(all, () => !this.isSupervisor()));
  /** If the stored form could not be read, a save would replace it unseen. */
  protected readonly needs = computed((): Needs | string =>
    this.isSupervisor()
      ? { 'what is stored of this form': this.reads.state() === 'answered' || UNREAD }
      : 'The supervisor fills in this form.',
  );
  protected readonly noteOf = noteOf;
  protected readonly textOf = textOf;

  constructor() {
    askBeforeLeaving(
      () => this.isSupervisor() && this.reads.state() === 'answered' && this.answers.hasChanged(),
    );
    onScreenEnter(() => this.reads.run());
    followWrites(this.param1, () => this.reads.run());
  }

  protected async documentView(): Promise<void> {
    // On return from the evidence, the stored form would otherwise replace these answers.
    await this.storage.set({
      SITE_READINESS_FORM: JSON.stringify(
        withMarker(this.answers.entries(), this.param1(), this.stored() ?? []),
      ),
    });
    await this.navigation.push('SitereadinessformPage', {
      param1: this.param1(),
      param2: this.ProjectType(),
    });
  }

  protected submitSiteReadinessForm(): void {
    const site = this.param1();
    const entries = this.answers.entries();
    void this.submit({
      checks: [
        [!!this.SITE_READINESS_UPLOAD.value(), 'Site Readiness Evidence upload is mandatory !'],
        [isAnswered(entries), 'All radio options of Form must be selected with either Yes / No value !'],
      ],
      send: async (once) => {
        await once('form', () => this.save(site), JSON.stringify(entries));
        await this.sites.update(site, formStep('SITE_READINESS_FORM_SUBMITTED'), { limit: 0 });
      },
      done: () => this.close(),
    });
  }

  private async save(site: SiteRecord): Promise<void> {
    const held = this.answers.held();
    const recordOf = (stored?: ReadinessSection[]) =>
      readinessRecord(site, this.answers.mergedWith(stored, held), this.user.PCode());
    await this.forms.save(site, recordOf);
    this.stored.set(held.typed);
  }

  /** Loads the answers kept on the device, else the stored form, else the questions of the project type. */
  private async loadForm(): Promise<void> {
    const site = this.param1();
    const [stored, onDevice] = await Promise.all([
      this.forms.getSiteReadinessFormData(site),
      this.storage.get('SITE_READINESS_FORM'),
    ]);
    const kept = keptForm(onDevice, site);
    await this.storage.remove('SITE_READINESS_FORM');
    // The answers are from before the app was closed. A colleague has stored the site's first form since.
    const isReplaced = stored && !this.stored() && kept && !isAnswered(kept.read);
    if (isReplaced) this.toasts.showToast(RECORDED_MEANWHILE);
    else if (kept) {
      this.stored.set(kept.read);
      this.answers.entries.set(kept.sections);
    }
    const sections = stored ?? kept?.read ?? (await this.forms.getSiteReadinessMasterData(site));
    if (sections) return this.stored.set(sections);
    const text = `Site readiness form data do not exist for project type - ${this.ProjectType()}.`;
    void this.dialogs.notice('Data Not Found !!', text);
  }

  private async getComments(): Promise<boolean> {
    const filter = {
      BLOCK_ID: this.param1().SITE_ID,
      COMMENT_TITLE: READINESS_EVIDENCE.title,
      COMMENT_BODY: this.ProjectType(),
    };
    const evidence = await this.comments.find(filter, {
      loader: 'Getting Documents..',
      failure: 'Evidence fetching failed !',
    });
    return evidence.length > 0;
  }
}
