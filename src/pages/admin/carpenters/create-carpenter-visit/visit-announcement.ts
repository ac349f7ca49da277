import { inject } from '@angular/core';
import { NotificationSender } from '@services/admin/notifications/notification-sender';
import { SiteSms } from '@services/admin/notifications/site-sms';
import { slashedDay, withSeconds } from '@services/admin/planner/visit-plan-record';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { FETCHING_SITE } from '@services/admin/sites/site-looks';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { AlreadyTold } from '@services/feedback/toasts';
import { Lookup } from '@services/requests/lookup';
import { textOf } from '@services/values/held';
import { type CarpenterVisit, MISC_INSTALLATION } from './carpenter-visit-rules';

const FAILED = FETCHING_SITE.failure;

/** The site chosen for a carpenter's visit, and the messages about it. Create it in the form's class. */
export class VisitAnnouncement {
  private readonly sites = inject(Sites);
  private readonly sms = inject(SiteSms);
  private readonly notifications = inject(NotificationSender);
  private readonly dialogs = inject(Dialogs);
  private readonly errorPanel = inject(ErrorPanel);
  private readonly loader = inject(Loader);
  /** Null for a site that the service doesn't know. */
  private readonly site = new Lookup<SiteRecord | null>();

  constructor(private readonly callersSite: () => SiteRecord | undefined) {}

  /** Reads the chosen site. A late reply about a site that was chosen before no longer counts. */
  GetPageLoadData(SITE_ID: string): Promise<SiteRecord | null | undefined> {
    return this.site.load(
      async () => {
        const own = String(this.callersSite()?.SITE_ID) === SITE_ID ? this.callersSite() : undefined;
        return (await this.sites.reload({ SITE_ID })) ?? own ?? null;
      },
      (failure) => this.errorPanel.show(failure, FAILED),
    );
  }

  /**
   * Gives the chosen site, and reads it again if that has failed. A failure shows an alert and rejects, since
   * no visit is stored without the site.
   */
  async needSite(): Promise<SiteRecord> {
    const known = this.site.value() ?? (await this.loader.during(this.site.answer()));
    if (known === null) void this.dialogs.notice(FAILED, 'This site could not be found.');
    if (!known) throw new AlreadyTold(FAILED);
    return known;
  }

  /** Tells others of a visit that is stored already. The user doesn't wait for this. */
  async announce(site: SiteRecord, visit: CarpenterVisit): Promise<void> {
    const notice = {
      from: 'SUPERVISOR',
      to: 'DNO',
      type: 'Others',
      text: 'Carpenter assigned to a Site',
    } as const;
    await this.notifications.announce(site, notice);
    if (!['DISPATCH', 'INSTALLATION'].includes(textOf(site.CURRENT_STAGE))) return;
    const milestone = {
      ACTION:
        visit.visitReason === MISC_INSTALLATION ? 'MISCELLANEOUS_CARPENTER_ASSIGNED' : 'CARPENTER_ASSIGNED',
      start: `${slashedDay(visit.fromDate)} ${withSeconds(visit.fromTime)}`,
      carpenter: {
        name: visit.carpenter?.CARPENTER_NAME ?? '',
        mobile: visit.carpenter?.CARPENTER_MOBILE ?? '',
      },
    } as const;
    await this.sms.sendSms(site, milestone);
  }
}
