import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { isPlatformNative } from '../device/platform';
import { Dialogs } from '../feedback/dialogs';
import { Navigation } from '../navigation/navigation';
import { Session } from '../session/session';
import { UnsavedEntries } from '../views/unsaved-entries';

export type HomeScreen = 'NotificationPage' | 'LeadcapturePage' | 'DispatchPage';

/** The two questions that the device's Back asks: `onBack(() => rules.askForHome('NotificationPage'))`. */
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

  /** A browser tab can't be closed from within, so there it ends where the next start would begin: at the login. */
  async exitApp(): Promise<void> {
    if (!(await this.dialogs.ask(this.unsaved.warning(), 'Do you really want to log off ?'))) return;
    if (isPlatformNative) return this.outside.exitApp();
    await this.session.logoutLocally();
    await this.navigation.startOver();
  }
}
