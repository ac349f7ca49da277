import { isPlatformNative } from '@services/device/platform';
import { presentDay } from '@services/values/present-day';

/** Takes the splash screen away once the first screen stands. */
export async function showApp(): Promise<void> {
  if (!isPlatformNative) return;
  const { SplashScreen } = await import('@capacitor/splash-screen');
  await SplashScreen.hide();
}

let mayWarn = true;

/**
 * The tabs of a browser share its storage, and so one user. When another tab signs that user out, or somebody else in,
 * this one starts anew.
 */
export function followOtherTabs(): void {
  // What was typed belongs to the last user, so nothing is asked.
  const startAnew = () => {
    mayWarn = false;
    location.reload();
  };
  addEventListener('storage', ({ key, newValue }) => {
    const isLogout = key === null || (key === 'CapacitorStorage.DESIGNATION' && newValue === null);
    if (isLogout || key === 'CapacitorStorage.PCode') startAnew();
  });
  // A page that the browser had put aside has heard nothing meanwhile.
  addEventListener('pageshow', ({ persisted }) => persisted && startAnew());
}

/** Notices a new day. A device that has slept runs its timers late, but tells when somebody looks at it again. */
export function followDay(): void {
  const renew = () => presentDay.set(new Date().toDateString());
  setInterval(renew, 60_000);
  document.addEventListener('visibilitychange', renew);
}

/** Has the browser ask before a reload or a closed tab loses something. A phone would ask before each call, too. */
export function warnBeforeUnload(losesSomething: () => boolean): void {
  if (isPlatformNative) return;
  addEventListener('beforeunload', (event) => mayWarn && losesSomething() && event.preventDefault());
}

/**
 * A key that is held too long would answer the question that it has opened. Only in a text it may repeat itself. One that
 * writes a word with an input method is that method's own.
 */
export function ignoreStrayKeys(): void {
  let pressedIn: EventTarget | null;
  const heed = (event: KeyboardEvent) => {
    if (event.isComposing) return event.stopImmediatePropagation();
    if (!event.repeat) pressedIn = event.target;
    const isTyping = event.target === pressedIn && event.target instanceof HTMLTextAreaElement;
    if (!event.repeat || isTyping || !['Enter', 'Escape'].includes(event.key)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  addEventListener('keydown', heed, { capture: true });
}

/**
 * Whoever draws over a text wants to copy it, so the click in which that ends opens nothing. A few pixels or two letters are
 * a hand that slipped. A click by a key has no detail, and always counts.
 */
export function letTextsBeCopied(): void {
  let from = { x: 0, y: 0 };
  const heed = (event: MouseEvent) => {
    const isDrawn = event.detail && Math.hypot(event.x - from.x, event.y - from.y) > 8;
    const selection = getSelection();
    const isHere = (event.target as Node).contains(selection?.anchorNode ?? null);
    if (isDrawn && isHere && String(selection).length > 2) event.stopPropagation();
  };
  addEventListener('mousedown', (event) => (from = event), { capture: true });
  addEventListener('click', heed, { capture: true });
}

/** Hears the device's back button, and a browser's Back. */
export function onBackPress(handler: () => void): void {
  document.addEventListener('backbutton', handler);
  if (isPlatformNative) return;

  // Screens have no addresses. The app stands on a history entry of its own, and returns to it at each Back.
  const isOnOwnEntry = () => history.state === 'app';
  const enter = () => isOnOwnEntry() || history.pushState('app', '');
  // Browsers skip an entry that was added before the person did anything.
  for (const type of ['click', 'keyup']) addEventListener(type, enter, { once: true, capture: true });
  addEventListener('popstate', () => {
    if (isOnOwnEntry()) return;
    history.forward();
    handler();
  });
}
