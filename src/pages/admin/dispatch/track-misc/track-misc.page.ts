import { Component, input } from '@angular/core';
import { TRACKING } from '@components/admin/dispatch/tracking-layouts';
import { TrackingScreenComponent } from '@components/admin/dispatch/tracking-screen.component';
import type { SiteRecord } from '@services/admin/sites/site-record';

@Component({
  selector: 'page-track-misc',
  imports: [TrackingScreenComponent],
  template: '<app-tracking-screen [site]="param1()" [layout]="layout" />',
})
export class TrackmiscPage {
  readonly param1 = input.required<SiteRecord>();

  protected readonly layout = TRACKING.miscOrder;
}
