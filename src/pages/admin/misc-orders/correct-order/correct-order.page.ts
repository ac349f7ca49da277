import { Component, computed, inject, input } from '@angular/core';
import { LineEditor, OrderLine } from '@components/admin/misc-orders/line-editor';
import { OrderLineComponent } from '@components/admin/misc-orders/order-line.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { type NamedValue, ValueListComponent } from '@components/ui/cards/value-list.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { type FoldedMiscOrder, reasonOf } from '@services/admin/misc-orders/misc-order-query';
import { miscOrderEditLine } from '@services/admin/misc-orders/misc-order-records';
import { filledIn, type LineValues, loadedValues } from '@services/admin/misc-orders/order-lines';
import { SiteMiscOrders } from '@services/admin/misc-orders/site-misc-orders';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { Dialogs } from '@services/feedback/dialogs';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
import { shownDay } from '@services/values/dates';

class StoredLine extends OrderLine {
  constructor(
    readonly id: number,
    override readonly loaded: LineValues,
  ) {
    super(loaded);
  }
}

/** Shows a misc order. If the desk has referred it back, it can be corrected here. */
@Component({
  selector: 'page-editmiscorderingdetail',
  imports: [
    EmptyStateComponent,
    FormPageComponent,
    IconButtonComponent,
    LoadFailedComponent,
    NeedsDirective,
    OrderLineComponent,
    StepRowComponent,
    ValueListComponent,
  ],
  templateUrl: './correct-order.page.html',
  styles: `
    .heading-row {
      flex-wrap: wrap;
    }

    .heading-row > h2 {
      flex-basis: 240px;
    }
  `,
})
export class EditMiscorderingdetailPage {
  readonly param1 = input.required<FoldedMiscOrder>();
  /** The caller's name, if it is "TaskHistoryPage". From there the order can only be viewed. */
  readonly param2 = input<string>();

  private readonly miscOrders = inject(SiteMiscOrders);
  private readonly user = inject(AdminUser);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly submit = olderSubmitter();
  private readonly close = screenCloser();

  protected readonly orders = new Lookup<FoldedMiscOrder[]>();
  protected readonly editor = new LineEditor<StoredLine>();
  /** The order as this screen has read it, since the desk can have changed it after the list was read. */
  protected readonly order = computed(() => this.orders.shown()?.[0] ?? this.param1());
  protected readonly reason = computed(() => reasonOf(this.order()));
  protected readonly mayCorrect = computed(
    () =>
      !!this.editor.lines().length &&
      this.order().CURRENT_STATUS === 'ILF_REFFERED_BACK' &&
      this.param2() !== 'TaskHistoryPage',
  );
  protected readonly dates = computed(() => {
    const { ORDERED_DATE, DISPATCHED_DATE, RECEIVED_DATE, INSTALLATION_DATE } = this.order();
    return Object.entries({
      'Ordered At:': ORDERED_DATE,
      'Dispatched At:': DISPATCHED_DATE,
      'Received At:': RECEIVED_DATE,
      'Installed At:': INSTALLATION_DATE,
    }).map(([label, date]): NamedValue => [label, shownDay(date)]);
  });

  constructor() {
    askBeforeLeaving(() => this.mayCorrect() && this.editor.hasEntries());
    // On return from the evidence the lines are there already, and `followWrites` keeps them up to date.
    onScreenEnter(() => this.editor.lines().length || this.getMiscorders());
    followWrites(this.param1, () => this.getMiscorders());
  }

  protected async getMiscorders(): Promise<void> {
    const { SITE_ID, MISC_ORDER_ID } = this.param1();
    const orders = await this.orders.renew(() => this.miscOrders.getMiscorders(SITE_ID, MISC_ORDER_ID));
    if (!orders) return;
    const before = this.editor.lines();
    const products = orders.flatMap(({ PRODUCT }) => PRODUCT);
    const lines = products.map((stored) => {
      const line = new StoredLine(stored.ID, loadedValues(stored));
      const earlier = before.find(({ id }) => id === line.id);
      if (earlier) line.takeOver(earlier);
      return line;
    });
    this.editor.lines.set(lines);
  }

  protected documentView(): void {
    void this.navigation.push('EditMiscOrderDetailPage', {
      param1: this.param1(),
      param2: this.order().CURRENT_STATUS,
      param3: this.param2(),
    });
  }

  protected async submitOrder(): Promise<void> {
    if (!this.mayCorrect() || this.submit.resume()) return;
    const edits = this.editor
      .lines()
      .map(({ id, values, loaded }) =>
        miscOrderEditLine(this.param1(), { id, values: filledIn(values()), loaded }, this.user.PCode()),
      );
    this.editor.unfoldProblems();
    await this.submit({
      checks: this.editor.checks(),
      confirm: () => this.confirm(edits.some(({ FORM_EDITED }) => FORM_EDITED === 'Yes')),
      send: () => this.miscOrders.EditProduct(this.order(), edits),
      success: 'Misc. Order has been updated successfully !!',
      done: this.close,
    });
  }

  private confirm(hasChanges: boolean): Promise<boolean | undefined> {
    return this.dialogs.confirmYesFirst(
      `You have made ${hasChanges ? '' : 'no '}changes to the form. ` +
        'Are you sure you want to Submit? No further changes will be possible',
    );
  }
}
