import { inject } from '@angular/core';
import { stageMover } from '@services/admin/sites/stage-mover';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { screenReplacer } from '@services/navigation/screen-hooks';
/** Gives a detail screen its move into or out of the closure: gates, question, update, messages, the closure list. */
export function closureMover() {
    const notifications = inject(NotificationSender);
    const moveSite = stageMover();
    const openAnew = screenReplacer();
    async function tellAndMoveOn(site, { stage, sentence: text, sendSms }) {
        const notice = { from: 'SUPERVISOR', type: 'Others', stage, text };
        void notifications.announce(site, { ...notice, to: 'DESIGNER' });
        const sms = sendSms?.();
        void notifications.announce(site, { ...notice, to: 'DNO' });
        await sms;
        await openAnew('SiteclosurePage');
    }
    return (site, move) => moveSite(site, { ...move, done: () => tellAndMoveOn(site, move) });
}
