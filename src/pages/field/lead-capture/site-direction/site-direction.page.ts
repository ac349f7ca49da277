import { Component, computed, DestroyRef, inject, input, type OnInit, signal } from '@angular/core';
import type { MapScene } from '@components/lead-capture/map/map-scene';
import { MapComponent } from '@components/lead-capture/map/map.component';
import { positionSearch } from '@components/lead-capture/map/position-search';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import type { Coordinates } from '@services/device/device-position';
import { Dialogs } from '@services/feedback/dialogs';
import { Directions, type Route } from '@services/maps/directions';
import { distanceText, pointText } from '@services/maps/geometry';
import { NavigationApp } from '@services/maps/navigation-app';
import { Lookup } from '@services/requests/lookup';

/** What the map shows until a route is drawn. */
const FIRST_VIEW = { centre: { latitude: 41.85, longitude: -87.65 }, zoom: 7 };

/** Shows the way from the device to a site. It doesn't follow the device: the navigation app does that. */
@Component({
  selector: 'page-site-direction',
  imports: [
    EmptyStateComponent,
    IconComponent,
    IonContent,
    LoadFailedComponent,
    MapComponent,
    PageHeaderComponent,
  ],
  templateUrl: './site-direction.page.html',
  styleUrl: './site-direction.page.css',
})
export class SiteDirectionPage implements OnInit {
  readonly lat = input.required<string>();
  readonly lng = input.required<string>();

  private readonly directions = inject(Directions);
  private readonly navigationApp = inject(NavigationApp);
  private readonly dialogs = inject(Dialogs);
  private readonly screen = inject(DestroyRef);
  private readonly positionSearch = positionSearch();
  private readonly destinationLocation = computed(() => `${this.lat()},${this.lng()}`);

  protected readonly isLocating = signal(true);
  protected readonly currentLocation = signal<Coordinates | undefined>(undefined);
  protected readonly route = new Lookup<Route>();
  protected readonly scene = computed((): MapScene => {
    const path = this.route.value()?.path;
    return { view: FIRST_VIEW, route: path, site: path?.at(-1) };
  });
  protected readonly distanceText = distanceText;

  ngOnInit(): void {
    void this.getCurrentLocation();
  }

  protected navigateLocation(): void {
    const start = this.currentLocation();
    this.navigationApp.navigate(this.destinationLocation(), start && pointText(start));
  }

  private async getCurrentLocation(): Promise<void> {
    const position = await this.positionSearch.start();
    this.currentLocation.set(position);
    this.isLocating.set(false);
    if (position) await this.route.load(() => this.calculateAndDisplayRoute(position));
  }

  private async calculateAndDisplayRoute(start: Coordinates): Promise<Route> {
    const { status, route } = await this.directions.route({
      origin: pointText(start),
      destination: this.destinationLocation(),
    });
    if (route) return route;
    const problem = `Directions request failed due to ${status}`;
    if (!this.screen.destroyed) void this.dialogs.notice(undefined, problem);
    throw new Error(problem);
  }
}
