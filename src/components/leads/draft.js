import { computed, linkedSignal, untracked } from '@angular/core';
/**
 * What somebody types into a form over a lead. It outlasts every load of the lead, and what nobody has touched follows
 * the lead. Get it from the `LeadDetail` or `LoadedLead` of the screen, and give its `entries` to `form()`.
 */
export class Draft {
    form;
    /** What the form held before anybody typed. */
    start;
    entries;
    hasChanged;
    constructor(form, lead) {
        this.form = form;
        this.start = linkedSignal(() => form.read(lead()));
        this.entries = linkedSignal({
            source: this.start,
            computation: (now, before) => (before ? form.merge(before.value, before.source, now) : now),
        });
        this.hasChanged = computed(() => !form.same(this.entries(), this.start()));
    }
    /** What a step sends: what was typed, and for the rest what the lead holds by then. */
    onto(lead) {
        return this.over(untracked(() => this.form.read(lead)));
    }
    /** As `onto`, for entries that are read from elsewhere. */
    over(now) {
        return untracked(() => this.form.merge(this.entries(), this.start(), now));
    }
    /** A step was stored. What it carried of the form is unsaved no more, and follows the lead again. */
    stored(lead) {
        this.start.update((start) => this.form.settle(this.entries(), start, lead));
        untracked(this.entries);
    }
    discard() {
        this.entries.set(untracked(this.start));
    }
}
