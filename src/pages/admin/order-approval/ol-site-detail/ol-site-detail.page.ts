import { Component, inject, input } from '@angular/core';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import {
  LOG_ORDER_QUESTION,
  ORDER_LOGGED,
  sendToOL,
  STEP_LOOK,
} from '@services/admin/order-approval/approval-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { DeviceStorage } from '@services/device/device-storage';
import { Dialogs } from '@services/feedback/dialogs';
import { screenShowing } from '@services/navigation/screen-hooks';

@Component({
  selector: 'page-olsitedetail',
  imports: [SiteDetailFrameComponent],
  template: `
    <app-site-detail-frame
      heading="Order Logging"
      [detail]="detail"
      [hasFollowUpLink]="false"
      [footerNeeds]="detail.siteRead"
      [barred]="
        detail.site().OWNER_GROUP === 'DESIGNER' ? undefined : 'The order-logging desk logs this order.'
      "
    >
      <button actions type="button" class="button primary" (click)="LogOrder()">Log Order</button>
    </app-site-detail-frame>
  `,
})
export class OlSiteDetailPage {
  readonly param1 = input.required<SiteRecord>();
  /** The `OWNER_GROUP` of the list's row. It isn't used: that of the site, as it is read here, is newer. */
  readonly param2 = input<string | null>();

  private readonly sites = inject(Sites);
  private readonly dialogs = inject(Dialogs);
  private readonly submit = olderSubmitter();
  private readonly isShowing = screenShowing();

  protected readonly detail = new SiteDetail({
    name: 'OlSiteDetailPage',
    site: this.param1,
    stages: ['ORDER_LOGGING'],
    historyLoader: 'Fetching Site History...',
    queries: 'everybody',
  });

  constructor() {
    void inject(DeviceStorage).set({ DESIGN_OTP: 'false' });
  }

  protected LogOrder(): Promise<boolean> {
    return this.submit({
      confirm: () => this.dialogs.confirm(LOG_ORDER_QUESTION),
      send: () => this.sites.update(this.detail.site(), sendToOL, STEP_LOOK),
      success: ORDER_LOGGED,
      done: () => this.isShowing() && this.detail.reload(),
    });
  }
}
