import { Component, input } from '@angular/core';
import { TRACKING } from '@components/admin/dispatch/tracking-layouts';
import { TrackingScreenComponent } from '@components/admin/dispatch/tracking-screen.component';
import type { SiteRecord } from '@services/admin/sites/site-record';

/** How a site's kitchen was sent: the instructions, the docket and the packaging. */
@Component({
  selector: 'page-docket-and-packaging',
  imports: [TrackingScreenComponent],
  template: '<app-tracking-screen [site]="param1()" [layout]="layout" />',
})
export class ShowdispatchdetilaPage {
  readonly param1 = input.required<SiteRecord>();
  /** The name of the caller. */
  readonly param2 = input<string>();

  protected readonly layout = TRACKING.docket;
}
