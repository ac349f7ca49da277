import { Component, computed, inject, input, signal } from '@angular/core';
import { SearchBoxComponent } from '@components/ui/form/search-box.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { saysCount } from '@services/feedback/spoken';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import type { MiscOrderRow } from '@services/records/misc-orders/misc-order';
import { MiscOrders } from '@services/records/misc-orders/misc-orders';
import { noneIfRefused } from '@services/requests/replies';
import { convertDateStamp } from '@services/values/dates';

/** An order as the list shows it, with the state, date and reason of its last line. */
function listed({ MISC_ORDER_ID, PRODUCT }: MiscOrderRow) {
  const { CURRENT_STATUS, CURRENT_STATUS_DATE, DROP_REASON, REFER_BACK_REASON } = PRODUCT.at(-1) ?? {};
  const reasons: Partial<Record<string, string>> = {
    DROPPED: DROP_REASON ?? '',
    ILF_REFFERED_BACK: REFER_BACK_REASON ?? '',
  };
  return {
    MISC_ORDER_ID,
    PRODUCTS: PRODUCT.map((line) => line.PRODUCT_NAME).join(', '),
    CURRENT_STATUS: CURRENT_STATUS ?? '',
    date: convertDateStamp(CURRENT_STATUS_DATE),
    reason: reasons[CURRENT_STATUS ?? ''],
  };
}

type ListedOrder = ReturnType<typeof listed>;

/** The misc orders of one site. */
@Component({
  selector: 'page-misc-order-list',
  imports: [EmptyStateComponent, IonContent, LoadFailedComponent, PageHeaderComponent, SearchBoxComponent],
  templateUrl: './misc-order-list.page.html',
  styleUrl: './misc-order-list.page.css',
})
export class MiscOrderListPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  /** "service" lists the service orders in place of the others. */
  readonly from = input<string>();

  private readonly orders = inject(MiscOrders);
  private readonly navigation = inject(Navigation);

  protected readonly miscOrderListFilter = new ToldLookup<ListedOrder[]>();
  protected readonly searchText = signal('');
  protected readonly miscOrderList = computed(() =>
    (this.miscOrderListFilter.shown() ?? []).filter(({ MISC_ORDER_ID, PRODUCTS, CURRENT_STATUS }) =>
      [MISC_ORDER_ID, PRODUCTS, CURRENT_STATUS].some((value) =>
        String(value).toLowerCase().includes(this.searchText().toLowerCase()),
      ),
    ),
  );

  constructor() {
    saysCount(() => this.miscOrderList()?.length);
    const loader = inject(Loader);
    onScreenEnter(() => loader.during(this.miscOrderListFilter.renew(() => this.getMiscOrder())));
    followWrites(this.leadId, () => this.miscOrderListFilter.retry());
  }

  protected moveToPastMiscOrder({ MISC_ORDER_ID, CURRENT_STATUS }: ListedOrder): void {
    void this.navigation.push('MiscOrderDetailPage', {
      miscId: MISC_ORDER_ID,
      leadId: this.leadId(),
      dealerCode: this.dealerCode(),
      currentStatus: CURRENT_STATUS,
      from: 'pastMisc',
    });
  }

  private async getMiscOrder(): Promise<ListedOrder[]> {
    const service = this.from() === 'service';
    return (await this.orders.ofSite(this.leadId(), { service }).catch(noneIfRefused)).map(listed);
  }
}
