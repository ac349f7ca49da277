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
  /** Goes out with the notifications. The list opens once it has ended, so it must not reject. */
  sendSms?: () => Promise<unknown>;
}

/** Gives a detail screen its move into or out of the closure: gates, question, update, messages, the closure list. */
export function closureMover(): (detail: MovingDetail, move: Move) => Promise<unknown> {
  const notifications = inject(NotificationSender);
  const moveSite = stageMover();
  const openAnew = screenReplacer();

  async function tell(site: SiteRecord, { stage, sentence: text, sendSms }: Move): Promise<void> {
    const notice = { from: 'SUPERVISOR', type: 'Others', stage, text } as const;
    void notifications.announce(site, { ...notice, to: 'DESIGNER' });
    const sms = sendSms?.();
    void notifications.announce(site, { ...notice, to: 'DNO' });
    await sms;
  }

  return (detail, move) =>
    moveSite(detail, {
      ...move,
      tell: () => tell(detail.site(), move),
      done: () => openAnew('SiteclosurePage'),
    });
}
