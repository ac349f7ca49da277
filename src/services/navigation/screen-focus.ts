import { showScreenName } from '../views/screen-name';

const IN_FRONT = 'ion-modal, ion-popover, ion-menu';

/** Where the focus was when the user left a screen. Until they return, a list can draw its rows anew. */
interface Place {
  element: HTMLElement;
  /** Its place among the elements with the same text, such as the hearts of all rows. */
  position: number;
}

const alike = (screen: HTMLElement, { tagName, textContent, ariaLabel }: HTMLElement) =>
  [...screen.querySelectorAll<HTMLElement>(tagName)].filter(
    (other) => other.textContent === textContent && other.ariaLabel === ariaLabel,
  );

/**
 * After Back, returns the focus to where it was. On a new screen it starts at the heading, which a screen
 * reader then says. The heading also becomes the title of the tab.
 */
export function keepFocus(stack: HTMLElement): void {
  const places = new WeakMap<HTMLElement, Place>();
  let screen: HTMLElement | undefined;
  /** True until the user does something. Until then, an element that appears late still gets the focus. */
  let isArriving = false;

  const arrive = () => {
    const heading = screen?.querySelector('h1');
    if (!screen || !heading) return;
    showScreenName(heading.textContent.trim());

    const place = places.get(screen);
    const current = document.activeElement;
    const isTaken = current !== heading && current !== place?.element && screen.contains(current);
    if (!isArriving || isTaken || current?.closest(IN_FRONT)) return;
    if (place && !place.element.isConnected)
      place.element = alike(screen, place.element)[place.position] ?? place.element;
    heading.tabIndex = -1;
    // An element that has gone or is disabled doesn't take the focus. Then the heading gets it.
    for (const start of [place?.element, heading]) {
      if (start !== document.activeElement) start?.focus({ preventScroll: start === heading });
      if (start === document.activeElement) break;
    }
  };
  const watch = new MutationObserver(arrive);

  const on = (type: string, handler: (target: HTMLElement) => void) =>
    stack.addEventListener(type, ({ target }) => handler(target as HTMLElement), { capture: true });
  on('ionViewWillLeave', (left) => {
    const element = document.activeElement as HTMLElement;
    if (element !== left && left.contains(element))
      places.set(left, { element, position: alike(left, element).indexOf(element) });
  });
  on('ionViewDidEnter', (entered) => {
    if (!entered.dataset['screen']) return;
    screen = entered;
    isArriving = true;
    watch.disconnect();
    watch.observe(screen, {
      subtree: true,
      childList: true,
      characterData: true,
      attributeFilter: ['disabled', 'hidden'],
    });
    arrive();
  });
  for (const type of ['keydown', 'pointerdown'])
    addEventListener(type, () => (isArriving = false), { capture: true });

  // The heading lies outside the part that scrolls, so these keys would do nothing there.
  const scroll = ({ key, target }: KeyboardEvent) => {
    const scroller = screen
      ?.querySelector('ion-content')
      ?.shadowRoot?.querySelector<HTMLElement>('[part=scroll]');
    if (!scroller || target !== screen?.querySelector('h1') || !/^( |Arrow|Page|Home|End)/.test(key)) return;
    scroller.tabIndex = -1;
    scroller.style.outline = 'none';
    scroller.focus({ preventScroll: true });
  };
  addEventListener('keydown', scroll, { capture: true });

  // The side menu gives up the focus only after this event.
  document.addEventListener('ionDidClose', () =>
    setTimeout(() => {
      if (isArriving) arrive();
      else if (document.activeElement === document.body)
        screen?.querySelector<HTMLElement>('[aria-label="Menu"]')?.focus();
    }),
  );
}
