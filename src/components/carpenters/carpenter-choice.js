import { inject, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Carpenters } from '@services/records/carpenters/carpenters';
import { Lookup } from '@services/requests/lookup';
export const hasId = (carpenter, id) => String(carpenter.CARPENTER_ID) === String(id);
/** The carpenters that a planner shows: those on offer for the lead, as its two searches narrow and widen them. */
export class CarpenterChoice {
    carpenters = inject(Carpenters);
    loader = inject(Loader);
    toasts = inject(Toasts);
    loaded = [];
    /** What showed before a carpenter was picked. */
    unpicked;
    lookup = new Lookup();
    showCarpenter = signal([]);
    searchText = signal('');
    async load(SITE_ID, first, failed) {
        const rows = await this.loader.during(this.lookup.load(() => this.carpenters.select({ SITE_ID }), failed));
        if (!rows)
            return;
        this.loaded = rows.toSorted((a, b) => Number(hasId(b, first)) - Number(hasId(a, first)));
        this.filter('');
    }
    /** A carpenter as he was read last. */
    latest(carpenter) {
        return ([...this.showCarpenter(), ...this.loaded].find((row) => hasId(row, carpenter.CARPENTER_ID)) ?? carpenter);
    }
    /** Reads the bookings again, and leaves it at the carpenters that are shown. */
    async renew(SITE_ID) {
        const rows = await this.carpenters.select({ SITE_ID }).catch(() => []);
        const renewed = (row) => rows.find((other) => hasId(other, row.CARPENTER_ID)) ?? row;
        this.loaded = this.loaded.map(renewed);
        this.unpicked = this.unpicked?.map(renewed);
        this.showCarpenter.update((shown) => shown.map(renewed));
    }
    /** Leaves only him in sight. */
    pick(carpenter) {
        this.unpicked ??= this.showCarpenter();
        this.showCarpenter.set([carpenter]);
    }
    unpick() {
        if (this.unpicked)
            this.showCarpenter.set(this.unpicked);
        this.unpicked = undefined;
    }
    /** Only narrows, until the text is emptied. */
    filter(text) {
        this.unpicked = undefined;
        this.searchText.set(text);
        const contains = (value) => value.toLowerCase().includes(text.toLowerCase());
        this.showCarpenter.update((shown) => text
            ? shown.filter((row) => contains(row.CARPENTER_NAME) || contains(row.CARPENTER_MOBILE))
            : this.loaded);
    }
    /** Puts those whom the service finds on top. Resolves with whether it answered. */
    async search() {
        try {
            const found = await this.loader.during(this.carpenters.search(this.searchText().trim()));
            if (!found.length)
                this.toasts.showToast('No such carpenter found!');
            this.unpicked = undefined;
            const shown = this.showCarpenter().length ? this.showCarpenter() : this.loaded;
            const added = found.filter((row) => !shown.some((other) => hasId(other, row.CARPENTER_ID)));
            this.showCarpenter.set([...added.reverse(), ...shown]);
            return true;
        }
        catch (failure) {
            this.toasts.showFailure(failure);
            return false;
        }
    }
}
