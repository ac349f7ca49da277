import { inject, Injectable } from '@angular/core';
import { Toasts } from '../../feedback/toasts';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { list } from '../../requests/reader';
import { AdminUser } from '../../session/admin-user';
import { olderRequest } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import { type Milestone, siteUser, smsDetails } from './sms-details';

/** Sends the text messages about a site's milestones. */
@Injectable({ providedIn: 'root' })
export class SiteSms {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);
  private readonly toasts = inject(Toasts);

  /** Sends a milestone's messages once its step is stored. Never rejects: a failure only shows a toast. */
  async sendSms(site: SiteRecord, milestone: Milestone): Promise<void> {
    const toasts = this.toasts.of(site.SITE_ID);
    let failure = 'Zivav User Details fetching failed !';
    try {
      const query = { DEALER_CODE: site.AGENT_CODE, SITE_ID: site.SITE_ID };
      const people = await this.request(this.api.getVarnouserdetails, query, { answer: list(siteUser) });
      failure = 'SMS Sending failed !';
      await this.request(this.api.sendSmsDetails, smsDetails(site, this.user.stored(), milestone, people));
    } catch {
      toasts.showToast(failure);
    }
  }
}
