import { inject, Injectable } from '@angular/core';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { list } from '../../requests/reader';
import { AdminUser } from '../../session/admin-user';
import { olderRequest } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import { type Milestone, siteUser, type SiteUserRow, smsDetails } from './sms-details';

const NOT_SENT = 'SMS Sending failed !';

/** The text messages of a site's milestones. */
@Injectable({ providedIn: 'root' })
export class SiteSms {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);

  /** The site's people. A failure is told, and rejects. */
  getZivavUserDetails(
    { AGENT_CODE, SITE_ID }: SiteRecord,
    failure = 'Zivav User Details fetching failed !',
  ): Promise<SiteUserRow[]> {
    const query = { DEALER_CODE: AGENT_CODE, SITE_ID };
    const look = { loader: 'Getting User Details...', failure, answer: list(siteUser) };
    return this.request(this.api.getVarnouserdetails, query, look);
  }

  /**
   * After a stored step, which is done whatever becomes of this: a failure is told, and it never rejects.
   * Without `people`, as after a failed lookup, it looks them up first; if that fails, the SMS has failed.
   */
  async sendSms(site: SiteRecord, milestone: Milestone, people?: SiteUserRow[]): Promise<void> {
    const known = people ?? (await this.getZivavUserDetails(site, NOT_SENT).catch(() => undefined));
    if (!known) return;
    const record = smsDetails(site, this.user.stored(), milestone, known);
    const look = { loader: 'Sending SMS...', failure: NOT_SENT };
    await this.request(this.api.sendSmsDetails, record, look).catch(() => undefined);
  }
}
