import { computed, inject, type Signal, signal } from '@angular/core';
import { PaymentDetails } from '@services/admin/book-kitchen/payment-details';
import { type Read, ReadChain } from '@services/admin/requests/read-chain';
import { FETCHING_HISTORY, FETCHING_SITE } from '@services/admin/sites/site-looks';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { textOf } from '@services/values/held';

/** What a new order needs to know of its site. Each entry reads it, and Submit reads what that has not brought. */
export class OrderSite {
  private readonly sites = inject(Sites);
  private readonly payments = inject(PaymentDetails);
  private readonly lastRead = signal<SiteRecord | undefined>(undefined);

  readonly reads = new ReadChain();
  private readonly addressRead: Read<string>;

  /** As last read, and as it was handed in until then. */
  readonly shown = computed(() => this.lastRead() ?? this.given());

  constructor(private readonly given: Signal<SiteRecord>) {
    this.reads.add(() => this.GetPageLoadData());
    this.reads.add(() => this.siteHistory());
    this.addressRead = this.reads.add(() => this.getPaymentDetails());
    onScreenEnter(() => this.reads.run());
  }

  async clientAddress(): Promise<string> {
    return this.addressRead.value() ?? this.getPaymentDetails();
  }

  private async GetPageLoadData(): Promise<void> {
    const site = await this.sites.reload(this.given(), FETCHING_SITE);
    if (!site) throw new Error('No such site');
    this.lastRead.set(site);
  }

  private siteHistory(): Promise<unknown> {
    return this.sites.history(this.shown(), FETCHING_HISTORY);
  }

  /** The address is the one that the dispatch instruction has put on the 30% record. */
  private async getPaymentDetails(): Promise<string> {
    const [record] = await this.payments.find(this.shown(), { PAYMENT_VALUE: '30%' });
    return textOf(record?.ADDRESS) || 'N/A';
  }
}
