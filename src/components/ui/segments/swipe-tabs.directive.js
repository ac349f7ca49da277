import { __esDecorate, __runInitializers } from "tslib";
import { DestroyRef, Directive, ElementRef, inject, input, model, output } from '@angular/core';
const MIN_DISTANCE = 60;
/** A swipe from this close to the left edge draws the side menu out. */
const MENU_EDGE = 50;
/** Turns a horizontal swipe into a move to the next or previous tab. */
let SwipeTabsDirective = (() => {
    let _classDecorators = [Directive({ selector: '[swipeSegment]' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SwipeTabsDirective = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SwipeTabsDirective = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        tabsList = input.required();
        currentTab = model.required();
        tabChanged = output();
        host = inject(ElementRef).nativeElement;
        start;
        constructor() {
            const listening = new AbortController();
            // Passive, which a host listener can't be: scrolling must not wait for these.
            const options = { passive: true, signal: listening.signal };
            this.host.addEventListener('touchstart', (event) => this.begin(event), options);
            this.host.addEventListener('touchend', (event) => this.swipeHandler(event), options);
            inject(DestroyRef).onDestroy(() => listening.abort());
        }
        begin(event) {
            const path = event.composedPath();
            const touched = path.slice(0, path.indexOf(this.host)).filter((node) => node instanceof HTMLElement);
            const [touch, second] = event.touches;
            this.start =
                touch && !second && touch.clientX > MENU_EDGE && !touched.some(takesSwipe) ? touch : undefined;
        }
        swipeHandler({ changedTouches: [end] }) {
            if (!this.start || !end)
                return;
            const across = end.clientX - this.start.clientX;
            const down = end.clientY - this.start.clientY;
            if (Math.abs(across) < Math.max(MIN_DISTANCE, 2 * Math.abs(down)))
                return;
            const tab = this.tabsList()[this.tabsList().indexOf(this.currentTab()) - Math.sign(across)];
            if (tab === undefined)
                return;
            this.currentTab.set(tab);
            this.tabChanged.emit(tab);
        }
    };
    return SwipeTabsDirective = _classThis;
})();
export { SwipeTabsDirective };
/** An inner set of tabs, a text that is being edited, or something that scrolls sideways. */
function takesSwipe(element) {
    return (element.matches('[swipeSegment], input:focus, textarea:focus') ||
        (element.scrollWidth > element.clientWidth && getComputedStyle(element).overflowX === 'auto'));
}
