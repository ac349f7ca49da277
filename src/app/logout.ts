import { inject, Injectable } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { UnsavedEntries } from '@services/navigation/unsaved-entries';
import { LOGOUT_QUESTION, Session } from '@services/session/session';

/** The logout of the side menu, and of Back on the dashboard. The desks have one of their own. */
@Injectable({ providedIn: 'root' })
export class Logout {
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly session = inject(Session);
  private readonly navigation = inject(Navigation);
  private readonly unsaved = inject(UnsavedEntries);

  /** Resolves with whether it was done. */
  async logoutConfirm(confirmed?: () => unknown): Promise<boolean> {
    if (!(await this.dialogs.ask([...this.unsaved.warning(), LOGOUT_QUESTION]))) return false;
    confirmed?.();
    try {
      // Storage is empty before the login screen comes, which fills its form from there.
      await this.loader.during(this.session.logoutApiCall());
    } catch (failure) {
      this.toasts.showFailure(failure);
      return false;
    }
    await this.navigation.startOver();
    return true;
  }
}
