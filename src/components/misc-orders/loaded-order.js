import { computed, inject } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { MiscOrders } from '@services/records/misc-orders/misc-orders';
import { filled, problemOf } from '@services/records/misc-orders/product-values';
import { Lookup } from '@services/requests/lookup';
import { ProductCard } from './product-card';
class StoredCard extends ProductCard {
    loaded;
    constructor(loaded) {
        super(loaded);
        this.loaded = loaded;
    }
}
/** A stored order, with a card for each product. Create it in the screen's class. */
export class LoadedOrder {
    orders = inject(MiscOrders);
    loader = inject(Loader);
    toasts = inject(Toasts);
    lookup = new Lookup();
    mistakeHeadList = computed(() => this.lookup.value()?.heads ?? []);
    miscInfo = computed(() => this.lookup.value()?.order);
    addProductArray = computed(() => this.miscInfo()?.PRODUCT.map((line) => new StoredCard(line)) ?? []);
    async getMiscById(siteId, orderId) {
        const read = async () => {
            const heads = await this.orders.mistakeHeads();
            return { heads, order: heads.length ? await this.orders.getMiscById(siteId, orderId) : undefined };
        };
        await this.lookup.load(() => this.loader.during(read()), (failure) => this.toasts.showFailure(failure));
    }
    /** Gives a message for each card that fails, and fills the gaps of the others. */
    check() {
        return this.addProductArray().flatMap((card, index) => {
            const problem = problemOf(card.values(), index + 1, { isStored: true });
            if (!problem)
                card.values.update(filled);
            return problem ?? [];
        });
    }
    /** Fills the gaps of every card. */
    fill() {
        for (const card of this.addProductArray())
            card.values.update(filled);
    }
    lines() {
        return this.addProductArray().map(({ loaded, values }) => ({ loaded, values: values() }));
    }
}
