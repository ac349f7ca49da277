import { Component, computed, inject, input, linkedSignal, type OnInit } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { EvidenceListComponent } from '@components/admin/uploads/evidence-list.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { UploadedFilesComponent } from '@components/admin/uploads/uploaded-files.component';
import { BoxListComponent } from '@components/dispatch/box-list.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { Deliveries, takenDelivery } from '@services/admin/dispatch/deliveries';
import {
  BOXES,
  deliveryChecks,
  emptyEntries,
  pictureCheck,
  storedEntries,
  sumBoxes,
  takeDeliveryRecord,
} from '@services/admin/dispatch/take-delivery';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { formStep } from '@services/admin/requests/record-then-step';
import type { SiteRecord } from '@services/admin/sites/site-record';
import type { SiteStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { EvidenceSlots } from '@services/admin/uploads/evidence-slots';
import { siteFileComment } from '@services/admin/uploads/file-comment';
import { FileList } from '@services/admin/uploads/file-list';
import { monthFolder } from '@services/admin/uploads/upload-rules';
import { Dialogs } from '@services/feedback/dialogs';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { StoredDelivery } from '@services/records/dispatch/take-delivery';
import { ANY_PLACE } from '@services/records/leads/place';
import { AdminUser } from '@services/session/admin-user';
import { writeDate } from '@services/values/dates';
import { isAbsent } from '@services/values/held';
import { hasSameContent } from '@services/values/merge';
import { EntryLock } from '@services/writes/entry-lock';
import type { Once } from '@services/writes/half-done';

const EVIDENCE = { title: 'TAKE_DELIVERY_IMAGE', body: 'TAKE_DELIVERY', page: 'TakeDelieryImages' };

/** Records what has arrived at the site, with pictures as evidence. The site stays in its stage. */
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
  readonly param2 = input.required<readonly StoredDelivery[]>();
  readonly param3 = input.required<SiteRecord>();

  private readonly deliveries = inject(Deliveries);
  private readonly sites = inject(Sites);
  private readonly user = inject(AdminUser);
  private readonly dialogs = inject(Dialogs);
  private readonly submit = olderSubmitter();
  private readonly closeScreen = screenCloser();
  /** The delivery, if an earlier save got no further. Only its step and its pictures are still to be sent. */
  private readonly stored = computed(() => takenDelivery(this.param2()));
  private readonly entries = linkedSignal(() => {
    const stored = this.stored();
    return stored ? storedEntries(stored) : emptyEntries();
  });
  private readonly lock = new EntryLock();
  private readonly isSent = computed(() => !!this.stored() || this.lock.isLocked());
  private isWarning = false;

  protected readonly boxes = BOXES;
  protected readonly form = form(this.entries, (path) => disabled(path, { when: () => this.isSent() }));
  protected readonly isIncomplete = linkedSignal(() => !!this.stored());
  protected readonly totalBoxes = computed(() => {
    const total = this.param2()[0]?.TOTAL_BOX_RECEIVED;
    return isAbsent(total) ? undefined : total;
  });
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

  constructor() {
    const isTyped = () => !this.isSent() && !hasSameContent(this.entries(), emptyEntries());
    askBeforeLeaving(() => isTyped() || this.evidence.hasUnrecorded());
  }

  ngOnInit(): void {
    void this.recorded.load();
  }

  /**
   * Warns if more boxes have arrived than were dispatched. The user can save the counts all the same, but not
   * by the tap that has brought up the warning.
   */
  protected async sumBoxCount(): Promise<void> {
    const total = Number(this.totalBoxes());
    this.isWarning = !!total && sumBoxes(this.entries()) > total;
    if (this.isWarning)
      await this.dialogs.notice(
        undefined,
        'Total of boxes received cannot be greater then Total number of boxes.',
      );
    this.isWarning = false;
  }

  protected async submitOrder(): Promise<void> {
    // A saved form can't be opened again. So it stays open if a picture fails while the save waits for it.
    if (this.isWarning || !(await this.evidence.settled()) || this.submit.resume()) return;
    await this.submit({
      checks: this.stored()
        ? [pictureCheck(this.evidence.hasFiles() || !!this.recorded.rows().length)]
        : deliveryChecks(this.entries(), this.evidence.hasFiles()),
      send: (once) => this.submitTakeDelivery(once),
      done: this.closeScreen,
    });
  }

  private async submitTakeDelivery(once: Once): Promise<void> {
    const [site, by, entries] = [this.param3(), this.user.PCode(), this.entries()];
    const step = ({ LOST_REASON }: SiteRecord): SiteStep => ({
      ...formStep('TAKE_DELIVERY_FORM_SUBMITTED'),
      blanks: [],
      sets: { LOST_REASON, SUPERVISOR_EMP_CODE: by },
      // The delivery is stored by then, so its step is right wherever the site has moved meanwhile.
      restsOn: ANY_PLACE,
    });
    if (!this.stored()) {
      const record = takeDeliveryRecord(site.SITE_ID, entries, this.totalBoxes() ?? '0', by);
      await this.lock.during(() => once('delivery', () => this.deliveries.add(site, record)));
    }
    const update = once('step', () => this.sites.update(site, step, { limit: 0 }));
    // The pictures belong to the delivery, so they are recorded even if the step fails.
    const [{ status }] = await Promise.allSettled([update]);
    await this.evidence.record(() => siteFileComment(site, { ...EVIDENCE, by }));
    this.isIncomplete.set(status === 'rejected');
    await update;
  }
}
