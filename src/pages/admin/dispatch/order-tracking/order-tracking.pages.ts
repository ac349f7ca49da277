// The six screens that track an order. They differ only in their layouts.
import { Component, computed, input } from '@angular/core';
import {
  docketAndPackaging,
  mainOrder,
  miscOrder,
  type TrackingLayout,
} from '@components/admin/dispatch/tracking-layouts';
import { TrackingScreenComponent } from '@components/admin/dispatch/tracking-screen.component';
import type { FoldedMiscOrder } from '@services/admin/misc-orders/misc-order-query';
import type { SiteRecord } from '@services/admin/sites/site-record';

@Component({
  selector: 'page-track-order',
  imports: [TrackingScreenComponent],
  template: '<app-tracking-screen [site]="param1()" [layout]="layout" />',
})
export class DispatchtrackorderPage {
  readonly param1 = input.required<SiteRecord>();
  /** The name of the caller. */
  readonly param3 = input<string>();

  protected readonly layout: TrackingLayout = {
    title: 'Track Order',
    menu: [
      { label: 'Main Order', opens: 'MainOrderDispatchListPage' },
      { label: 'Track Miscellaneous Orders', opens: 'MiscOrderDispatchListPage' },
    ],
  };
}

@Component({
  selector: 'page-main-order-dispatches',
  imports: [TrackingScreenComponent],
  template: '<app-tracking-screen [site]="param1()" [layout]="layout" />',
})
export class MainOrderDispatchListPage {
  readonly param1 = input.required<SiteRecord>();
  /** The name of the caller. */
  readonly param3 = input<string>();

  protected readonly layout: TrackingLayout = {
    title: 'Select Dispatch',
    dispatchesOpen: 'TrackkitchenPage',
  };
}

@Component({
  selector: 'page-misc-order-dispatches',
  imports: [TrackingScreenComponent],
  template: '<app-tracking-screen [site]="param1()" [layout]="layout" />',
})
export class MiscOrderDispatchListPage {
  readonly param1 = input.required<SiteRecord>();
  /** The name of the caller. */
  readonly param3 = input<string>();

  protected readonly layout: TrackingLayout = { title: 'Select Dispatch', dispatchesOpen: 'TrackmiscPage' };
}

@Component({
  selector: 'page-track-kitchen',
  imports: [TrackingScreenComponent],
  template: '<app-tracking-screen [site]="param1()" [layout]="layout()" />',
})
export class TrackkitchenPage {
  readonly param1 = input.required<SiteRecord>();

  protected readonly layout = computed(() => mainOrder(this.param1()));
}

@Component({
  selector: 'page-track-misc',
  imports: [TrackingScreenComponent],
  template: '<app-tracking-screen [site]="param1()" [layout]="layout()" />',
})
export class TrackmiscPage {
  readonly param1 = input.required<SiteRecord>();
  readonly param2 = input.required<FoldedMiscOrder>();

  protected readonly layout = computed(() => miscOrder(this.param2()));
}

/** How a site's kitchen was sent: the instructions, the docket and the packaging. */
@Component({
  selector: 'page-docket-and-packaging',
  imports: [TrackingScreenComponent],
  template: '<app-tracking-screen [site]="param1()" [layout]="layout()" />',
})
export class ShowdispatchdetilaPage {
  readonly param1 = input.required<SiteRecord>();
  /** The name of the caller. */
  readonly param2 = input<string>();

  protected readonly layout = computed(() => docketAndPackaging(this.param1()));
}
