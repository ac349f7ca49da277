import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { AlreadyTold } from '../../feedback/toasts';
import { errorText } from '../requests/record-then-step';

/** The question, the error and the tick of the planners' and the carpenters' screens. */
@Injectable({ providedIn: 'root' })
export class VisitPanels {
  private readonly dialogs = inject(Dialogs);

  confirm(message: string): Promise<boolean | undefined> {
    return this.dialogs.open({ message, buttons: [{ text: 'No' }, { text: 'Yes', result: true }] });
  }

  async error(failure: unknown, shows: 'reply' | 'USER_DATA' = 'reply'): Promise<void> {
    if (failure instanceof AlreadyTold) return;
    await this.dialogs.failureAlert(errorText(failure, shows));
  }

  async done(message: string): Promise<void> {
    const cssClass = 'success-alert success-alert-title';
    await this.dialogs.open({
      tick: true,
      message,
      buttons: [{ text: 'Ok' }],
      cssClass,
      backdropDismiss: false,
    });
  }
}
