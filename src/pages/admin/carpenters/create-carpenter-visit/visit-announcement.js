import { inject } from '@angular/core';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { SiteSms } from '@services/admin/notifications/site-sms';
import { slashedDay, withSeconds } from '@services/admin/planner/visit-plan-record';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { FETCHING_SITE } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { AlreadyTold } from '@services/feedback/toasts';
import { Lookup } from '@services/requests/lookup';
import { textOf } from '@services/values/held';
import { MISC_INSTALLATION } from './carpenter-visit-rules';
const FAILED = FETCHING_SITE.failure;
/** Who hears of a carpenter's visit to the chosen site, and the messages to them. Create it in the form's class. */
export class VisitAnnouncement {
    callersSite;
    sites = inject(Sites);
    sms = inject(SiteSms);
    notifications = inject(NotificationSender);
    dialogs = inject(Dialogs);
    errorPanel = inject(ErrorPanel);
    loader = inject(Loader);
    /** Null for a site that the service doesn't know. */
    addressees = new Lookup();
    chosen = '';
    constructor(callersSite) {
        this.callersSite = callersSite;
    }
    /** Forgets the site that was chosen before, and any reply for it that is still on its way. */
    GetPageLoadData(SITE_ID) {
        this.chosen = SITE_ID;
        return this.addressees.load(async () => {
            const own = String(this.callersSite()?.SITE_ID) === SITE_ID ? this.callersSite() : undefined;
            const site = (await this.sites.reload({ SITE_ID })) ?? own;
            return site && this.chosen === SITE_ID
                ? { site, people: await this.sms.getZivavUserDetails(site) }
                : null;
        }, (failure) => this.errorPanel.show(failure, FAILED));
    }
    /** Reads what is still missing. No visit is stored that could not be announced: a failure is told, and rejects. */
    async needAddressees() {
        const known = this.addressees.value() ?? (await this.loader.during(this.GetPageLoadData(this.chosen)));
        if (known === null)
            void this.dialogs.notice(FAILED, 'This site could not be found.');
        if (!known)
            throw new AlreadyTold(FAILED);
        return known;
    }
    /** The visit is stored by now: each failure is told, and it never rejects. */
    async announce({ site, people }, visit) {
        const notice = {
            from: 'SUPERVISOR',
            to: 'DNO',
            type: 'Others',
            text: 'Carpenter assigned to a Site',
        };
        await this.notifications.announce(site, notice);
        if (!['DISPATCH', 'INSTALLATION'].includes(textOf(site.CURRENT_STAGE)))
            return;
        const milestone = {
            ACTION: visit.visitReason === MISC_INSTALLATION ? 'MISCELLANEOUS_CARPENTER_ASSIGNED' : 'CARPENTER_ASSIGNED',
            start: `${slashedDay(visit.fromDate)} ${withSeconds(visit.fromTime)}`,
            carpenter: {
                name: visit.carpenter?.CARPENTER_NAME ?? '',
                mobile: visit.carpenter?.CARPENTER_MOBILE ?? '',
            },
        };
        await this.sms.sendSms(site, milestone, people);
    }
}
