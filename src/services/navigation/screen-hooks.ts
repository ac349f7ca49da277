import { DestroyRef, ElementRef, inject } from '@angular/core';
import { Loader } from '../feedback/loader';
import { whileWanted } from '../requests/send';
import { type AreaName, type Arguments, Navigation, type ScreenName } from './navigation';

function onScreenEvent(type: string, handler: () => unknown): void {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  // The toolkit tells only the screen's own element, and the event doesn't bubble.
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
 * Gives the function that closes the caller's own screen. After a reply or a question that may no longer be the
 * one on top: the person can have gone back meanwhile, or a push message can have opened a lead.
 */
export function screenCloser(): () => Promise<void> {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const navigation = inject(Navigation);
  return () => navigation.close(host);
}

/** Gives the function that tells whether the caller's screen is the one on top. */
export function screenShowing(): () => boolean {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const navigation = inject(Navigation);
  return () => navigation.isShowing(host);
}

/**
 * Gives the function for what a tap reads before it opens something: `const site = await this.forTap(this.read())`. That
 * never comes once the person has left the screen or closed the loader.
 */
export function tapReader(): <Value>(read: Promise<Value>) => Promise<Value> {
  const loader = inject(Loader);
  const isShowing = screenShowing();
  return (read) => {
    const isWanted = loader.untilClosed();
    return whileWanted(read, () => isShowing() && isWanted());
  };
}

/** Gives the function that goes on to a list after a step, unless the caller's screen has been left by then. */
export function screenMover(): (list: AreaName) => Promise<void> {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const navigation = inject(Navigation);
  return (list) => navigation.moveOnTo(list, host);
}

/**
 * Gives the function that ends a step by opening the next screen anew. If the caller's screen has been covered or
 * left by then, it only takes that off the stack.
 */
export function screenReplacer() {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const navigation = inject(Navigation);
  return <Name extends ScreenName>(name: Name, ...params: Arguments<Name>): Promise<void> =>
    navigation.isShowing(host) ? navigation.openAnew(name, ...params) : navigation.close(host);
}
