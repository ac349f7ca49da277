import { inject } from '@angular/core';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { type Move, type MovingDetail, stageMover } from '@services/admin/sites/stage-mover';
import { screenReplacer } from '@services/navigation/screen-hooks';

interface ClosureMove extends Omit<Move, 'tell' | 'done'> {
  /** The text of the notifications to the designer and the D&O team. */
  sentence: string;
  /** Sends text messages along with the notifications. It must not reject. */
  sendSms?: () => unknown;
}

/**
 * Gives the function that moves a site into or out of the closure. It checks the gates, asks the question,
 * updates the site, tells others, and opens the closure list.
 */
export function closureMover(): (detail: MovingDetail, move: ClosureMove) => Promise<unknown> {
  const notifications = inject(NotificationSender);
  const moveSite = stageMover();
  const openAnew = screenReplacer();

  return (detail, { sentence: text, sendSms, ...move }) =>
    moveSite(detail, {
      ...move,
      tell: () => {
        const notice = { from: 'SUPERVISOR', type: 'Others', stage: move.stage, text } as const;
        void notifications.announce(detail.site(), { ...notice, to: 'DESIGNER' });
        sendSms?.();
        void notifications.announce(detail.site(), { ...notice, to: 'DNO' });
      },
      done: () => openAnew('SiteclosurePage'),
    });
}
