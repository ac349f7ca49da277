import { __esDecorate, __runInitializers } from "tslib";
import { afterNextRender, computed, DestroyRef, Directive, ElementRef, inject, input, Pipe, signal, } from '@angular/core';
/** Fills whole lines in a grid of one to four columns. */
const BLOCK_SIZE = 12;
/** A list of one page stays in the page whole, so that the browser's own search finds every row. */
const SHORT_LIST = 50;
/** How far beyond the screen's edges rows are kept ready. */
const NEAR = '600px 0px';
/** Stands for the height of rows that were never drawn. */
const GUESSED_ROW_HEIGHT = 120;
/** Cuts a list into the blocks that `RowBlockDirective` draws. */
let BlocksPipe = (() => {
    let _classDecorators = [Pipe({ name: 'blocks' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var BlocksPipe = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            BlocksPipe = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        transform(rows) {
            return Array.from({ length: Math.ceil(rows.length / BLOCK_SIZE) }, (_, index) => ({
                rows: rows.slice(index * BLOCK_SIZE, (index + 1) * BLOCK_SIZE),
                isFirst: index === 0,
                isOfShortList: rows.length <= SHORT_LIST,
            }));
        }
    };
    return BlocksPipe = _classThis;
})();
export { BlocksPipe };
/**
 * A dozen rows of a long list: a `div` in a `.card-grid`, or a `tbody`. Away from sight it gives no `rows` and
 * keeps their height, so a list of thousands costs what a screenful does. Rows may differ in height.
 */
let RowBlockDirective = (() => {
    let _classDecorators = [Directive({
            selector: '[appRowBlock]',
            exportAs: 'rowBlock',
            host: {
                class: 'row-block',
                '[class.away]': '!isDrawn()',
                '[style.--height.px]': 'height()',
                '[attr.data-rows]': 'appRowBlock().rows.length',
            },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var RowBlockDirective = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            RowBlockDirective = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        appRowBlock = input.required();
        element = inject(ElementRef).nativeElement;
        life = inject(DestroyRef);
        /** Unknown until the list has been painted once, with its first block alone. */
        isNear = signal(undefined);
        rowHeight = signal(GUESSED_ROW_HEIGHT);
        isDrawn = computed(() => {
            const { isFirst, isOfShortList } = this.appRowBlock();
            return this.isNear() === undefined ? isFirst : this.isNear() || isOfShortList;
        });
        height = computed(() => this.rowHeight() * this.appRowBlock().rows.length);
        rows = computed(() => (this.isDrawn() ? this.appRowBlock().rows : []));
        constructor() {
            afterNextRender(() => void this.watch());
        }
        async watch() {
            // The margin counts only against the element that scrolls.
            const root = await this.element.closest('ion-content')?.getScrollElement();
            if (this.life.destroyed)
                return;
            const observer = new IntersectionObserver((entries) => entries.forEach((entry) => this.moved(entry)), {
                root,
                rootMargin: NEAR,
            });
            observer.observe(this.element);
            this.life.onDestroy(() => observer.disconnect());
        }
        moved({ isIntersecting, boundingClientRect: { height } }) {
            // Under another screen nothing has a size, and nothing has moved.
            if (!height)
                return;
            if (this.isDrawn())
                this.rowHeight.set(height / this.rows().length);
            this.isNear.set(isIntersecting || this.element.contains(document.activeElement));
        }
    };
    return RowBlockDirective = _classThis;
})();
export { RowBlockDirective };
export const MANY_ROWS = [BlocksPipe, RowBlockDirective];
