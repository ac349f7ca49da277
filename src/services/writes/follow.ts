import { ElementRef, inject } from '@angular/core';
import { Navigation } from '../navigation/navigation';
import { follow, type Subject } from './changes';

/**
 * Reads again after each write about a lead or its number, whichever screen made it and however late it was stored, and whenever what is
 * in sight may be out of date, unless it `stays` then. What only others write is about nothing. A screen that is covered
 * hears nothing: it reads anyway when it is entered again.
 */
export function followWrites(
  about: () => Subject | { SITE_ID?: Subject } | undefined,
  readAgain: () => unknown,
  stays = () => false,
): void {
  const navigation = inject(Navigation);
  const part = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const isCovered = () => !!part.closest('[data-screen]') && !navigation.isShowing(part);
  const subject = () => {
    const followed = about();
    return typeof followed === 'object' ? followed.SITE_ID : followed;
  };
  follow({ about: subject, readAgain: () => !isCovered() && readAgain(), ages: () => !stays() });
}
