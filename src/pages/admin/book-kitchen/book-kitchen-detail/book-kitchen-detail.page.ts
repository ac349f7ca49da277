import { Component, computed, inject, input } from '@angular/core';
import { FactRowComponent } from '@components/admin/detail/fact-row.component';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { visitFormOpener } from '@components/admin/planner/visit-form-opener';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { customerApprovalStep } from '@services/admin/book-kitchen/booking-steps';
import {
  approvalChecks,
  type Booking,
  bookingTasks,
  NOT_OWNER,
  paidLegs,
  quotationNote,
  siteVisit,
  techCheckChecks,
} from '@services/admin/book-kitchen/booking-tasks';
import { PaymentDetails } from '@services/admin/book-kitchen/payment-details';
import { CustomerApproval } from '@services/admin/design/customer-approval';
import { finishTypeOpener } from '@services/admin/design/finish-type-opener';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { FileComments } from '@services/admin/uploads/file-comments';
import { DeviceStorage } from '@services/device/device-storage';
import { Dialogs } from '@services/feedback/dialogs';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { AdminUser } from '@services/session/admin-user';
import { SUPERVISORS } from '@services/session/designations';
import { backEndDate } from '@services/values/dates';
import { textOf } from '@services/values/held';
import type { Check } from '@services/writes/submitter';
import { projectTypeChoice } from './project-type-choice';
import { StatusLineComponent } from './status-line.component';

const NAME = 'BookkitchendetailPage';

const DRAWING = { COMMENT_TITLE: 'DC_DOCUMENTS', COMMENT_BODY: 'RORI_DRAWING' };

@Component({
  selector: 'page-bookkitchendetail',
  imports: [
    FactRowComponent,
    IconButtonComponent,
    IconComponent,
    SiteDetailFrameComponent,
    StatusLineComponent,
    StepRowComponent,
  ],
  templateUrl: './book-kitchen-detail.page.html',
  // The link stands in a line of text, and the whole row is its button, so it needs no height of its own.
  styles: '.link { min-height: 0; }',
})
export class BookkitchendetailPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly navigation = inject(Navigation);
  private readonly dialogs = inject(Dialogs);
  private readonly storage = inject(DeviceStorage);
  private readonly paymentDetails = inject(PaymentDetails);
  private readonly comments = inject(FileComments);
  private readonly planVisit = visitFormOpener(NAME);
  private readonly approval = new CustomerApproval({
    title: 'Customer approval',
    wrongTitle: 'Error!',
    otpSent: () => this.storage.set({ DESIGN_OTP: 'true' }),
    update: (_, site) => customerApprovalStep(site),
    approved: () => this.dialogs.notice('Customer approved successfully !'),
  });

  protected readonly textOf = textOf;
  protected readonly DESIGNATION = inject(AdminUser).DESIGNATION;
  protected readonly detail: SiteDetail = new SiteDetail({
    name: NAME,
    site: this.param1,
    stages: ['BOOK_KITCHEN'],
    historyLoader: 'Fetching Site History...',
    ownership: { test: 'contains', alert: NOT_OWNER },
    notes: 'owner',
  });
  protected readonly payments = this.detail.readNext((site) =>
    this.paymentDetails.find(
      site,
      { PAYMENT_VALUE: '70%' },
      { failure: 'Payment Details Fetching Failed !' },
    ),
  );
  protected readonly drawings = this.detail.readNext(async ({ SITE_ID }) => {
    const filedBy = (COMMNENTED_BY_DESIGNATION: string) =>
      this.comments.find(
        { BLOCK_ID: SITE_ID, ...DRAWING, COMMNENTED_BY_DESIGNATION },
        { loader: 'Getting Images..', failure: 'Images fetching failed !' },
      );
    return (await Promise.all(SUPERVISORS.map(filedBy))).flat();
  });
  /** While a read hasn't answered, its tasks count as open; the rows and the footer wait for it. */
  protected readonly booking = computed<Booking>(() => ({
    ...bookingTasks(this.detail.rowsOf('BOOK_KITCHEN')),
    ...paidLegs(this.payments.value() ?? []),
    ...siteVisit(this.drawings.value() ?? []),
    OWNERSHIP_Flag: this.detail.isOwner(),
    CRMID: textOf(this.detail.site().CRM_LEAD_NUMBER),
  }));
  protected readonly quotation = computed(() => quotationNote(this.detail.site()));
  protected readonly showFinishType = finishTypeOpener(NAME, this.detail);
  protected readonly showProjectType = projectTypeChoice(this.detail);

  constructor() {
    void this.storage.set({ DESIGN_OTP: 'false' });
    onBack(() => this.navigation.returnTo('BookkitchenPage'));
  }

  protected dayText(date: string): string {
    return backEndDate(date) || date;
  }

  protected readonly siteCheck = () =>
    this.detail.asOwner(() => {
      const param1 = this.detail.site();
      if (this.DESIGNATION() === 'SUPERVISOR') return this.planVisit(param1);
      const param2 = this.detail.history.value()?.[3];
      const param3 = this.booking().TECH_SITE_CHECK_DATE_DESIGNER || 'Not yet proposed';
      return this.navigation.push('SiteCheckRequestPage', { param1, param2, param3 });
    });

  protected async techCheck(): Promise<void> {
    if (await this.detail.passes(() => techCheckChecks(this.booking())))
      this.detail.openAsOwner('TechCheckChoicePage');
  }

  protected async uploadRORIImages(): Promise<void> {
    const refusal =
      'Hi, to upload RORI Images you have to first confirm your Technical Site Check Visit Date.';
    if (!(await this.detail.passes(() => [[this.booking().isVisitPlanned, refusal]]))) return;
    const [param4, param5, param6, param7] = this.detail.history.value() ?? [];
    // The documents screen knows this detail by its name with a small b.
    const caller = 'bookkitchendetailPage';
    void this.navigation.push('DcDocumentsPage', {
      param1: this.detail.site(),
      param3: caller,
      param8: caller,
      param4,
      param5,
      param6,
      param7,
    });
  }

  protected readonly askForApproval = () => this.showPopup4();

  protected async showPopup4(): Promise<void> {
    const isOpen = (): Check[] => [
      [!this.booking().CUSTOMER_APPROVALFlag, 'Customer approval already done !'],
    ];
    if (await this.detail.passes(isOpen))
      await this.detail.asOwner(() => this.approval.start(this.detail.site()));
  }

  protected payment70percent(): void {
    void this.navigation.push('PaymentCollectionMenuPage', { param1: this.detail.site() });
  }

  protected async LogOrder(): Promise<void> {
    if (await this.detail.passes(() => approvalChecks(this.booking())))
      void this.navigation.push('SendForDnoApprovalPage', this.detail.params());
  }
}
