import { inject, Injectable } from '@angular/core';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { rows } from '../../requests/replies';
import { AdminUser } from '../../session/admin-user';
import { olderRequest } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import { type Milestone, type SiteUserRow, smsDetails } from './sms-details';

/** The text messages of a site's milestones. */
@Injectable({ providedIn: 'root' })
export class SiteSms {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);

  /** The site's people. A failure is told, and rejects. */
  async getZivavUserDetails({ AGENT_CODE, SITE_ID }: SiteRecord): Promise<SiteUserRow[]> {
    const look = { loader: 'Getting User Details...', failure: 'Zivav User Details fetching failed !' };
    return rows(
      await this.request<SiteUserRow[]>(
        this.api.getVarnouserdetails,
        { DEALER_CODE: AGENT_CODE, SITE_ID },
        look,
      ),
    );
  }

  /**
   * After a stored step, which is done whatever becomes of this: a failure is told, and it never rejects.
   * Without `people`, as after a failed lookup, it looks them up first.
   */
  async sendSms(site: SiteRecord, milestone: Milestone, people?: SiteUserRow[]): Promise<void> {
    const known = people ?? (await this.getZivavUserDetails(site).catch(() => undefined));
    if (!known) return;
    const record = smsDetails(site, this.user.stored(), milestone, known);
    const look = { loader: 'Sending SMS...', failure: 'SMS Sending failed !' };
    await this.request(this.api.sendSmsDetails, record, look).catch(() => undefined);
  }
}
