import { Component, computed, input } from '@angular/core';
import { miscOrder } from '@components/admin/dispatch/tracking-layouts';
import { TrackingScreenComponent } from '@components/admin/dispatch/tracking-screen.component';
import type { FoldedMiscOrder } from '@services/admin/misc-orders/misc-order-query';
import type { SiteRecord } from '@services/admin/sites/site-record';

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
