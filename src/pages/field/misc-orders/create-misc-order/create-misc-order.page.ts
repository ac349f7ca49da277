import { Component, computed, DestroyRef, inject, input, type OnInit, signal } from '@angular/core';
import { FileCardComponent } from '@components/documents/file-card.component';
import { HelpLinkComponent } from '@components/documents/help-link.component';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { LoadedLead } from '@components/leads/loaded-lead';
import { type FileRow, FileRowsComponent } from '@components/misc-orders/file-rows.component';
import { changeProduct } from '@components/misc-orders/product-card';
import { ProductCardComponent } from '@components/misc-orders/product-card.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Uploads } from '@services/files/uploads';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
import { Notifications } from '@services/records/home/notifications';
import { INSTALLATION_STAGES } from '@services/records/installation/site-work';
import type { LeadInfo, Stage } from '@services/records/leads/lead';
import { documentsAdded, MiscEvidence } from '@services/records/misc-orders/misc-evidence';
import type {
  AddressType,
  MiscOrderRecord,
  MistakeHeadEntry,
} from '@services/records/misc-orders/misc-order';
import { MiscOrders } from '@services/records/misc-orders/misc-orders';
import { guidanceFor, newProduct } from '@services/records/misc-orders/product-values';
import { allOf, Lookup } from '@services/requests/lookup';
import { describeFailure } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { distinctMoment, writeDate } from '@services/values/dates';
import { hasSameContent } from '@services/values/merge';
import { missingOf, type Needs, toldBy, UNREAD } from '@services/values/needs';
import { UnsentFiles } from '@services/views/unsent-files';
import { EntryLock } from '@services/writes/entry-lock';
import { submitter } from '@services/writes/submitter';
import { addressesOf, type Evidence, NewCard, problemsOf } from './new-order';

/** The stages whose details offer a new order. A service order isn't bound to them. */
const ORDERED_IN: readonly Stage[] = ['DISPATCH', ...INSTALLATION_STAGES];

