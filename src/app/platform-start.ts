import { isPlatformNative } from '@services/device/platform';
import { presentDay } from '@services/values/present-day';

/** Hides the splash screen of the installed app. Call it once the first screen is drawn. */
export async function showApp(): Promise<void> {
  if (!isPlatformNative) return;
  const { SplashScreen } = await import('@capacitor/splash-screen');
  await SplashScreen.hide();
}

let mayWarn = true;

/**
 * Reloads the app when another tab of the browser logs the user out, or signs somebody else in. All tabs
 * share one storage, and so one user.
 */
export function followOtherTabs(): void {
  // The browser must not ask about unsaved entries here, since they belong to the last user.
  const startAnew = () => {
    mayWarn = false;
    location.reload();
  };
  addEventListener('storage', ({ key, newValue }) => {
    const isLogout = key === null || (key === 'CapacitorStorage.DESIGNATION' && newValue === null);
    if (isLogout || key === 'CapacitorStorage.PCode') startAnew();
  });
  // A page that the browser had suspended has missed such changes, so it always starts anew.
  addEventListener('pageshow', ({ persisted }) => persisted && startAnew());
}

/**
 * Notices a new day. That is also checked when the app comes back into view, since a device that has slept
 * runs its timers late.
 */
export function followDay(): void {
  const renew = () => presentDay.set(new Date().toDateString());
  setInterval(renew, 60_000);
  document.addEventListener('visibilitychange', renew);
}

/**
 * Lets the browser ask before a reload or a closed tab loses entries. A phone would also ask before each
 * call, so there it doesn't.
 */
export function warnBeforeUnload(losesSomething: () => boolean): void {
  if (isPlatformNative) return;
  addEventListener('beforeunload', (event) => mayWarn && losesSomething() && event.preventDefault());
}

/**
 * Ignores the repeats of an Enter or Escape that is held down, except in a text area: they would answer the
 * question that the key has just opened. Keys of an input method are left to it.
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
 * Ignores the click at the end of selecting a text, so that people can copy from what opens at a tap. A shift of a
 * few pixels or two selected letters still count as a click, and so does a key, whose click has no `detail`.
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

/** Calls the handler for the device's back button, and for Back in a browser. */
export function onBackPress(handler: () => void): void {
  document.addEventListener('backbutton', handler);
  if (isPlatformNative) return;

  // Screens have no addresses. So the app adds one entry to the history, and returns to it at each Back.
  const isOnOwnEntry = () => history.state === 'app';
  const enter = () => isOnOwnEntry() || history.pushState('app', '');
  // Added at the first click or key: browsers skip an entry added before the user did anything.
  for (const type of ['click', 'keyup']) addEventListener(type, enter, { once: true, capture: true });
  addEventListener('popstate', () => {
    if (isOnOwnEntry()) return;
    history.forward();
    handler();
  });
}
