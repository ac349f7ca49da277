import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '../device/outside-apps';
import { environment } from '../settings/environment';

/** Hands a trip to the device's navigation app, by the provider's plain link. */
@Injectable({ providedIn: 'root' })
export class NavigationApp {
  private readonly outside = inject(OutsideApps);

  /** Points are latitude and longitude, joined by a comma. Without a start the app finds its own. */
  navigate(destination: string, start?: string): void {
    const link = new URL(environment.navigationLinkBase);
    link.searchParams.set('destination', destination);
    if (start) link.searchParams.set('origin', start);
    link.searchParams.set('travelmode', 'driving');
    this.outside.openInBrowser(link.href);
  }
}
