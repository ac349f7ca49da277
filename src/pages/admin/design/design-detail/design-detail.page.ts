import { Component, computed, inject, input } from '@angular/core';
import { NOT_THE_OWNER, SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { RupeesPipe } from '@components/ui/values/value-pipes';
import { CustomerApproval } from '@services/admin/design/customer-approval';
import {
  activitiesOf,
  bookingChecks,
  designSteps,
  missingDocuments,
  validationChecks,
} from '@services/admin/design/design-steps';
import { finishTypeOpener } from '@services/admin/design/finish-type-opener';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { BOOKING_DATES } from '@services/admin/sites/site-update';
import { FileComments } from '@services/admin/uploads/file-comments';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { allOf } from '@services/requests/lookup';
import { textOf } from '@services/values/held';
import type { Check } from '@services/writes/submitter';

const NAME = 'DesigndetailviewPage';

/** A site in the design stage: the steps that must be done before its kitchen is booked. */
@Component({
  selector: 'page-designdetailview',
  imports: [RupeesPipe, SiteDetailFrameComponent, StepRowComponent],
  templateUrl: './design-detail.page.html',
})
export class DesigndetailviewPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly navigation = inject(Navigation);
  private readonly dialogs = inject(Dialogs);
  private readonly comments = inject(FileComments);

  protected readonly detail = new SiteDetail({
    name: NAME,
    site: this.param1,
    stages: ['DESIGN'],
    historyLoader: 'Fetching site history...',
    ownership: { test: 'equals' },
    notes: 'owner',
    queries: 'everybody',
  });
  protected readonly showFinishType = finishTypeOpener(NAME, this.detail);
  private readonly filed = this.detail.readBeside((site) => this.getDCDocuments(site));
  /** The documents open only for the site's owner, so their row also waits until the site has been read. */
  protected readonly documentsRead = allOf(this.detail.siteRead, this.filed);

  private readonly approval = new CustomerApproval({
    title: 'Customer Approval',
    update: (withOtp) => ({
      agent: 'user',
      blanks: withOtp ? BOOKING_DATES : ['BOOK_KITCHEN_DATE'],
      values: 'held',
    }),
    // After the update, the detail reads everything again by itself.
    approved: () => this.dialogs.notice('Customer approved successfully'),
  });

  protected readonly steps = computed(() => designSteps(activitiesOf(this.detail.rowsOf('DESIGN'))));
  protected readonly missingDocuments = computed(() => {
    const filed = this.filed.value();
    return filed ? missingDocuments(filed).join(', ') : '';
  });
  protected readonly finish = computed(() => {
    const { FINISH_TYPE, FINISH_TYPE_OTHER } = this.detail.site();
    return [FINISH_TYPE, FINISH_TYPE_OTHER].map(textOf).filter(Boolean).join(': ');
  });

  protected open(screen: 'BookKitchenAdvancePage' | 'PaymentCollectionMenuPage'): void {
    void this.navigation.push(screen, { param1: this.detail.site() });
  }

  protected readonly chooseValidation = () => this.validation();

  protected async validation(): Promise<void> {
    if (await this.detail.passes(() => validationChecks(this.steps())))
      this.detail.openAsOwner('DcChoicePage');
  }

  protected documentView(): void {
    void this.detail.asOwner(() =>
      this.navigation.push('DcDocumentsPage', { param1: this.detail.site(), param3: NAME }),
    );
  }

  protected uploadKitchenMeasurenment(): void {
    const isOpen = (): Check[] => [[!this.steps().CUSTOMER_APPROVALFlag, 'Customer already approved']];
    void this.detail.asOwner(
      async () => (await this.detail.passes(isOpen)) && this.approval.start(this.detail.site()),
    );
  }

  protected async bookKitchenDate(): Promise<void> {
    // Administrators also book kitchens of their dealers. So this doesn't test the owner, but only whether
    // the design centre has the site.
    const gates = (): Check[] => [
      [this.detail.site().OWNER_GROUP !== 'DC', NOT_THE_OWNER],
      ...bookingChecks(this.steps(), this.filed.value() ?? []),
    ];
    if (await this.detail.passes(gates)) this.open('BookKitchenAdvancePage');
  }

  /** The types of the documents that are uploaded. */
  private async getDCDocuments({ SITE_ID }: SiteRecord): Promise<string[]> {
    const comments = await this.comments.find(
      { BLOCK_ID: SITE_ID, COMMENT_TITLE: 'DC_DOCUMENTS' },
      { failure: 'Images fetching failed !' },
    );
    return comments.map(({ COMMENT_DETAILS }) => COMMENT_DETAILS.COMMENT_BODY);
  }
}
