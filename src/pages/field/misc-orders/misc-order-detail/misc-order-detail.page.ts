import { Component, computed, effect, inject, input, type OnInit, signal, untracked } from '@angular/core';
import { FileCardComponent } from '@components/documents/file-card.component';
import { LoadedLead } from '@components/leads/loaded-lead';
import { type FileRow, FileRowsComponent } from '@components/misc-orders/file-rows.component';
import { LoadedOrder } from '@components/misc-orders/loaded-order';
import { changeProduct, type ProductCard } from '@components/misc-orders/product-card';
import { StoredProductsComponent } from '@components/misc-orders/stored-products.component';
import { ValueListComponent } from '@components/ui/cards/value-list.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { Uploads } from '@services/files/uploads';
import { followWrites } from '@services/navigation/follow-writes';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/leads/lead';
import { editLines, resubmitting, submitQuestion } from '@services/records/misc-orders/edit-lines';
import { documentsAdded, MiscEvidence } from '@services/records/misc-orders/misc-evidence';
import { miscOrderKey, MiscOrders } from '@services/records/misc-orders/misc-orders';
import { isEdited } from '@services/records/misc-orders/product-values';
import { allOf } from '@services/requests/lookup';
import { noneIfRefused } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { dayText, formatDate } from '@services/values/dates';
import { follow } from '@services/writes/changes';
import { submitter } from '@services/writes/submitter';

/** One misc order of a site. When the desk has referred it back, the supervisor corrects and resubmits it here. */
@Component({
  selector: 'page-misc-order-detail',
  imports: [
    FileCardComponent,
    FileRowsComponent,
    FormPageComponent,
    LoadFailedComponent,
    NeedsDirective,
    StoredProductsComponent,
    ValueListComponent,
  ],
  templateUrl: './misc-order-detail.page.html',
})
export class MiscOrderDetailPage implements OnInit {
  readonly miscId = input.required<number>();
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  /** The state of the order in the list, which decides whether it can be changed. */
  readonly currentStatus = input.required<string>();
  readonly from = input<string>();

  private readonly orders = inject(MiscOrders);
  private readonly evidence = inject(MiscEvidence);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly submit = submitter();
  private readonly back = screenCloser();
  private readonly isOutdated = signal(false);

  protected readonly user = inject(UserService);
  protected readonly uploads = inject(Uploads);
  protected readonly leadInfo = new LoadedLead(this.leadId, this.dealerCode);
  protected readonly order = new LoadedOrder(() => !this.mayChange());
  protected readonly packingImgArray = new ToldLookup<FileRow[]>();
  protected readonly packing = allOf(this.leadInfo, this.packingImgArray);
  protected readonly evidenceLookup = new ToldLookup<FileRow[]>();
  private readonly isEditing = signal(false);
  private readonly hasNewEvidence = signal(false);
  protected readonly showSubmit = computed(
    () =>
      this.isEditing() ||
      this.hasNewEvidence() ||
      this.order.lines().some(({ values, loaded }) => isEdited(values, loaded)),
  );
  protected readonly mayChange = computed(
    () => this.currentStatus() === 'ILF_REFFERED_BACK' && !this.user.ISDNO() && !this.isOutdated(),
  );

  /** Why the desk has referred the order back. */
  protected readonly reason = computed(() =>
    this.currentStatus() === 'ILF_REFFERED_BACK'
      ? this.order.miscInfo()?.PRODUCT.at(-1)?.REFER_BACK_REASON
      : undefined,
  );

  protected readonly facts = computed(() => {
    const order = this.order.miscInfo();
    const chargeable = order?.PRODUCT.at(-1)?.MISC_SERVICE_CHARGEABLE_YN;
    return Object.entries({
      'Site ID': this.leadId(),
      'Misc Order ID': String(this.miscId()),
      'So Number': order?.SO_NO,
      'ARD Date': dayText(order?.ARD) || 'N/A',
      'Dispatch Date': dayText(order?.DISPATCH_DATE) || 'N/A',
      'Delivery Date': dayText(order?.DELIVERY_DATE) || 'N/A',
      'LR No': order?.LR_NO || 'N/A',
      'Tracking Link': order?.TRACKING_LINK || 'N/A',
      'Installed Date': dayText(order?.INSTALLED_DATE) || 'N/A',
      ...(chargeable && { 'Chargable?': chargeable }),
    });
  });

  constructor() {
    effect(() => {
      const lead = this.leadInfo.lead();
      if (lead) void untracked(() => this.getPackingImg(lead));
    });
    followWrites(this.leadId, () => this.evidenceLookup.retry());
    follow({ about: () => miscOrderKey(this.miscId()), readAgain: () => this.isOutdated.set(true) });
  }

  ngOnInit(): void {
    void this.leadInfo.load();
    void this.evidenceLookup.load(() => this.getEvidenceImgList());
    void this.order.getMiscById(this.leadId(), this.miscId());
  }

  protected changeProduct(card: ProductCard): void {
    changeProduct(this.order.addProductArray(), card);
  }

  protected editProducts(card: ProductCard): void {
    card.editProduct.update((isOn) => !isOn);
    this.isEditing.set(card.editProduct());
  }

  protected async uploadFiles(files: File[] | Promise<File[]>): Promise<void> {
    const lead = this.leadInfo.lead();
    if (!lead) return;
    const stored = (link: string) =>
      this.evidence.frontLineCall(lead, this.miscId(), link, () => this.hasNewEvidence.set(true));
    const { length } = await this.evidence.uploadFiles(await files, {
      siteId: this.leadId(),
      stored,
      again: (unsent) => this.uploadFiles(unsent),
    });
    if (!length) return;
    this.toasts.showToast(length > 1 ? documentsAdded(length) : 'Document Added Successfully.');
  }

  protected async onSubmit(): Promise<void> {
    const order = this.order.miscInfo();
    if (!order) return;
    const problems = this.order.check();
    for (const problem of problems) await this.dialogs.failureAlert(problem);
    if (problems.length) return;

    const lines = this.order.lines();
    const UPDATED_BY = this.user.USERNAME();
    const writer = resubmitting({ SITE_ID: this.leadId(), MISC_ORDER_ID: this.miscId() }, UPDATED_BY);
    await this.submit({
      confirm: submitQuestion(lines),
      send: () => this.orders.edit(this.leadId(), order, editLines(lines, writer, { UPDATED_BY })),
      toast: 'Misc Details Updated Successfully.',
      done: this.back,
    });
  }

  private async getEvidenceImgList(): Promise<FileRow[]> {
    const comments = await this.evidence.ofOrder(this.leadId(), this.miscId());
    return comments.flatMap(({ COMMENT_DETAILS: details }) =>
      details.ATTACHMENT_URL.map((link) => ({ link, date: formatDate(details.CREATE_TIMESTAMP) })),
    );
  }

  private getPackingImg(lead: LeadInfo): Promise<unknown> {
    const read = async () =>
      (await this.orders.packingLists(lead, this.miscId()).catch(noneIfRefused)).map(
        ({ soNumber, pdfLink }) => ({
          link: pdfLink,
          name: `So No-${soNumber}`,
        }),
      );
    return this.packingImgArray.renew(read);
  }
}
