import { ElementRef, inject } from '@angular/core';
import { follow, type Subject } from '../writes/changes';
import { Navigation } from './navigation';

/** The subject of data that only other people change. It is read again after an absence from the app. */
export const OTHERS = 'others';

/**
 * Reads again after each write about a site or a list, whichever screen it comes from. It also reads again after
 * an absence from the app, unless `stays` gives true. A screen that is covered doesn't read: it does so anyway
 * when it is entered again.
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
