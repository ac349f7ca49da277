import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { environment } from '../settings/environment';

/** Hands a trip to the device's navigation app, by the provider's plain link. */
@Injectable({ providedIn: 'root' })
export class NavigationApp {
  private readonly outside = inject(OutsideApps);

  /** Points are written "latitude,longitude". Without a start, the route begins where the device is. */
  navigate(destination: string, start?: string): void {
    const link = new URL(environment.navigationLinkBase);
    link.searchParams.set('destination', destination);
    if (start) link.searchParams.set('origin', start);
    link.searchParams.set('travelmode', 'driving');
    this.outside.openInBrowser(link.href);
  }
}
