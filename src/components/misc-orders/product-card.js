import { signal } from '@angular/core';
import { valuesOf } from '@services/records/misc-orders/product-values';
/** One product on a screen. Without a stored line it is new, and starts open and editable. */
export class ProductCard {
    values;
    productHidden;
    editProduct;
    constructor(line) {
        this.values = signal(valuesOf(line));
        this.productHidden = signal(!!line);
        this.editProduct = signal(!line);
    }
}
/** Opens or closes the card, and closes all the others. */
export function changeProduct(cards, tapped) {
    for (const card of cards)
        card.productHidden.update((isHidden) => card !== tapped || !isHidden);
}
