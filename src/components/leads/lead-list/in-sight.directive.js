import { __esDecorate, __runInitializers } from "tslib";
import { DestroyRef, Directive, ElementRef, inject, output } from '@angular/core';
/** Tells when its element comes into sight; also when it is there from the start, which no scroll event does. */
let InSightDirective = (() => {
    let _classDecorators = [Directive({ selector: '[appInSight]' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var InSightDirective = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            InSightDirective = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        appInSight = output();
        constructor() {
            const observer = new IntersectionObserver((entries) => {
                if (entries.at(-1)?.isIntersecting)
                    this.appInSight.emit();
            });
            observer.observe(inject(ElementRef).nativeElement);
            inject(DestroyRef).onDestroy(() => observer.disconnect());
        }
    };
    return InSightDirective = _classThis;
})();
export { InSightDirective };
