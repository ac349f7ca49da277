import { Component, computed, DestroyRef, inject, input, type OnInit, signal } from '@angular/core';
import { applyEach, disabled, form, FormField, hidden } from '@angular/forms/signals';
import { DocumentTileComponent } from '@components/documents/document-tile.component';
import { FileCardComponent } from '@components/documents/file-card.component';
import { INVALID_MOBILE } from '@components/lead-capture/customer/customer-rules';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { digits } from '@components/ui/form/rules';
import { IconComponent } from '@components/ui/icon/icon.component';
import { MomentPipe } from '@components/ui/values/value-pipes';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { AS_PHOTO, type StoredFile, Uploads } from '@services/files/uploads';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { PopoverService } from '@services/openers/popover.service';
import { Referrals, REFERRALS_CAPTURED } from '@services/records/book-kitchen/referrals';
import { CLOSURE_DOCUMENTS, FORM_STEPS } from '@services/records/closure/closure';
import { Comments } from '@services/records/documents/comments';
import { JOB_CHECKS } from '@services/records/installation/job-checks';
import { JobForms } from '@services/records/installation/job-forms';
import { CUSTOMER_APPROVAL, JobOtps } from '@services/records/installation/job-otps';
import type { LeadInfo } from '@services/records/leads/lead';
import { concerns, onLeadStored } from '@services/records/leads/lead-changes';
import { UserService } from '@services/session/user.service';
import { distinctStamp, writeDate } from '@services/values/dates';
import { missingOf } from '@services/values/needs';
import { withTick } from '@services/values/ticks';
import type { Once } from '@services/writes/half-done';
import { submitter } from '@services/writes/submitter';
import { JobForm, SUBMIT_QUESTION } from '../job-form';
import {
  hasPaperForm,
  type JcfImageEntry,
  jobCompletionOf,
  jobCompletionRecord,
  needsOf,
} from './job-completion';

