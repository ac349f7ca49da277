import { inject } from '@angular/core';
import { stageMove, UPDATING_SITES } from '@services/admin/dispatch/stage-move';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { type Check, firstFailure } from '@services/feedback/submitter';
import { screenReplacer } from '@services/navigation/screen-hooks';

export interface Move {
  stage: 'SITE_CLOSURE' | 'CLOSED';
  /** The first that is closed gives the title of an alert, and nothing is sent. */
  gates: Check[];
  question: string;
  /** What the designer and D&O are told. */
  sentence: string;
  /** Goes out with the notifications. The list opens once it has ended, so it must not reject. */
  sendSms?: () => Promise<unknown>;
}

/** Gives a detail screen its move into or out of the closure: gates, question, update, messages, the closure list. */
export function stageMover(): (site: SiteRecord, move: Move) => Promise<unknown> {
  const sites = inject(Sites);
  const notifications = inject(NotificationSender);
  const dialogs = inject(Dialogs);
  const submit = olderSubmitter();
  const openAnew = screenReplacer();

  async function tellAndMoveOn(site: SiteRecord, { stage, sentence: text, sendSms }: Move): Promise<void> {
    const notice = { from: 'SUPERVISOR', type: 'Others', stage, text } as const;
    void notifications.announce(site, { ...notice, to: 'DESIGNER' });
    const sms = sendSms?.();
    void notifications.announce(site, { ...notice, to: 'DNO' });
    await sms;
    await openAnew('SiteclosurePage');
  }

  return (site, move) => {
    const closedGate = firstFailure(move.gates);
    if (closedGate) return dialogs.notice(closedGate);
    const buttons = [
      { text: 'No', result: false },
      { text: 'Yes', result: true },
    ];
    return submit({
      confirm: () => dialogs.open({ message: move.question, buttons }),
      send: () => sites.update(site, stageMove(move.stage), UPDATING_SITES),
      done: () => tellAndMoveOn(site, move),
    });
  };
}
