export const lowWindow = () => matchMedia('(orientation: landscape) and (height < 450px)');

/**
 * In a very low window the whole screen scrolls, and not only its content: see `.in-low-window`. When a phone
 * is turned, or its keyboard opens or closes, this keeps the place to which the screen was scrolled. Covered
 * screens follow when they show again.
 */
export function followHeight(stack: HTMLElement): void {
  const low = lowWindow();
  let screen: HTMLElement | undefined;

  const follow = () => {
    if (!screen || screen.classList.contains('in-low-window') === low.matches) return;
    const content = screen.querySelector('ion-content')?.shadowRoot?.querySelector('[part=scroll]');
    const [from, to] = low.matches ? [content, screen] : [screen, content];
    const place = from?.scrollTop ?? 0;
    screen.classList.toggle('in-low-window', low.matches);
    to?.scrollTo(0, place);
  };
  low.addEventListener('change', follow);
  stack.addEventListener(
    'ionViewWillEnter',
    ({ target }) => {
      const entered = target as HTMLElement;
      if (!entered.dataset['screen']) return;
      screen = entered;
      follow();
    },
    { capture: true },
  );
}
