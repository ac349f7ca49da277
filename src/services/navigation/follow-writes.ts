import { ElementRef, inject } from '@angular/core';
import { follow, type Subject } from '../writes/changes';
import { Navigation } from './navigation';

/** For what only others write: it is read again when it may be out of date. */
export const OTHERS = 'others';

/**
 * Reads again after each write about a site or a list, whichever screen made it and however late it was stored, and whenever
 * what is in sight may be out of date, unless it `stays` then. A screen that is covered hears nothing: it reads anyway when
 * it is entered again.
 */
export function followWrites(
  about: Subject | (() => Subject | { SITE_ID: Subject } | undefined),
  readAgain: () => unknown,
  stays = () => false,
): void {
  const navigation = inject(Navigation);
  const part = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const isCovered = () => !!part.closest('[data-screen]') && !navigation.isShowing(part);
  const subject = () => {
    const shown = typeof about === 'function' ? about() : about;
    return typeof shown === 'object' ? shown.SITE_ID : shown;
  };
  follow({ about: subject, readAgain: () => !isCovered() && readAgain(), ages: () => !stays() });
}
