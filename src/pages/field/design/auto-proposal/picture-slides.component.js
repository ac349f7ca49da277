import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, DestroyRef, inject, input, output, signal } from '@angular/core';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { StoredLinks } from '@services/files/stored-links';
const SLIDE_TIME = 2000;
/** An answer's pictures. Several slide by themselves, until they are turned by hand. */
let PictureSlidesComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-picture-slides',
            imports: [IconButtonComponent],
            template: `
    <button type="button" class="picture" tabindex="-1" (click)="tapped.emit()">
      <img [src]="link()" [alt]="answer().displayValue" />
    </button>
    @if (answer().imgUrls.length > 1) {
      <button appIconButton="previous" label="Previous picture" (click)="turn(-1)"></button>
      <button class="next" appIconButton="next" label="Next picture" (click)="turn(1)"></button>
    }
  `,
            styles: `
    :host {
      position: relative;
    }

    .picture,
    img {
      display: block;
      width: 100%;
      aspect-ratio: 4 / 3;
    }

    .icon-button {
      position: absolute;
      top: calc(50% - var(--touch) / 2);
      left: var(--space-1);
      border-radius: 50%;
      background: var(--surface);

      &.next {
        left: auto;
        right: var(--space-1);
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PictureSlidesComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PictureSlidesComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        answer = input.required();
        tapped = output();
        links = inject(StoredLinks);
        currentImgIndex = signal(0);
        intervalRef = setInterval(() => this.slide(1), SLIDE_TIME);
        link = computed(() => this.links.gatewayLink(this.answer().imgUrls[this.currentImgIndex()]?.url ?? ''));
        constructor() {
            inject(DestroyRef).onDestroy(() => clearInterval(this.intervalRef));
        }
        turn(step) {
            clearInterval(this.intervalRef);
            this.slide(step);
        }
        slide(step) {
            const { length } = this.answer().imgUrls;
            this.currentImgIndex.update((index) => (index + step + length) % length);
        }
    };
    return PictureSlidesComponent = _classThis;
})();
export { PictureSlidesComponent };
