import { DestroyRef, ElementRef, inject } from '@angular/core';
import { Navigation } from '../navigation/navigation';
import { type Follower, Writes } from './writes';

/**
 * Reads again after each write about a lead, whichever screen made it and however late it was stored. A screen that
 * is covered hears nothing: it reads anyway when it is entered again.
 */
export function followWrites(about: () => string | number | undefined, readAgain: () => unknown): void {
  const { followers } = inject(Writes);
  const navigation = inject(Navigation);
  const part = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const isCovered = () => !!part.closest('[data-screen]') && !navigation.isShowing(part);
  const follower: Follower = { about, readAgain: () => !isCovered() && readAgain() };
  followers.add(follower);
  inject(DestroyRef).onDestroy(() => followers.delete(follower));
}
