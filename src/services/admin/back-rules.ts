import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { isPlatformNative } from '../device/platform';
import { Dialogs } from '../feedback/dialogs';
import { Navigation } from '../navigation/navigation';
import { Session } from '../session/session';
import { UnsavedEntries } from '../views/unsaved-entries';

export type HomeScreen = 'NotificationPage' | 'LeadcapturePage' | 'DispatchPage';

/**
 * What the device's Back asks on a list: whether to go to a home screen, or to leave the app. Use it in
 * `onBack(() => rules.askForHome('NotificationPage'))`.
 */
@Injectable({ providedIn: 'root' })
export class BackRules {
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly outside = inject(OutsideApps);
  private readonly session = inject(Session);
  private readonly unsaved = inject(UnsavedEntries);

  async askForHome(home: HomeScreen): Promise<void> {
    if (await this.dialogs.ask([], 'Do you want to go to Home ?')) await this.navigation.returnTo(home);
  }

  /** Closes the app on a phone. A browser can't close its tab by code, so there the user is signed out. */
  async exitApp(): Promise<void> {
    if (!(await this.dialogs.ask(this.unsaved.warning(), 'Do you really want to log off ?'))) return;
    if (isPlatformNative) return this.outside.exitApp();
    await this.session.logoutLocally();
    await this.navigation.startOver();
  }
}
