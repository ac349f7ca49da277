import { Directive, ElementRef, inject, input, model, output } from '@angular/core';

const MIN_DISTANCE = 60;
/** A swipe from this close to the left edge opens the side menu, or is the phone's Back. */
export const MENU_EDGE = 50;

/** Turns a horizontal swipe into a move to the next or previous tab. */
@Directive({ selector: '[swipeSegment]' })
export class SwipeTabsDirective<Value> {
  readonly tabsList = input.required<readonly Value[]>();
  readonly currentTab = model.required<Value>();
  readonly tabChanged = output<Value>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    onSwipe(host, (direction, { clientX, target }) => {
      const innermost = (target as Element).closest('[swipeSegment]');
      if (clientX > MENU_EDGE && innermost === host) this.swipeHandler(direction);
    });
  }

  private swipeHandler(direction: number): void {
    const tab = this.tabsList()[this.tabsList().indexOf(this.currentTab()) - direction];
    if (tab === undefined) return;
    this.currentTab.set(tab);
    this.tabChanged.emit(tab);
  }
}

/** Hears each horizontal swipe within an element: where it started, and 1 for one to the right or -1 to the left. */
export function onSwipe(host: HTMLElement, swiped: (direction: number, start: Touch) => void): void {
  let start: Touch | undefined;
  const begin = (event: TouchEvent) => {
    const path = event.composedPath();
    const touched = path.slice(0, path.indexOf(host)).filter((node) => node instanceof HTMLElement);
    const [touch, second] = event.touches;
    start = touch && !second && !touched.some(takesSwipe) ? touch : undefined;
  };
  const end = ({ changedTouches: [touch] }: TouchEvent) => {
    if (!start || !touch) return;
    const across = touch.clientX - start.clientX;
    const down = touch.clientY - start.clientY;
    if (Math.abs(across) >= Math.max(MIN_DISTANCE, 2 * Math.abs(down))) swiped(Math.sign(across), start);
  };
  // Passive, which a host listener can't be: scrolling must not wait for these.
  host.addEventListener('touchstart', begin, { passive: true });
  host.addEventListener('touchend', end, { passive: true });
}

/** A text that is being edited, a map, or something that scrolls sideways. */
function takesSwipe(element: HTMLElement): boolean {
  return (
    element.matches('app-map, input:focus, textarea:focus') ||
    (element.scrollWidth > element.clientWidth && getComputedStyle(element).overflowX === 'auto')
  );
}
