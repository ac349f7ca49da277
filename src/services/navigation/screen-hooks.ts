import { DestroyRef, ElementRef, inject } from '@angular/core';
import { Loader } from '../feedback/loader';
import { whileWanted } from '../requests/send';
import { type AreaName, type Arguments, Navigation, type ScreenName } from './navigation';

function onScreenEvent(type: string, handler: () => unknown): void {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  // Ionic sends the event only to the screen's own element, and it doesn't bubble.
  const listener = ({ target }: Event) => (target as HTMLElement).contains(host) && void handler();
  document.addEventListener(type, listener, { capture: true });
  inject(DestroyRef).onDestroy(() => document.removeEventListener(type, listener, { capture: true }));
}

/** Runs each time the screen comes to the top, also on return to it. For screens and the parts they embed. */
export function onScreenEnter(handler: () => unknown): void {
  onScreenEvent('ionViewWillEnter', handler);
}

/** Runs each time the screen is closed or covered by another. */
export function onScreenLeave(handler: () => unknown): void {
  onScreenEvent('ionViewWillLeave', handler);
}

/**
 * Gives a function that closes the caller's own screen. Use it after a reply or a question: the user can
 * have gone back by then, or a push message can have opened a lead, so another screen may be on top.
 */
export function screenCloser(): () => Promise<void> {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const navigation = inject(Navigation);
  return () => navigation.close(host);
}

/** Gives a function that tells whether the caller's screen is the one on top. */
export function screenShowing(): () => boolean {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const navigation = inject(Navigation);
  return () => navigation.isShowing(host);
}

/**
 * Gives a function for what a tap has to read before it opens something:
 * `const site = await this.forTap(this.read())`. The result never comes if the user has left the screen or
 * closed the loader by then.
 */
export function tapReader(): <Value>(read: Promise<Value>) => Promise<Value> {
  const loader = inject(Loader);
  const isShowing = screenShowing();
  return (read) => {
    const isWanted = loader.untilClosed();
    return whileWanted(read, () => isShowing() && isWanted());
  };
}

/** Gives a function that goes on to a list after a step, unless the caller's screen has been left by then. */
export function screenMover(): (list: AreaName) => Promise<void> {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const navigation = inject(Navigation);
  return (list) => navigation.moveOnTo(list, host);
}

/**
 * Gives a function that ends a step by opening the next screen anew. If the caller's screen has been covered
 * or left by then, it only closes that.
 */
export function screenReplacer() {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const navigation = inject(Navigation);
  return <Name extends ScreenName>(name: Name, ...params: Arguments<Name>): Promise<void> =>
    navigation.isShowing(host) ? navigation.openAnew(name, ...params) : navigation.close(host);
}
