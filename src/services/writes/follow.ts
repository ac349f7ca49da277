import { DestroyRef, ElementRef, inject } from '@angular/core';
import { Navigation } from '../navigation/navigation';
import { follow, type Subject } from './changes';
import { InSight } from './in-sight';

/**
 * Reads again after each write about a lead, whichever screen made it and however late it was stored, and whenever what is
 * `InSight` may be out of date, unless it `stays` then. What only others write is about nothing. A screen that is covered
 * hears nothing: it reads anyway when it is entered again.
 */
export function followWrites(
  about: () => Subject | undefined,
  readAgain: () => unknown,
  stays = () => false,
): void {
  const { reads } = inject(InSight);
  const navigation = inject(Navigation);
  const part = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const isCovered = () => !!part.closest('[data-screen]') && !navigation.isShowing(part);
  const readInSight = () => !isCovered() && readAgain();
  const read = () => stays() || readInSight();
  follow({ about, readAgain: readInSight });
  reads.add(read);
  inject(DestroyRef).onDestroy(() => reads.delete(read));
}
