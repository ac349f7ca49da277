import { Component, computed, inject, input, signal } from '@angular/core';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { LineEditor, OrderLine } from '@components/admin/misc-orders/line-editor';
import { OrderLineComponent } from '@components/admin/misc-orders/order-line.component';
import { EvidenceListComponent } from '@components/admin/uploads/evidence-list.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { PaymentDetails } from '@services/admin/book-kitchen/payment-details';
import { evidenceComment, miscOrderRecord } from '@services/admin/misc-orders/misc-order-records';
import type { LineValues } from '@services/admin/misc-orders/order-lines';
import { SiteMiscOrders } from '@services/admin/misc-orders/site-misc-orders';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import type { SiteStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { EvidenceSlots } from '@services/admin/uploads/evidence-slots';
import { monthFolder } from '@services/admin/uploads/upload-rules';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { ANY_PLACE } from '@services/records/leads/place';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { EntryLock } from '@services/writes/entry-lock';
import type { Once } from '@services/writes/half-done';

const NAME = 'MiscorderingdetailPage';

/** This step rests on nothing, since a site can have a misc order in any stage. */
const orderStep = ({ LOST_REASON }: SiteRecord): SiteStep => ({
  activity: 'MISC_ORDER_SUBMITTED',
  agent: 'owner',
  sets: { LOST_REASON },
  values: 'held',
  restsOn: ANY_PLACE,
});

/** Raises a misc order. */
@Component({
  selector: 'page-miscorderingdetail',
  imports: [
    ByButtonOnlyDirective,
    ChoiceComponent,
    EvidenceListComponent,
    FieldComponent,
    IconButtonComponent,
    IconComponent,
    IonContent,
    LoadFailedComponent,
    OrderLineComponent,
    PageHeaderComponent,
    UploadButtonComponent,
  ],
  templateUrl: './create-order.page.html',
  styles: '.add { justify-self: start; }',
})
export class MiscorderingdetailPage {
  readonly param1 = input.required<SiteRecord>();
  /** The name of the detail screen from which the order is raised, if any. */
  readonly param2 = input<string>();

  private readonly miscOrders = inject(SiteMiscOrders);
  private readonly sites = inject(Sites);
  private readonly user = inject(AdminUser);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly payments = inject(PaymentDetails);
  private readonly notifications = inject(NotificationSender);
  private readonly submit = olderSubmitter();
  private readonly close = screenCloser();

  protected readonly detail = new SiteDetail({
    name: NAME,
    site: this.param1,
    historyLoader: 'Fetching site history...',
  });
  private readonly clientAddress = this.detail.readNext((site) => this.getPaymentDetails(site));
  protected readonly editor = new LineEditor();
  protected readonly evidence = new EvidenceSlots({ folder: () => monthFolder(this.param1().SITE_ID) });
  protected readonly addressOptions = [
    { value: 'client', label: 'Client' },
    { value: 'dealer', label: 'Dealer' },
  ];
  protected readonly addressForDelivery = signal('');
  /** Locks the form once the order is being stored. What is changed after that would not be in the order. */
  private readonly lock = new EntryLock();
  protected readonly isOpen = computed(() => !this.lock.isLocked());
  /** Whether the order is stored. From then on, "Submit" only sends what is still missing. */
  protected readonly isCreated = signal(false);

  constructor() {
    this.addProductArrayElements().productHidden.set(false);
    askBeforeLeaving(() => (!this.isCreated() && this.editor.hasEntries()) || this.evidence.hasUnrecorded());
  }

  protected addProductArrayElements(): OrderLine {
    const line = new OrderLine();
    this.editor.lines.update((lines) => [...lines, line]);
    return line;
  }

  protected deleteProduct(line: OrderLine): void {
    this.editor.lines.update((lines) => lines.filter((other) => other !== line));
  }

  protected async submitOrder(): Promise<void> {
    if (this.submit.resume()) return;
    if (!(await this.evidence.settled()) || !this.dialogs.mayGoOn()) return;
    this.editor.unfoldProblems();
    await this.submit({
      checks: [
        ...this.editor.checks(),
        [!!this.addressForDelivery(), 'Please select Address for Delivery !!'],
        [this.evidence.hasFiles(), 'Please upload atleast one image of Misc Order !!'],
      ],
      kind: 'misc order',
      send: (once) => this.submitMiscOrder(once),
      done: () => {
        this.toasts.showToast('Misc Order Details Captured Successfully !');
        return this.close();
      },
    });
  }

  private async submitMiscOrder(once: Once): Promise<void> {
    const lines = this.editor.lines().map(({ values }) => values());
    const entries = JSON.stringify([lines, this.addressForDelivery()]);
    const orderId = await this.lock.during(() => once(`order ${entries}`, () => this.create(lines)));
    this.isCreated.set(true);
    const step = once(`step ${entries}`, () =>
      this.sites.update(this.detail.site(), orderStep, { limit: 0 }),
    );
    // The order is stored. So even if its step fails, its evidence is recorded, and others are told of it.
    const site = await step.catch(() => this.detail.site());
    await this.evidence.record(() => evidenceComment(site, orderId, { page: NAME, by: this.user.PCode() }));
    await once(`notice ${entries}`, () => Promise.resolve(void this.announce(site)));
    await step;
  }

  private async create(lines: LineValues[]): Promise<number | string> {
    const site = this.detail.site();
    const isForClient = this.addressForDelivery() === 'client';
    const clientAddress = isForClient
      ? (this.clientAddress.value() ?? (await this.getPaymentDetails(site)))
      : undefined;
    const order = { lines, caller: this.param2(), clientAddress };
    return this.miscOrders.create(miscOrderRecord(site, this.user.stored(), order));
  }

  /** Reads the client's address, which the dispatch instruction has stored in the 30% record. */
  private async getPaymentDetails(site: SiteRecord): Promise<string> {
    const [record] = await this.payments.find(site, { PAYMENT_VALUE: '30%' });
    return textOf(record?.ADDRESS) || 'N/A';
  }

  private announce(site: SiteRecord): Promise<void> {
    return this.notifications.announce(site, {
      from: 'SUPERVISOR',
      to: ['DESIGNER', 'DNO'],
      type: 'Others',
      text: 'Misc Ordered',
    });
  }
}
