import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { EvidenceListComponent } from '@components/admin/uploads/evidence-list.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { UploadedFilesComponent } from '@components/admin/uploads/uploaded-files.component';
import { BoxListComponent } from '@components/dispatch/box-list.component';
import { FieldComponent } from '@components/form/field.component';
import { FormPageComponent } from '@components/form/form-page.component';
import type { DispatchDetails } from '@services/admin/dispatch/deliveries';
import {
  BOXES,
  deliveryChecks,
  emptyEntries,
  sumBoxes,
  takeDeliveryRecord,
} from '@services/admin/dispatch/take-delivery';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { formStep, recordThenStep } from '@services/admin/requests/record-then-step';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { EvidenceSlots } from '@services/admin/uploads/evidence-slots';
import { siteFileComment } from '@services/admin/uploads/file-comment';
import { FileList } from '@services/admin/uploads/file-list';
import { monthFolder } from '@services/admin/uploads/upload-rules';
import { Dialogs } from '@services/feedback/dialogs';
import type { Once } from '@services/feedback/submitter';
import { screenCloser } from '@services/navigation/screen-hooks';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { AdminUser } from '@services/session/admin-user';
import { writeDate } from '@services/values/dates';

const EVIDENCE = { title: 'TAKE_DELIVERY_IMAGE', body: 'TAKE_DELIVERY', page: 'TakeDelieryImages' };

/** What has arrived at the site, with pictures as its evidence. The site stays in its stage. */
@Component({
  selector: 'page-takedelivery',
  imports: [
    BoxListComponent,
    EvidenceListComponent,
    FieldComponent,
    FormField,
    FormPageComponent,
    UploadButtonComponent,
    UploadedFilesComponent,
  ],
  templateUrl: './take-delivery.page.html',
  styles: `
    .counts {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: var(--space-3);

      @media (width >= 900px) {
        grid-template-columns: repeat(6, minmax(0, 1fr));
      }
    }

    dd {
      font: 600 var(--text-large) / var(--touch) var(--font);
    }
  `,
})
export class TakedeliveryPage implements OnInit {
  /** The name of the caller. */
  readonly param1 = input<string>();
  readonly param2 = input.required<readonly DispatchDetails[]>();
  readonly param3 = input.required<SiteRecord>();

  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);
  private readonly dialogs = inject(Dialogs);
  private readonly submit = olderSubmitter();
  private readonly recordThenStep = recordThenStep();
  private readonly closeScreen = screenCloser();
  private readonly entries = signal(emptyEntries());
  private readonly isRecorded = signal(false);

  protected readonly boxes = BOXES;
  protected readonly form = form(this.entries, (path) => disabled(path, { when: () => this.isRecorded() }));
  protected readonly isIncomplete = signal(false);
  protected readonly totalBoxes = computed(() => this.param2()[0]?.TOTAL_BOX_RECEIVED);
  protected readonly shownSum = computed(() => {
    const sum = sumBoxes(this.entries());
    return Number.isNaN(sum) ? '–' : sum;
  });
  protected readonly evidence = new EvidenceSlots({
    folder: (source) => {
      const { SITE_ID } = this.param3();
      return source === 'camera' ? `${writeDate(new Date(), 'yyyyMMdd')}/${SITE_ID}` : monthFolder(SITE_ID);
    },
  });
  protected readonly recorded = new FileList({
    filter: () => ({
      BLOCK_ID: this.param3().SITE_ID,
      COMMENT_TITLE: EVIDENCE.title,
      COMMENT_BODY: EVIDENCE.body,
    }),
    loader: 'Getting Documents..',
  });

  ngOnInit(): void {
    void this.recorded.load();
  }

  /** Only a warning: the counts can be saved all the same. */
  protected sumBoxCount(): void {
    const total = Number(this.totalBoxes());
    if (total && sumBoxes(this.entries()) > total)
      void this.dialogs.notice(
        undefined,
        'Total of boxes received cannot be greater then Total number of boxes.',
      );
  }

  protected async submitOrder(): Promise<void> {
    await this.evidence.settled();
    const isSaved = await this.submit({
      checks: deliveryChecks(this.entries(), this.evidence.hasFiles()),
      send: (once) => this.submitTakeDelivery(once),
      done: this.closeScreen,
    });
    this.isIncomplete.set(!isSaved && this.isRecorded());
  }

  private async submitTakeDelivery(once: Once): Promise<void> {
    const [site, entries, by] = [this.param3(), this.entries(), this.user.PCode()];
    await this.recordThenStep(once, {
      operation: this.api.CreateDispatchDetails,
      record: takeDeliveryRecord(site.SITE_ID, entries, this.totalBoxes() ?? '0', by),
      // What was typed while the record was on its way is not in it, and would make a retry post a second one.
      recorded: () => {
        this.entries.set(entries);
        this.isRecorded.set(true);
      },
      site,
      step: {
        ...formStep('TAKE_DELIVERY_FORM_SUBMITTED'),
        blanks: [],
        sets: { LOST_REASON: site.LOST_REASON, SUPERVISOR_EMP_CODE: by },
      },
    });
    await this.evidence.record(() => siteFileComment(site, { ...EVIDENCE, by }));
  }
}
