import { Component, input } from '@angular/core';
import type { TrackingLayout } from '@components/admin/dispatch/tracking-layouts';
import { TrackingScreenComponent } from '@components/admin/dispatch/tracking-screen.component';
import type { SiteRecord } from '@services/admin/sites/site-record';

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
