import { Component, inject, input, type OnInit } from '@angular/core';
import { SiteMiscOrders } from '@services/admin/misc-orders/site-misc-orders';
import { SiteComments } from '@services/admin/queries/site-comments';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Navigation } from '@services/navigation/navigation';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
import { shownDay } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { StepRowComponent } from '../../leads/detail-frame/step-row.component';
import { ValueListComponent } from '../../ui/cards/value-list.component';
import { FormPageComponent } from '../../ui/form/form-page.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { shipmentFacts, type TrackingLayout } from './tracking-layouts';

interface Dispatch {
  id: string | number;
  date: string;
  open: () => unknown;
}

/** Any of the six screens that track an order. */
@Component({
  selector: 'app-tracking-screen',
  imports: [
    EmptyStateComponent,
    FormPageComponent,
    LoadFailedComponent,
    StepRowComponent,
    ValueListComponent,
  ],
  templateUrl: './tracking-screen.component.html',
  styleUrl: './tracking-screen.component.css',
})
export class TrackingScreenComponent implements OnInit {
  readonly site = input.required<SiteRecord>();
  readonly layout = input.required<TrackingLayout>();

  private readonly comments = inject(SiteComments);
  private readonly user = inject(AdminUser);
  private readonly miscOrders = inject(SiteMiscOrders);

  protected readonly navigation = inject(Navigation);
  protected readonly dispatches = new Lookup<Dispatch[]>();

  ngOnInit(): void {
    if (this.layout().dispatchesOpen) void this.dispatches.load(() => this.readDispatches());
    // The notes aren't shown here, so after the alert for a failed read there is nothing more to do.
    this.comments.notes(this.site(), this.user.USERID()).catch(() => undefined);
  }

  /** The kitchen has one dispatch, whose docket the site itself holds. Each misc order has its own. */
  private async readDispatches(): Promise<Dispatch[]> {
    const param1 = this.site();
    if (this.layout().dispatchesOpen === 'TrackkitchenPage') {
      const main = {
        id: textOf(param1.DOCKET_NUMBER) || '–',
        date: shownDay(param1.DISPATCH_DATE_FORMATED) || '–',
        open: () => this.navigation.push('TrackkitchenPage', { param1 }),
      };
      // Any one of these facts shows that the kitchen was dispatched. The day may be missing.
      return shipmentFacts(param1).some(([, value]) => value) ? [main] : [];
    }
    return (await this.miscOrders.getMiscorders(param1.SITE_ID))
      .map((param2) => ({
        id: param2.MISC_ORDER_ID,
        date: shownDay(param2.DISPATCHED_DATE),
        open: () => this.navigation.push('TrackmiscPage', { param1, param2 }),
      }))
      .filter(({ date }) => date);
  }
}
