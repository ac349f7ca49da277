import { DestroyRef, inject, Injectable } from '@angular/core';

type AppEvent = 'UpdateBurgerMenuCounter' | 'getMenu' | 'iFrameClosed' | 'numberRefused';

/** The app-wide event bus. Handlers run at once, in the order in which they subscribed. */
@Injectable({ providedIn: 'root' })
export class AppEvents {
  private readonly bus = new EventTarget();

  publish(event: AppEvent): void {
    this.bus.dispatchEvent(new Event(event));
  }

  /** Returns the function that ends the subscription. */
  subscribe(event: AppEvent, handler: () => void): () => void {
    this.bus.addEventListener(event, handler);
    return () => this.bus.removeEventListener(event, handler);
  }

  /** Has the side menu read its counters anew. Call it after each change that affects one of them. */
  refreshMenuCounter(): void {
    this.publish('UpdateBurgerMenuCounter');
  }
}

/** Subscribes for as long as the calling component or service lives. */
export function onAppEvent(event: AppEvent, handler: () => unknown): void {
  inject(DestroyRef).onDestroy(inject(AppEvents).subscribe(event, () => void handler()));
}
