import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '@services/device/outside-apps';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Navigation } from '@services/navigation/navigation';
import { HttpHelper } from '@services/requests/http-helper';
import { AdminUser } from '@services/session/admin-user';
import { UserService } from '@services/session/user.service';
import { environment } from '@services/settings/environment';
import { Logout } from '../logout';
import { SignIn } from './sign-in';

/**
 * Asks a user to sign in again when the password has changed or expired while the app was open. The dialog
 * opens above the screens, so that nothing typed there is lost.
 */
@Injectable({ providedIn: 'root' })
export class SignInAgain {
  private readonly signIn = inject(SignIn);
  private readonly logout = inject(Logout);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly navigation = inject(Navigation);
  private readonly outside = inject(OutsideApps);
  private readonly user = inject(UserService);
  private readonly admin = inject(AdminUser);
  private readonly http = inject(HttpHelper);
  private asking?: { generation: number; answer: Promise<boolean> };

  /** Resolves with whether the user has signed in again. Several refused requests share one question. */
  ask(): Promise<boolean> {
    const isSignedIn = !!this.user.USERNAME() || this.admin.isSignedIn();
    if (!isSignedIn || this.navigation.showing()?.name === 'LoginPage') return Promise.resolve(false);
    // The loader of the refused request would cover the question.
    this.loader.dismissLoader();
    const generation = this.http.currentGeneration;
    // After a logout, an older question has been closed and will never be answered, so a new one opens.
    if (this.asking?.generation !== generation)
      this.asking = { generation, answer: this.open().finally(() => (this.asking = undefined)) };
    return this.asking.answer;
  }

  /** Shows the dialog until the user has signed in or logged out. */
  private async open(): Promise<boolean> {
    const isDone = await this.dialogs.open<boolean>({
      title: 'Please sign in again',
      message: 'Your password has changed or run out. What you have typed stays as it is.',
      inputs: [{ name: 'password', label: 'Password', type: 'password', maxlength: 20 }],
      buttons: [
        { text: 'Reset Password', handler: () => this.resetPassword() },
        { text: 'Log Out', result: false },
        { text: 'Login', result: true, handler: ({ password = '' }) => this.signIn.renew(password) },
      ],
      backdropDismiss: false,
    });
    if (isDone) this.logout.giveUp();
    return (
      isDone || ((await this.logout.logoutConfirm(undefined, 'in place of a sign-in')) ? false : this.open())
    );
  }

  private resetPassword(): false {
    this.outside.openInBrowser(environment.passwordPortalURL);
    return false;
  }
}