/** Records the customer's approval: the signed paper form, or five checks and a one-time password. */
@Component({
  selector: 'page-job-completion',
  imports: [
    ChoiceComponent,
    DigitsOnlyDirective,
    DocumentTileComponent,
    FieldComponent,
    FileCardComponent,
    FormField,
    FormPageComponent,
    IconComponent,
    MomentPipe,
    NeedsDirective,
  ],
  templateUrl: './job-completion.page.html',
})
export class JobCompletionPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly forms = inject(JobForms);
  private readonly comments = inject(Comments);
  private readonly referrals = inject(Referrals);
  private readonly otps = inject(JobOtps);
  private readonly popovers = inject(PopoverService);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly loader = inject(Loader);
  private readonly user = inject(UserService);
  private readonly send = submitter();
  private readonly life = inject(DestroyRef);

  protected readonly uploads = inject(Uploads);
  protected readonly step = new JobForm(this.leadId, this.dealerCode);
  protected readonly job = this.step.draft(jobCompletionOf);
  protected readonly form = form(this.job, (path) => {
    disabled(path, { when: () => this.step.isLocked() });
    digits(path.mobileNo, 10, INVALID_MOBILE);
    hidden(path.references, { when: ({ valueOf }) => valueOf(path.selectedRadio) === 'Yes' });
    applyEach(path.references, (reference) => digits(reference.REFERRAL_NUMBER, 10, INVALID_MOBILE));
  });
  protected readonly isCustomerApproved = signal(false);
  protected readonly hasPaperForm = computed(() => hasPaperForm(this.job()));
  protected readonly needs = computed(() =>
    needsOf(this.job(), {
      uploads: this.uploads.needsOf(this.life),
      isCustomerApproved: this.isCustomerApproved(),
    }),
  );
  protected readonly radioList = ['Yes', 'No'];
  protected readonly levelDetails = JOB_CHECKS;

  constructor() {
    askBeforeLeaving(() => this.uploads.isWaiting(this.life));
    // The popover for the approval may have been closed before that was stored.
    onLeadStored((change) => {
      if (change.LAST_UPDATE_ACTIVITY === CUSTOMER_APPROVAL && concerns(change, { SITE_ID: this.leadId() }))
        this.isCustomerApproved.set(true);
    });
  }

  ngOnInit(): void {
    void this.loader.during(this.step.leadInfo.load());
  }

  protected async uploadFiles(files: File[] | Promise<File[]>): Promise<void> {
    await this.uploads.uploadFiles(await files, {
      ...AS_PHOTO,
      siteId: this.leadId(),
      stored: (file) => this.postImage(file),
      again: (unsent) => this.uploadFiles(unsent),
      form: this.life,
    });
  }

  protected deleteImg(entry: JcfImageEntry): void {
    this.form.imageArray().value.update((entries) => entries.filter((other) => other !== entry));
  }

  protected openImage({ ASSET_URL }: JcfImageEntry, position: number): void {
    void this.popovers.openImageViewer({
      imgData: ASSET_URL,
      totalImgIndex: this.job().imageArray.length,
      selectedImgIndex: position + 1,
      eventType: 'DESIGN',
    });
  }

  protected selectReason(check: string, isOn: boolean): void {
    this.form.selectedReason().value.update((on) => withTick(on, check, isOn));
  }

  /** Sends a one-time password to the lead's stored number, whatever was typed as the current one. */
  protected async sendForCustomerApproval(lead: LeadInfo): Promise<void> {
    const { MOBILE_NUMBER_PRIMARY, SITE_ID, AGENT_CODE } = lead;
    if (!MOBILE_NUMBER_PRIMARY || MOBILE_NUMBER_PRIMARY === 'undefined')
      return this.dialogs.failureAlert(
        'Mobile number for this site is not mentioned so OTP cannot be generated.',
      );
    if (!(await this.send(this.otps.requesting(lead)))) return;
    await this.popovers.openOtpPopover({ SITE_ID, AGENT_CODE, USER_ID: this.user.USERNAME() });
  }

  protected confirmAlert(): void {
    if (!this.form().valid() || missingOf(this.needs()).length) return;
    const supervisor = { id: this.user.USERNAME(), name: this.user.fullName() };
    // The files don't count as entries. They are stored after the form, so a later try may have others.
    const { imageArray: _files, ...entries } = this.job();
    void this.step.submit({
      entries,
      confirm: SUBMIT_QUESTION,
      store: (lead) => this.forms.addJobCompletion(lead, jobCompletionRecord(lead, this.job(), supervisor)),
      attach: (lead, once) =>
        this.hasPaperForm() ? this.frontlineCall(lead, once) : this.submitCustomerRefferal(lead, once),
      activity: FORM_STEPS.jobCompletion,
      success: 'Job completion form has been submitted successfully.',
    });
  }

  private postImage({ assetUrl: ASSET_URL }: StoredFile): void {
    const UPLOADED_DATE = writeDate(new Date(), "yyyy-MM-dd '|' HH:mm a");
    this.form.imageArray().value.update((entries) => [...entries, { UPLOADED_DATE, ASSET_URL }]);
  }

  /** Files each picture of the paper form among the site-closure documents. */
  private async frontlineCall(lead: LeadInfo, once: Once): Promise<void> {
    for (const [index, { ASSET_URL: link }] of this.job().imageArray.entries()) {
      const comment = this.comments.newDocument(lead, {
        ...CLOSURE_DOCUMENTS,
        body: 'JCF',
        link,
        stamp: `${distinctStamp()}${index + 1}`,
        keys: [{ ID: 'JCF', TYPE: 'DOCUMENT_TYPE' }],
      });
      await once(link, () => this.comments.add(comment));
    }
  }

  /** Stores the people whom the customer recommends. A failure is told, but doesn't hold the form back. */
  private async submitCustomerRefferal(lead: LeadInfo, once: Once): Promise<void> {
    const complete = this.job().references.filter((one) => one.REFERRAL_NAME && one.REFERRAL_NUMBER);
    if (!complete.length) return;
    const dealer = { DEALER_CODE: this.dealerCode(), DEALER_NAME: '' };
    await once('referrals', async () => {
      await this.referrals.submitCustomerRefferal(lead, dealer, complete);
      this.toasts.showToast(REFERRALS_CAPTURED);
    }).catch((failure: unknown) => this.toasts.showFailure(failure, 'The references could not be saved.'));
  }
}
