import { inject, Injectable, type Signal, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { followWrites } from '@services/navigation/follow-writes';
import { leaveQuestion } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { type DeskModalName, type DeskModalParams, PopoverService } from '@services/openers/popover.service';
import type { LeadInfo } from '@services/records/leads/lead';
import { concerns, type LeadChange, moves, onLeadStored } from '@services/records/leads/lead-changes';
import { Leads } from '@services/records/leads/leads';
import { whyMoved } from '@services/records/leads/place';
import { UserService } from '@services/session/user.service';
import { OpenView } from '@services/views/open-view';
import { StepUnderWay } from '@services/views/step-under-way';
import type { Submit } from '@services/writes/submitter';

export const takesAway = (change: LeadChange, site: LeadInfo) =>
  concerns(change, site) && moves(change, site);

/**
 * True once the site has moved: a move was stored, or a later look found the site elsewhere. The screen's row
 * is then out of date, so it allows no further step. Call it in the screen's class.
 */
export function whenMoved(site: () => LeadInfo): Signal<boolean> {
  const leads = inject(Leads);
  const user = inject(UserService);
  const hasMoved = signal(false);
  onLeadStored((change) => takesAway(change, site()) && hasMoved.set(true));
  followWrites(site, async () => {
    if (hasMoved()) return;
    const now = await leads.loadLead(site().SITE_ID, site().AGENT_CODE).catch(() => undefined);
    if (now && whyMoved(site(), now, user.USERNAME())) hasMoved.set(true);
  });
  inject(OpenView).setHasMoved(hasMoved);
  return hasMoved.asReadonly();
}

/** The questions and success messages of the desks, whose dialogs have titles. */
@Injectable({ providedIn: 'root' })
export class DeskDialogs {
  static readonly isOfEachView = true;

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
 * Gives a function that asks in a modal why a site goes back to its designer, and closes the screen once the
 * site has gone. `submit` is that screen's `submitter()`, and the screen provides `StepUnderWay`.
 */
export function reasonAsker(submit: Submit) {
  const popovers = inject(PopoverService);
  const dialogs = inject(DeskDialogs);
  const view = inject(OpenView);
  const underWay = inject(StepUnderWay);
  const closeScreen = screenCloser();
  const mayEnd = leaveQuestion({ closes: true, takesAlong: [] });
  return async <Name extends DeskModalName>(
    name: Name,
    params: DeskModalParams<Name>,
    question?: string,
  ): Promise<void> => {
    if (submit.resume() || (question && !(await dialogs.confirm(question)))) return;
    if (view.hasMoved() || !(await mayEnd())) return;
    if ((await popovers.openDeskModal(name, params, 'referback', underWay)) === 'submit') await closeScreen();
  };
}
