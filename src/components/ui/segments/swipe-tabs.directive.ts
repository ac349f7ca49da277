import { Directive, ElementRef, inject, input, model, output } from '@angular/core';

const MIN_DISTANCE = 60;
/** A swipe from this close to the left edge draws the side menu out, or is the phone's Back. */
const MENU_EDGE = 50;

/** Turns a horizontal swipe into a move to the next or previous tab. */
@Directive({ selector: '[swipeSegment]' })
export class SwipeTabsDirective<Value> {
  readonly tabsList = input.required<readonly Value[]>();
  readonly currentTab = model.required<Value>();
  readonly tabChanged = output<Value>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private start?: Touch;

  constructor() {
    // Passive, which a host listener can't be: scrolling must not wait for these.
    this.host.addEventListener('touchstart', (event) => this.begin(event), { passive: true });
    this.host.addEventListener('touchend', (event) => this.swipeHandler(event), { passive: true });
  }

  private begin(event: TouchEvent): void {
    const path = event.composedPath();
    const touched = path.slice(0, path.indexOf(this.host)).filter((node) => node instanceof HTMLElement);
    const [touch, second] = event.touches;
    this.start =
      touch && !second && touch.clientX > MENU_EDGE && !touched.some(takesSwipe) ? touch : undefined;
  }

  private swipeHandler({ changedTouches: [end] }: TouchEvent): void {
    if (!this.start || !end) return;
    const across = end.clientX - this.start.clientX;
    const down = end.clientY - this.start.clientY;
    if (Math.abs(across) < Math.max(MIN_DISTANCE, 2 * Math.abs(down))) return;

    const tab = this.tabsList()[this.tabsList().indexOf(this.currentTab()) - Math.sign(across)];
    if (tab === undefined) return;
    this.currentTab.set(tab);
    this.tabChanged.emit(tab);
  }
}

/** An inner set of tabs, a text that is being edited, or something that scrolls sideways. */
function takesSwipe(element: HTMLElement): boolean {
  return (
    element.matches('[swipeSegment], input:focus, textarea:focus') ||
    (element.scrollWidth > element.clientWidth && getComputedStyle(element).overflowX === 'auto')
  );
}
