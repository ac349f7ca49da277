import { Component, computed, input } from '@angular/core';
import { mainOrder } from '@components/admin/dispatch/tracking-layouts';
import { TrackingScreenComponent } from '@components/admin/dispatch/tracking-screen.component';
import type { SiteRecord } from '@services/admin/sites/site-record';

@Component({
  selector: 'page-track-kitchen',
  imports: [TrackingScreenComponent],
  template: '<app-tracking-screen [site]="param1()" [layout]="layout()" />',
})
export class TrackkitchenPage {
  readonly param1 = input.required<SiteRecord>();

  protected readonly layout = computed(() => mainOrder(this.param1()));
}
