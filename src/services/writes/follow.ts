import { DestroyRef, ElementRef, inject } from '@angular/core';
import { Navigation } from '../navigation/navigation';
import { InSight } from './in-sight';
import { type Follower, Writes } from './writes';

/**
 * Reads again after each write about a lead, whichever screen made it and however late it was stored, and whenever what is
 * `InSight` may be out of date, unless it `stays` then. What only others write is about nothing. A screen that is covered
 * hears nothing: it reads anyway when it is entered again.
 */
export function followWrites(
  about: () => string | number | undefined,
  readAgain: () => unknown,
  stays = () => false,
): void {
  const { followers } = inject(Writes);
  const { reads } = inject(InSight);
  const navigation = inject(Navigation);
  const part = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const isCovered = () => !!part.closest('[data-screen]') && !navigation.isShowing(part);
  const follower: Follower = { about, readAgain: () => !isCovered() && readAgain() };
  const read = () => stays() || follower.readAgain();
  followers.add(follower);
  reads.add(read);
  inject(DestroyRef).onDestroy(() => {
    followers.delete(follower);
    reads.delete(read);
  });
}
