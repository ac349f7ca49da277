import { Directive, ElementRef, inject, input, model, output } from '@angular/core';

const MIN_DISTANCE = 60;
/** A swipe that starts closer to the left edge opens the side menu, or is the phone's Back. */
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
    // Passive, so that scrolling doesn't wait for these listeners. Those in `host` can't be passive.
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

/** Whether an element needs swipes itself: inner tabs, an edited text, or a part that scrolls sideways. */
function takesSwipe(element: HTMLElement): boolean {
  return (
    element.matches('[swipeSegment], input:focus, textarea:focus') ||
    (element.scrollWidth > element.clientWidth && getComputedStyle(element).overflowX === 'auto')
  );
}
