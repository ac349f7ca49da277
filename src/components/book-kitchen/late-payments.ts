import { inject } from '@angular/core';
import { AppEvents } from '@services/events/app-events';
import { onLateEvent, screenShowing } from '@services/navigation/screen-hooks';

/**
 * Gives the function to call once a payment is stored. If the caller's screen was left before that, the one that
 * shows by now may have read "not collected", and would take the payment a second time.
 */
export function latePaymentTeller(): () => void {
  const events = inject(AppEvents);
  const isShowing = screenShowing();
  return () => {
    if (!isShowing()) events.publish('paymentStoredLate');
  };
}

/** For a screen that shows payments. One that is covered reads them anyway when it is entered again. */
export function onLatePayment(readAgain: () => unknown): void {
  onLateEvent('paymentStoredLate', readAgain);
}
