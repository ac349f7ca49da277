import { Component, inject, input, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { IconComponent } from '@components/ui/icon/icon.component';
import { CustomerApproval } from '@services/admin/design/customer-approval';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { formStep, recordThenStep } from '@services/admin/requests/record-then-step';
import { onSiteStored } from '@services/admin/sites/site-changes';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { BOOKING_DATES } from '@services/admin/sites/site-update';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { FORM_STEPS } from '@services/records/closure/closure';
import { JOB_CHECKS } from '@services/records/installation/job-checks';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { AdminUser } from '@services/session/admin-user';
import { phonePattern, TEN_DIGITS } from '@services/values/patterns';
import { withTick } from '@services/values/ticks';
import { jobCompletionRecord } from './job-completion';

const STEP = formStep(FORM_STEPS.jobCompletion);

@Component({
  selector: 'page-jobcompletionform',
  imports: [DigitsOnlyDirective, FieldComponent, FormField, FormPageComponent, IconComponent, NeedsDirective],
  templateUrl: './job-completion.page.html',
  styles: `
    /* The checks end in " ?", which would get a line of its own. */
    .lines {
      text-wrap: balance;
    }

    table {
      width: 100%;
      border-collapse: collapse;
    }

    th,
    td {
      padding: var(--space-1) 0 var(--space-1) var(--space-2);
      text-align: left;
    }

    th {
      color: var(--text-muted);
      font-size: var(--text-small);
      font-weight: 500;
      white-space: nowrap;

      &:first-child {
        padding-left: 0;
      }
    }

    /* The hints must fit into half a phone's width. */
    @media (width < 480px) {
      input:not([type='checkbox']) {
        padding-inline: var(--space-1) 0;

        &::placeholder {
          font-size: var(--text-small);
        }
      }

      td:last-child {
        width: 46%;
      }
    }
  `,
})
export class JobcompletionformPage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name, which makes no difference here. */
  readonly param2 = input<string>();

  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);
  private readonly submit = olderSubmitter();
  private readonly recordThenStep = recordThenStep();
  private readonly close = screenCloser();
  /** The checks that are on, in the order in which they were switched on. */
  private readonly selectedReason = signal<string[]>([]);

  protected readonly levelDetails = JOB_CHECKS;
  protected readonly references = form(signal([1, 2, 3].map(() => ({ name: '', mobile: '' }))));
  protected readonly CUSTOMER_APPROVALFlag = signal(false);
  protected readonly approval = new CustomerApproval({
    title: 'Send for approval',
    needsOtp: true,
    update: (withOtp) => (withOtp ? { ...STEP, blanks: BOOKING_DATES } : STEP),
    approved: () => this.CUSTOMER_APPROVALFlag.set(true),
  });

  constructor() {
    const isReferred = () =>
      this.references()
        .value()
        .some(({ name, mobile }) => name || mobile);
    // Only this form keeps the approval. If the user leaves it, the customer would need another password.
    const isApproved = () => this.CUSTOMER_APPROVALFlag() || this.approval.isRecording;
    askBeforeLeaving(() => isApproved() || !!this.selectedReason().length || isReferred());
    // An approval whose reply was lost can turn out to be stored later.
    onSiteStored(this.param1, ({ LAST_UPDATE_ACTIVITY }) => {
      if (LAST_UPDATE_ACTIVITY?.startsWith('CUSTOMER_APPROVAL')) this.CUSTOMER_APPROVALFlag.set(true);
    });
  }

  protected selectReason(check: string, isOn: boolean): void {
    this.selectedReason.update((checks) => withTick(checks, check, isOn));
  }

  protected submitJobCompletionForm(): void {
    const site = this.param1();
    const job = { checks: this.selectedReason(), references: this.references().value() };
    void this.submit({
      checks: [
        [job.checks.length > 0, 'Select atleast one reason..!!'],
        [job.references.every(({ mobile }) => !mobile || phonePattern.test(mobile)), TEN_DIGITS],
      ],
      ...this.recordThenStep({
        operation: this.api.CreateJCForm,
        record: jobCompletionRecord(site, job, this.user.stored()),
        site,
        step: STEP,
      }),
      done: () => this.close(),
    });
  }
}
