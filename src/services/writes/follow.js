import { DestroyRef, ElementRef, inject } from '@angular/core';
import { Navigation } from '../navigation/navigation';
import { Writes } from './writes';
/**
 * Reads again after each write about a lead, whichever screen made it and however late it was stored. A screen that
 * is covered hears nothing: it reads anyway when it is entered again. The steps on a screen that follows a lead begin
 * only once nothing else about that lead is on its way.
 */
export function followWrites(about, readAgain) {
    const { followers } = inject(Writes);
    const navigation = inject(Navigation);
    const part = inject(ElementRef).nativeElement;
    const isCovered = () => !!part.closest('[data-screen]') && !navigation.isShowing(part);
    const follower = { part, about, readAgain: () => !isCovered() && readAgain() };
    followers.add(follower);
    inject(DestroyRef).onDestroy(() => followers.delete(follower));
}
