import { inject, Injectable, type Signal, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { StepUnderWay } from '@services/feedback/step-under-way';
import {
  type DeskModalName,
  type DeskModalParams,
  PopoverService,
} from '@services/navigation/popover.service';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/leads/lead';
import { concerns, type LeadChange, moves, onLeadStored } from '@services/records/leads/lead-changes';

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

/**
 * Gives the function that asks in a desk's modal why a site goes back to its designer, and closes the screen once
 * it has gone. That screen provides `StepUnderWay`.
 */
export function reasonAsker() {
  const popovers = inject(PopoverService);
  const underWay = inject(StepUnderWay);
  const closeScreen = screenCloser();
  return async <Name extends DeskModalName>(name: Name, params: DeskModalParams<Name>): Promise<void> => {
    if ((await popovers.openDeskModal(name, params, 'referback', underWay)) === 'submit') await closeScreen();
  };
}
