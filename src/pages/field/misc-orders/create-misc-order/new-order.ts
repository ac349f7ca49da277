import { signal } from '@angular/core';
import type { FileRow } from '@components/misc-orders/file-rows.component';
import { ProductCard } from '@components/misc-orders/product-card';
import type { PaymentDetailsRecord } from '@services/records/book-kitchen/payment-details';
import type { AddressType } from '@services/records/misc-orders/misc-order';
import { problemOf } from '@services/records/misc-orders/product-values';

export interface Evidence extends FileRow {
  file: File;
  /** The product's position when the file was named after it. */
  position: number;
}

export class NewCard extends ProductCard {
  readonly evidenceImageArray = signal<Evidence[]>([]);
}

export const problemsOf = (cards: readonly NewCard[]) =>
  cards.flatMap(
    (card, index) =>
      problemOf(card.values(), index + 1, { isStored: false }) ??
      (card.evidenceImageArray().length ? [] : `Please Upload Evidence for Product ${index + 1}`),
  );

/** The site's 30% payment holds the addresses, since the dispatch instruction is stored with it. */
export function addressesOf(payment: PaymentDetailsRecord | undefined): Record<AddressType, string> {
  if (!payment) return { Client: 'N/A', Dealer: 'N/A', 'DI Address': 'N/A' };
  return {
    Client: payment.CLIENT_ADDRESS ?? '',
    Dealer: payment.DEALER_ADDRESS ?? '',
    'DI Address': (payment.ADDRESS ?? '').replaceAll(';', ','),
  };
}
