import { signal } from '@angular/core';
import { ProductCard } from '@components/misc-orders/product-card';
import { problemOf } from '@services/records/misc-orders/product-values';
export class NewCard extends ProductCard {
    evidenceImageArray = signal([]);
}
export const problemsOf = (cards) => cards.flatMap((card, index) => problemOf(card.values(), index + 1, { isStored: false }) ??
    (card.evidenceImageArray().length ? [] : `Please Upload Evidence for Product ${index + 1}`));
/** The site's 30% payment knows them, since it carries the dispatch instruction. */
export function addressesOf(payment) {
    if (!payment)
        return { Client: 'N/A', Dealer: 'N/A', 'DI Address': 'N/A' };
    return {
        Client: payment.CLIENT_ADDRESS ?? '',
        Dealer: payment.DEALER_ADDRESS ?? '',
        'DI Address': (payment.ADDRESS ?? '').replaceAll(';', ','),
    };
}
