import { inject } from '@angular/core';
import { type MovingDetail, stageMover } from '@services/admin/sites/stage-mover';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import type { SiteRecord } from '@services/admin/sites/site-record';
import type { Check } from '@services/feedback/submitter';
import { screenReplacer } from '@services/navigation/screen-hooks';

export interface Move {
  stage: 'SITE_CLOSURE' | 'CLOSED';
  /** The first that is closed gives the title of an alert, and nothing is sent. */
  gates: () => Check[];
  question: string;
  /** What the designer and D&O are told. */
  sentence: string;
  /** Goes out with the notifications. It must not reject. */
  sendSms?: () => unknown;
}

/** Gives a detail screen its move into or out of the closure: gates, question, update, messages, the closure list. */
export function closureMover(): (detail: MovingDetail, move: Move) => Promise<unknown> {
  const notifications = inject(NotificationSender);
  const moveSite = stageMover();
  const openAnew = screenReplacer();

  function tell(site: SiteRecord, { stage, sentence: text, sendSms }: Move): void {
    const notice = { from: 'SUPERVISOR', type: 'Others', stage, text } as const;
    void notifications.announce(site, { ...notice, to: 'DESIGNER' });
    sendSms?.();
    void notifications.announce(site, { ...notice, to: 'DNO' });
  }

  return (detail, move) =>
    moveSite(detail, {
      ...move,
      tell: () => tell(detail.site(), move),
      done: () => openAnew('SiteclosurePage'),
    });
}
