import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { Dialogs } from '../feedback/dialogs';
import { Navigation } from '../navigation/navigation';

export type HomeScreen = 'NotificationPage' | 'LeadcapturePage' | 'DispatchPage';

/** The two questions that the device's Back asks: `onBack(() => rules.askForHome('NotificationPage'))`. */
@Injectable({ providedIn: 'root' })
export class BackRules {
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly outside = inject(OutsideApps);

  async askForHome(home: HomeScreen): Promise<void> {
    if (await this.dialogs.ask([], 'Do you want to go to Home ?')) await this.navigation.openAnew(home);
  }

  async exitApp(): Promise<void> {
    if (await this.dialogs.ask([], 'Do you really want to log off ?')) this.outside.exitApp();
  }
}
