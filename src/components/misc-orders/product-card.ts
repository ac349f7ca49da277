import { signal } from '@angular/core';
import type { MiscOrderLine } from '@services/records/misc-orders/misc-order';
import { valuesOf } from '@services/records/misc-orders/product-values';

/** One product on a screen. Without a stored line it is new, and starts open and editable. */
export class ProductCard {
  readonly values = signal(valuesOf());
  readonly productHidden = signal(false);
  readonly editProduct = signal(true);

  constructor(line?: MiscOrderLine) {
    this.values.set(valuesOf(line));
    this.productHidden.set(!!line);
    this.editProduct.set(!line);
  }
}

/** Opens or closes the card, and closes all the others. */
export function changeProduct(cards: readonly ProductCard[], tapped: ProductCard): void {
  for (const card of cards) card.productHidden.update((isHidden) => card !== tapped || !isHidden);
}
