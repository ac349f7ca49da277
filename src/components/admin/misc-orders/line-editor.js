import { signal } from '@angular/core';
import { EMPTY_LINE, lineProblem, MISTAKE_HEADS, } from '@services/admin/misc-orders/order-lines';
/** One product of a misc order, on its card. */
export class OrderLine {
    number;
    loaded;
    values;
    productHidden = signal(true);
    editProduct = signal(false);
    constructor(
    /** What messages call it. It stays when a line before it is removed. */
    number, 
    /** Only in a correction. */
    loaded) {
        this.number = number;
        this.loaded = loaded;
        this.values = signal(loaded ?? EMPTY_LINE);
    }
}
/** The lines of a misc order that is being raised or corrected. Each is shown by an `<app-order-line>`. */
export class LineEditor {
    lines = signal([]);
    /** One list serves all lines: that of the head chosen last. */
    subCategories = signal([]);
    enter(line, field, text) {
        line.values.update((values) => ({ ...values, [field]: text }));
        if (field === 'mistakeHead')
            this.selectMistakeHead(line);
    }
    selectMistakeHead(line) {
        this.subCategories.set(MISTAKE_HEADS.get(String(line.values().mistakeHead)) ?? []);
    }
    problemOf({ values, number, loaded }) {
        return lineProblem(values(), number, loaded);
    }
    /** Of several lines that fail, the last gives the message. */
    checks() {
        const problem = this.lines()
            .map((line) => this.problemOf(line))
            .findLast(Boolean);
        return [
            [this.lines().length > 0, 'Please add atleast one product !!'],
            [!problem, problem ?? ''],
        ];
    }
}
