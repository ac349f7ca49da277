import { inject, Injectable } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { LOGOUT_QUESTION, Session } from '@services/session/session';
import { UnsavedEntries } from '@services/views/unsaved-entries';

/** The logout of the side menu, and of Back on the dashboard. The desks have one of their own. */
@Injectable({ providedIn: 'root' })
export class Logout {
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly session = inject(Session);
  private readonly navigation = inject(Navigation);
  private readonly unsaved = inject(UnsavedEntries);

  /** Cancels a logout that is under way, for a user who has signed in again instead. */
  giveUp: () => void = () => undefined;

  /** Resolves with whether it was done. With a `key`, the question also opens above the same one. */
  async logoutConfirm(confirmed?: () => unknown, key?: string): Promise<boolean> {
    const message = [...this.unsaved.warning(), LOGOUT_QUESTION];
    const buttons = [{ text: 'NO' }, { text: 'YES', result: true }];
    if (!(await this.dialogs.open({ message, buttons, key }))) return false;
    confirmed?.();
    const attempt = new AbortController();
    this.giveUp = () => attempt.abort();
    this.loader.closed.addEventListener('abort', this.giveUp);
    try {
      // Storage must be empty before the login screen opens, since that fills its form from there.
      await this.loader.during(this.session.logoutApiCall(attempt.signal));
    } catch (failure) {
      if (!attempt.signal.aborted) this.toasts.showFailure(failure);
      else {
        this.toasts.showToast('You have not been logged out.');
        // The service may already have forgotten the device. This request tells it the device again.
        void this.session.updateMenuCounter();
      }
      return false;
    }
    await this.navigation.startOver();
    return true;
  }
}
