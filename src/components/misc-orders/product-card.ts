import { signal, type WritableSignal } from '@angular/core';
import type { MiscOrderLine } from '@services/records/misc-orders/misc-order';
import { type ProductValues, valuesOf } from '@services/records/misc-orders/product-values';

/** The state of one product's card. Without a stored `line` it is new, and starts open and editable. */
export class ProductCard {
  readonly values: WritableSignal<ProductValues>;
  readonly productHidden: WritableSignal<boolean>;
  readonly editProduct: WritableSignal<boolean>;

  constructor(line?: MiscOrderLine) {
    this.values = signal(valuesOf(line));
    this.productHidden = signal(!!line);
    this.editProduct = signal(!line);
  }
}

/** Opens or closes the tapped card, and closes all others. */
export function changeProduct(cards: readonly ProductCard[], tapped: ProductCard): void {
  for (const card of cards) card.productHidden.update((isHidden) => card !== tapped || !isHidden);
}
