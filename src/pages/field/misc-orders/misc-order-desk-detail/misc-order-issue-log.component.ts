import {
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  linkedSignal,
  type OnInit,
  signal,
} from '@angular/core';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { LoadedOrder } from '@components/misc-orders/loaded-order';
import type { ProductCard } from '@components/misc-orders/product-card';
import { StoredProductsComponent } from '@components/misc-orders/stored-products.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { holdsEntries } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Notifications } from '@services/records/home/notifications';
import {
  editLines,
  savingDetails,
  submitQuestion,
  type Writer,
} from '@services/records/misc-orders/edit-lines';
import type { MiscDeskRow } from '@services/records/misc-orders/misc-desk-row';
import { MiscOrders, miscOrderKey } from '@services/records/misc-orders/misc-orders';
import { UserService } from '@services/session/user.service';
import { follow } from '@services/writes/changes';
import { submitter } from '@services/writes/submitter';
import { ACTIONS, type CheckedAction, DETAILS_UPDATED, type ReasonedAction } from './issue-log-actions';
import { type Notice, noticesOf } from './issue-log-notices';

const NO_PRODUCT = 'Please Add Atleast One Product';

/** The issue log form of an order: its products, and what the logger can do with them all at once. */
@Component({
  selector: 'app-misc-order-issue-log',
  imports: [ChoiceComponent, FieldComponent, StoredProductsComponent],
  templateUrl: './misc-order-issue-log.component.html',
  styles: ':host { display: contents; }',
})
export class MiscOrderIssueLogComponent implements OnInit {
  readonly siteData = input.required<MiscDeskRow>();

  private readonly orders = inject(MiscOrders);
  private readonly notifications = inject(Notifications);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly life = inject(DestroyRef);
  private readonly submit = submitter();
  private readonly back = screenCloser();
  private readonly designer = new DesignerDesignation();

  /** Whether the order was edited since its row was read. A step with that row would undo the edit. */
  protected readonly isOutdated = signal(false);
  /** Whether a step of this screen is being sent or stored. It will close the screen. */
  protected readonly isClosing = signal(false);
  protected readonly order = new LoadedOrder(this.isOutdated);
  protected readonly answers = [
    { value: 'YES', label: 'Yes' },
    { value: 'NO', label: 'No' },
  ];
  private readonly storedAnswer = computed(() => {
    const order = this.order.miscInfo();
    return !order || order.IS_THROUGH_QUERY === 'YES' ? 'YES' : 'NO';
  });
  protected readonly checkedQuery = linkedSignal<string>(() => this.storedAnswer());
  protected readonly actions = computed(() =>
    ACTIONS.filter(({ offeredIn }) => offeredIn(this.siteData().CURRENT_STATUS ?? '')),
  );
  private readonly pressed = signal<CheckedAction | ReasonedAction | undefined>(undefined);
  protected readonly active = computed(() => this.pressed() ?? this.actions()[0]);

  constructor() {
    follow({
      about: () => miscOrderKey(this.siteData().MISC_ORDER_ID),
      readAgain: () => this.isOutdated.set(true),
    });
    holdsEntries({ exist: () => !this.isOutdated() && this.checkedQuery() !== this.storedAnswer() });
  }

  ngOnInit(): void {
    const { DESIGNER_ID, SITE_ID, MISC_ORDER_ID } = this.siteData();
    void this.designer.fetchSendToDesignation(DESIGNER_ID);
    void this.order.getMiscById(SITE_ID, MISC_ORDER_ID);
  }

  protected changeProduct(card: ProductCard): void {
    card.productHidden.update((isHidden) => !isHidden);
  }

  protected editProducts(switched: ProductCard): void {
    for (const card of this.order.addProductArray())
      card.editProduct.update((isOn) => card === switched && !isOn);
    switched.productHidden.set(false);
  }

  protected press(action: CheckedAction | ReasonedAction): void {
    this.pressed.set(action);
    void ('dialog' in action ? this.referBackorDrop(action) : this.onSubmit(action));
  }

  protected async saveProduct(): Promise<void> {
    if (await this.passesChecks('Please Check'))
      await this.store(savingDetails(this.siteData()), DETAILS_UPDATED);
  }

  private async onSubmit({ writer, question, success, LAST_ACTION_PERFORMED }: CheckedAction): Promise<void> {
    if (!(await this.passesChecks())) return;
    const isSure = await this.dialogs.open({
      message: question ?? submitQuestion(this.order.lines()),
      buttons: [{ text: 'No' }, { text: 'Yes', result: true }],
      backdropDismiss: false,
    });
    if (!isSure) return;
    const row = this.siteData();
    const notice = LAST_ACTION_PERFORMED ? { LAST_ACTION_PERFORMED } : undefined;
    await this.store(writer(row, this.user.USERNAME()), success(row), notice);
  }

  /** Asks for a reason and sends the step. After a failure, the dialog opens again with the typed reason. */
  private async referBackorDrop(action: ReasonedAction, typed = ''): Promise<void> {
    if (!(await this.hasProducts())) return;
    const reason = await this.showAlert(action.dialog, typed);
    if (reason === undefined) return;
    this.order.fill();
    await this.store(
      action.writer(this.siteData(), reason),
      'MISCELLANEOUS DETAIL UPDATED SUCCESSFULLY',
      { LAST_ACTION_PERFORMED: action.LAST_ACTION_PERFORMED, reason },
      () => this.life.destroyed || this.referBackorDrop(action, reason),
    );
  }

  private async hasProducts(): Promise<boolean> {
    if (this.order.addProductArray().length) return true;
    await this.showAlert({ message: NO_PRODUCT });
    return false;
  }

  private async passesChecks(...lastWord: string[]): Promise<boolean> {
    if (!(await this.hasProducts())) return false;
    const problems = this.order.check();
    if (!problems.length) return true;
    for (const message of [...problems, ...lastWord]) await this.showAlert({ message });
    return false;
  }

  /** Gives the reason, or nothing after "Cancel". */
  private async showAlert(
    texts: { title?: string; message?: string },
    value = '',
  ): Promise<string | undefined> {
    const inputs = [{ name: 'reason', label: 'Reason', placeholder: 'Specify your reason', value }];
    return (await this.dialogs.prompt({ ...texts, inputs, submit: 'Submit' }))?.['reason'];
  }

  private async store(
    writer: Writer,
    success: string,
    notice?: Notice,
    failed?: () => unknown,
  ): Promise<void> {
    const [order, row] = [this.order.miscInfo(), this.siteData()];
    if (!order || this.isOutdated()) return;
    const author = { UPDATED_BY: this.user.USERNAME(), IS_THROUGH_QUERY: this.checkedQuery() };
    const lines = editLines(this.order.lines(), writer, author);
    this.isClosing.set(true);
    await this.submit({
      send: () => this.orders.edit(row.SITE_ID, order, lines),
      failed: (failure) => {
        this.isClosing.set(false);
        this.toasts.showFailure(failure);
        // Waits a moment, since the screen then knows whether somebody else has edited the order.
        if (failed) setTimeout(() => this.isOutdated() || failed());
      },
      done: async () => {
        const notices = notice ? noticesOf(row, notice, this.designer.sendToDesignation()) : [];
        void this.notifications.announce(row, ...notices);
        await this.dialogs.notice('Success!', success);
        await this.back();
      },
    });
  }
}
