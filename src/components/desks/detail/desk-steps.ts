import { inject, Injectable, type Signal, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import type { LeadInfo } from '@services/records/lead';
import { concerns, type LeadChange, moves, onLeadStored } from '@services/records/lead-changes';

export const takesAway = (change: LeadChange, site: LeadInfo) =>
  concerns(change, site) && moves(change, site);

/** True from the moment a hand-over of the site is stored. Its row is out of date then, and must start no other. */
export function whenHandedOver(site: () => LeadInfo): Signal<boolean> {
  const hasLeft = signal(false);
  onLeadStored((change) => takesAway(change, site()) && hasLeft.set(true));
  return hasLeft.asReadonly();
}

/** The desks' questions and success dialogs, which have titles. */
@Injectable({ providedIn: 'root' })
export class DeskDialogs {
  private readonly dialogs = inject(Dialogs);

  async confirm(question: string): Promise<boolean> {
    return (await this.dialogs.ask(question, 'Alert !!')) === true;
  }

  async sucessAlert(message: string): Promise<void> {
    await this.dialogs.open({
      title: 'Success !!',
      message,
      buttons: [{ text: 'OK' }],
      backdropDismiss: false,
    });
  }
}
