import { computed, inject, signal } from '@angular/core';
import { PaymentDetails } from '@services/admin/book-kitchen/payment-details';
import { ReadChain } from '@services/admin/requests/read-chain';
import { FETCHING_HISTORY, FETCHING_SITE } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { textOf } from '@services/values/held';
/** What a new order needs to know of its site. Each entry reads it, and Submit reads what that has not brought. */
export class OrderSite {
    given;
    sites = inject(Sites);
    payments = inject(PaymentDetails);
    lastRead = signal(undefined);
    reads = new ReadChain();
    siteRead = this.reads.add(() => this.GetPageLoadData());
    addressRead = this.reads.add(async () => {
        await this.siteHistory();
        return this.getPaymentDetails();
    });
    /** As last read, and as it was handed in until then. */
    shown = computed(() => this.lastRead() ?? this.given());
    constructor(given) {
        this.given = given;
        onScreenEnter(() => this.reads.run());
    }
    /** The order's step sends the whole site back, so an old copy would undo newer steps. */
    async current() {
        return this.siteRead.value() ?? this.GetPageLoadData('Please wait...');
    }
    async clientAddress() {
        return this.addressRead.value() ?? this.getPaymentDetails();
    }
    async GetPageLoadData(loader) {
        const site = await this.sites.reload(this.given(), { ...FETCHING_SITE, loader });
        if (!site)
            throw new Error('No such site');
        this.lastRead.set(site);
        return site;
    }
    siteHistory() {
        return this.sites.history(this.shown(), FETCHING_HISTORY);
    }
    /** The address is the one that the dispatch instruction has put on the 30% record. */
    async getPaymentDetails() {
        const [record] = await this.payments.find(this.shown(), { PAYMENT_VALUE: '30%' });
        return textOf(record?.ADDRESS) || 'N/A';
    }
}
