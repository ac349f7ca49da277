import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, ElementRef, inject, input, linkedSignal, signal } from '@angular/core';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { WHOLE, zoomed } from './zoom';
const DOUBLE_TAP_FACTOR = 2.5;
/** The pixels of wheel travel that double the size. */
const WHEEL_TRAVEL = 300;
/** A picture that zooms with two fingers, the wheel or a double tap, and pans when dragged. */
let ZoomablePictureComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-zoomable-picture',
            imports: [EmptyStateComponent],
            template: `
    @if (failed() === link()) {
      <app-empty-state icon="failed" text="This picture could not be loaded." />
    } @else {
      <img
        draggable="false"
        [src]="link()"
        [alt]="name()"
        [style.transform]="transform()"
        (error)="failed.set(link())"
      />
    }
  `,
            styles: `
    :host {
      display: grid;
      grid-template: minmax(0, 1fr) / minmax(0, 1fr);
      place-items: center;
      overflow: hidden;
      border-radius: 7px;
      background: var(--page);
      cursor: zoom-in;
      touch-action: none;
      user-select: none;
    }

    :host(.enlarged) {
      cursor: grab;
    }

    img {
      width: 100%;
      height: 100%;
      object-fit: contain;
    }
  `,
            host: {
                '[class.enlarged]': 'zoom().scale > 1',
                '(pointerdown)': 'press($event)',
                '(pointermove)': 'move($event)',
                '(lostpointercapture)': 'fingers.delete($event.pointerId)',
                '(wheel)': 'turnWheel($event)',
                '(dblclick)': 'toggle($event)',
            },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ZoomablePictureComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ZoomablePictureComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        link = input.required();
        name = input.required();
        frame = inject(ElementRef).nativeElement;
        fingers = new Map();
        failed = signal(undefined);
        zoom = linkedSignal({ source: this.link, computation: () => WHOLE });
        transform = computed(() => {
            const { x, y, scale } = this.zoom();
            return `translate(${x}px, ${y}px) scale(${scale})`;
        });
        press(event) {
            this.frame.setPointerCapture(event.pointerId);
            this.fingers.set(event.pointerId, this.pointOf(event));
        }
        move(event) {
            const from = this.fingers.get(event.pointerId);
            if (!from)
                return;
            const to = this.pointOf(event);
            const other = [...this.fingers.values()].find((finger) => finger !== from);
            this.fingers.set(event.pointerId, to);
            if (!other)
                return this.change(1, from, to);
            // In a pinch, the spot under the other finger stays where it is.
            const spread = ({ x, y }) => Math.hypot(x - other.x, y - other.y) || 1;
            this.change(spread(to) / spread(from), other);
        }
        turnWheel(event) {
            event.preventDefault();
            this.change(2 ** (-event.deltaY / WHEEL_TRAVEL), this.pointOf(event));
        }
        toggle(event) {
            if (this.zoom().scale > 1)
                this.zoom.set(WHOLE);
            else
                this.change(DOUBLE_TAP_FACTOR, this.pointOf(event));
        }
        change(factor, from, to = from) {
            this.zoom.update((zoom) => zoomed(zoom, factor, from, to, this.frame.getBoundingClientRect()));
        }
        pointOf({ clientX, clientY }) {
            const { left, top, width, height } = this.frame.getBoundingClientRect();
            return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
        }
    };
    return ZoomablePictureComponent = _classThis;
})();
export { ZoomablePictureComponent };