/** The supervisor orders replacements for a site's wrong, damaged or missing parts. */
@Component({
  selector: 'page-create-misc-order',
  imports: [
    ChoiceComponent,
    FieldComponent,
    FileCardComponent,
    FileRowsComponent,
    FormPageComponent,
    HelpLinkComponent,
    IconButtonComponent,
    IconComponent,
    LoadFailedComponent,
    NeedsDirective,
    ProductCardComponent,
  ],
  templateUrl: './create-misc-order.page.html',
  styles: `
    app-help-link {
      justify-self: end;
      margin-block: calc(-1 * var(--space-2));
    }

    app-file-card {
      padding: 0;
      border: 0;
    }

    p {
      overflow-wrap: anywhere;
    }

    .add {
      justify-self: start;
    }
  `,
})
export class CreateMiscOrderPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  /** "service" makes it a service order. */
  readonly from = input<string>();

  private readonly orders = inject(MiscOrders);
  private readonly evidence = inject(MiscEvidence);
  private readonly payments = inject(PaymentRecords);
  private readonly unsent = inject(UnsentFiles);
  private readonly notifications = inject(Notifications);
  private readonly user = inject(UserService);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly life = inject(DestroyRef);
  private readonly submit = submitter();
  private readonly back = screenCloser();
  private readonly heads = new ToldLookup<MistakeHeadEntry[]>();

  protected readonly uploads = inject(Uploads);
  protected readonly leadInfo = new LoadedLead(this.leadId, this.dealerCode);
  private readonly designer = new DesignerDesignation(this.leadInfo.lead);
  protected readonly needs = allOf(this.leadInfo, this.heads);
  protected readonly mistakeHeadList = computed(() => this.heads.value() ?? []);
  protected readonly addresses = new Lookup<Record<AddressType, string>>();
  protected readonly cards = signal([new NewCard()]);
  protected readonly addressList: AddressType[] = ['Client', 'Dealer', 'DI Address'];
  protected readonly selectedAddress = signal('');
  protected readonly chargeableList = ['Yes', 'No'];
  protected readonly selectedChargeable = signal('');
  /** Locks the order while it is being sent and once it is stored. */
  private readonly lock = new EntryLock();
  protected readonly isLocked = this.lock.isLocked;

  protected readonly isService = computed(() => this.from() === 'service');
  protected readonly address = computed(
    () => this.addresses.value()?.[this.selectedAddress() as AddressType],
  );
  protected readonly hasMovedOn = computed(() =>
    this.isService() ? this.leadInfo.hasMoved() : this.leadInfo.hasMovedFrom(ORDERED_IN),
  );
  protected readonly orderNeeds = computed((): Needs | string => {
    if (this.hasMovedOn() && !this.isLocked())
      return 'This lead has moved on, so nothing can be ordered here.';
    return {
      'the lead itself': this.leadInfo.lead() ?? UNREAD,
      'evidence for each product': this.cards().every((card) => card.evidenceImageArray().length),
      ...this.uploads.needsOf(this.life),
      'whether it is chargeable': !this.isService() || this.selectedChargeable(),
      'address for delivery':
        this.selectedAddress() === 'Dealer' ||
        (!!this.selectedAddress() && toldBy(this.addresses, this.address() !== undefined)),
    };
  });

  constructor() {
    const isBarred = () => typeof this.orderNeeds() === 'string';
    askBeforeLeaving(() => !isBarred() && (this.uploads.isWaiting(this.life) || this.hasEntries()));
  }

  ngOnInit(): void {
    void this.leadInfo.load();
    void this.heads.load(() => this.loader.during(this.orders.mistakeHeads()));
    void this.addresses.load(async () =>
      addressesOf((await this.payments.getPaymentInfo(this.leadId(), '30%'))[0]),
    );
  }

  private hasEntries(): boolean {
    const isFilled = (card: NewCard) =>
      card.evidenceImageArray().length > 0 || !hasSameContent(card.values(), new NewCard().values());
    return !!this.selectedAddress() || !!this.selectedChargeable() || this.cards().some(isFilled);
  }

  protected addProduct(): void {
    for (const card of this.cards()) card.productHidden.set(true);
    this.cards.update((cards) => [...cards, new NewCard()]);
  }

  protected deleteProduct(deleted: NewCard): void {
    this.cards.update((cards) => cards.filter((card) => card !== deleted));
  }

  protected changeProduct(card: NewCard): void {
    changeProduct(this.cards(), card);
  }

  protected displaySubCategoryMessageAlert(card: NewCard): void {
    const guidance = guidanceFor(this.mistakeHeadList(), card.values());
    if (guidance) void this.dialogs.failureAlert(guidance);
  }

  protected async uploadFiles(card: NewCard, files: File[] | Promise<File[]>): Promise<void> {
    const { length } = await this.sendEvidence(card, await files, (unsent) => this.uploadFiles(card, unsent));
    if (!length || !this.cards().includes(card)) return;
    await this.dialogs.notice(undefined, documentsAdded(length));
  }

  protected deleteImg(card: NewCard, removed: FileRow): void {
    card.evidenceImageArray.update((files) => files.filter((file) => file !== removed));
  }

  protected async onSubmit(): Promise<void> {
    const lead = this.leadInfo.lead();
    const needs = this.orderNeeds();
    if (!lead || typeof needs === 'string' || missingOf(needs).length) return;
    const cards = this.cards();
    const problems = problemsOf(cards);
    for (const problem of problems) await this.dialogs.failureAlert(problem);
    if (problems.length || !(await this.renameEvidence())) return;

    await this.submit({
      send: async (once) => {
        const orderId = await once('order', () => this.create(lead));
        await this.attach(
          lead,
          orderId,
          cards.flatMap((card) => card.evidenceImageArray()),
        );
      },
      success: 'Misc Order Details Captured Successfully !',
      done: this.back,
    });
  }

  /** Names the files after the product's position, and adds them to its card. */
  private sendEvidence(card: NewCard, files: File[], again: (unsent: File[]) => Promise<unknown>) {
    const position = this.cards().indexOf(card) + 1;
    return this.evidence.uploadFiles(files, {
      siteId: this.leadId(),
      named: (name) =>
        `Product_${position}_${name.split('.')[0]}-${writeDate(distinctMoment(), 'dd-MM-yyyy HHmmss')}`,
      again,
      form: this.life,
      stored: (link, file) => card.evidenceImageArray.update((sent) => [...sent, { link, file, position }]),
    });
  }

  /**
   * Uploads the files of a product again if it has moved up. Their names hold its position, and a stored file
   * can't be renamed.
   */
  private async renameEvidence(): Promise<boolean> {
    for (const [index, card] of this.cards().entries()) {
      const outdated = card.evidenceImageArray().filter(({ position }) => position !== index + 1);
      const copies = outdated.map(({ file }) => new File([file], file.name, { type: file.type }));
      if (!copies.length) continue;
      const sent = await this.sendEvidence(card, copies, () => this.renameEvidence());
      const isReplaced = (row: (typeof outdated)[number]) =>
        sent.some(({ file }) => outdated[copies.indexOf(file)] === row);
      card.evidenceImageArray.update((files) => files.filter((row) => !isReplaced(row)));
      if (sent.length < copies.length) return false;
    }
    return true;
  }

  private async create(lead: LeadInfo): Promise<number> {
    const orderId = await this.lock.during(() => this.orders.create(lead, this.record(lead)));
    void this.notifications.announce(lead, {
      LAST_ACTION_PERFORMED: 'Misc Ordered',
      NOTIFICATION_SENT_FROM_DESIGNATION: 'SUPERVISOR',
      NOTIFICATION_SENT_TO_DESIGNATION: this.designer.sendToDesignation(),
    });
    return orderId;
  }

  /**
   * Files the evidence of a stored order. If that fails, the user can still leave this screen: the header
   * of every screen offers the files again.
   */
  private async attach(lead: LeadInfo, orderId: number, evidence: Evidence[]): Promise<void> {
    const links = evidence.map(({ link }) => link);
    try {
      await this.unsent.during(this.evidence.addCommentMiscDoc(lead, orderId, links));
    } catch (failure) {
      this.toasts.showToast(`The order is stored, but its evidence is not. ${describeFailure(failure)}`);
      this.unsent.keep({
        files: evidence.map(({ file }) => file),
        again: () => this.attach(lead, orderId, evidence),
      });
    }
  }

  private record(lead: LeadInfo): MiscOrderRecord {
    const dealer = this.user.dealerOf(this.dealerCode());
    const dealerName = this.user.dealerName(this.dealerCode());
    const toDealer = this.selectedAddress() === 'Dealer';
    return {
      CLIENT_ADDRESS: toDealer ? '' : (this.address() ?? ''),
      CREATED_BY: this.user.USERNAME(),
      DEALER_CODE: toDealer ? (dealer?.DEALER_CODE ?? '') : '',
      DEALER_NAME: toDealer ? dealerName : '',
      MISC_ORDER_CREATION_STAGE: lead.CURRENT_STAGE,
      MISC_ORDER_ID: 0,
      PRODUCT_DETAILS: this.cards().map((card) => newProduct(card.values())),
      SITE_ID: Number(this.leadId()),
      STORE_NAME: dealerName,
      TYPE_OF_ADDRESS: this.selectedAddress() as AddressType,
      MISC_SERVICE: this.isService() ? 'SERVICE' : '',
      SERVICE_CHARGEABLE_YN: this.selectedChargeable(),
    };
  }
}
