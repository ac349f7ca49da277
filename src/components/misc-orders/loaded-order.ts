import { computed, inject } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import type { EditedLine } from '@services/records/misc-orders/edit-lines';
import type { MiscOrderLine, MiscOrderRow, MistakeHeadEntry } from '@services/records/misc-orders/misc-order';
import { MiscOrders } from '@services/records/misc-orders/misc-orders';
import { filled, problemOf, valuesOf } from '@services/records/misc-orders/product-values';
import { hasSameContent } from '@services/values/merge';
import { ToldLookup } from '../ui/state/told-lookup';
import { ProductCard } from './product-card';

class StoredCard extends ProductCard {
  constructor(readonly loaded: MiscOrderLine) {
    super(loaded);
  }
}

/** A stored misc order, with a card for each of its products. Create it in the screen's class. */
export class LoadedOrder {
  private readonly orders = inject(MiscOrders);
  private readonly loader = inject(Loader);

  readonly lookup = new ToldLookup<{ heads: MistakeHeadEntry[]; order?: MiscOrderRow }>();
  readonly mistakeHeadList = computed(() => this.lookup.value()?.heads ?? []);
  readonly miscInfo = computed(() => this.lookup.value()?.order);
  readonly addProductArray = computed(
    () => this.miscInfo()?.PRODUCT.map((line) => new StoredCard(line)) ?? [],
  );

  constructor(isLocked: () => boolean) {
    // Empty fields that the app has filled in itself don't count as a change.
    const isChanged = ({ values, loaded }: EditedLine) =>
      !hasSameContent(filled(values), filled(valuesOf(loaded)));
    askBeforeLeaving(() => !isLocked() && this.lines().some(isChanged));
  }

  async getMiscById(siteId: string, orderId: number): Promise<void> {
    const read = async () => {
      const reads = [this.orders.mistakeHeads(), this.orders.getMiscById(siteId, orderId)] as const;
      const [heads, order] = await Promise.all(reads);
      return { heads, order };
    };
    await this.lookup.load(() => this.loader.during(read()));
  }

  /** Gives a message for each card with a mistake, and fills in the empty fields of the others. */
  check(): string[] {
    return this.addProductArray().flatMap((card, index) => {
      const problem = problemOf(card.values(), index + 1, { isStored: true });
      if (!problem) card.values.update(filled);
      return problem ?? [];
    });
  }

  /** Fills in the empty fields of every card. */
  fill(): void {
    for (const card of this.addProductArray()) card.values.update(filled);
  }

  lines(): EditedLine[] {
    return this.addProductArray().map(({ loaded, values }) => ({ loaded, values: values() }));
  }
}
