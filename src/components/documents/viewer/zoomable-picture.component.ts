import { Component, computed, ElementRef, inject, input, linkedSignal, signal } from '@angular/core';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { type Point, WHOLE, zoomed } from './zoom';

const DOUBLE_TAP_FACTOR = 2.5;
/** How many pixels the wheel scrolls to double the picture's size. */
const WHEEL_TRAVEL = 300;

/** A picture that zooms with two fingers, the wheel or a double tap, and pans when dragged. */
@Component({
  selector: 'app-zoomable-picture',
  imports: [EmptyStateComponent],
  template: `
    @if (failed() === link()) {
      <app-empty-state icon="failed" text="This picture could not be loaded." />
    } @else {
      <img
        draggable="false"
        [attr.src]="link() || null"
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
})
export class ZoomablePictureComponent {
  readonly link = input.required<string>();
  readonly name = input.required<string>();

  private readonly frame = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly fingers = new Map<number, Point>();
  protected readonly failed = signal<string | undefined>(undefined);
  protected readonly zoom = linkedSignal({ source: this.link, computation: () => WHOLE });
  protected readonly transform = computed(() => {
    const { x, y, scale } = this.zoom();
    return `translate(${x}px, ${y}px) scale(${scale})`;
  });

  protected press(event: PointerEvent): void {
    this.frame.setPointerCapture(event.pointerId);
    this.fingers.set(event.pointerId, this.pointOf(event));
  }

  protected move(event: PointerEvent): void {
    const from = this.fingers.get(event.pointerId);
    if (!from) return;
    const to = this.pointOf(event);
    const other = [...this.fingers.values()].find((finger) => finger !== from);
    this.fingers.set(event.pointerId, to);
    if (!other) return this.change(1, from, to);
    // In a pinch, the spot under the other finger stays where it is.
    const spread = ({ x, y }: Point) => Math.hypot(x - other.x, y - other.y) || 1;
    this.change(spread(to) / spread(from), other);
  }

  protected turnWheel(event: WheelEvent): void {
    event.preventDefault();
    this.change(2 ** (-event.deltaY / WHEEL_TRAVEL), this.pointOf(event));
  }

  protected toggle(event: MouseEvent): void {
    if (this.zoom().scale > 1) this.zoom.set(WHOLE);
    else this.change(DOUBLE_TAP_FACTOR, this.pointOf(event));
  }

  private change(factor: number, from: Point, to = from): void {
    this.zoom.update((zoom) => zoomed(zoom, factor, from, to, this.frame.getBoundingClientRect()));
  }

  private pointOf({ clientX, clientY }: MouseEvent): Point {
    const { left, top, width, height } = this.frame.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  }
}
