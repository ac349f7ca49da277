import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, DestroyRef, inject, input, signal } from '@angular/core';
import { IconComponent } from '@components/ui/icon/icon.component';
import { MapComponent } from '@components/lead-capture/map/map.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { positionSearch } from '@components/lead-capture/map/position-search';
import { Dialogs } from '@services/feedback/dialogs';
import { Directions } from '@services/maps/directions';
import { distanceText, pointText } from '@services/maps/geometry';
import { NavigationApp } from '@services/maps/navigation-app';
/** Stands until a route is drawn. */
const FIRST_VIEW = { centre: { latitude: 41.85, longitude: -87.65 }, zoom: 7 };
/** The way from where the device is to a site. It doesn't follow the device: the navigation app does that. */
let SiteDirectionPage = (() => {
    let _classDecorators = [Component({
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
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteDirectionPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteDirectionPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lat = input.required();
        lng = input.required();
        directions = inject(Directions);
        navigationApp = inject(NavigationApp);
        dialogs = inject(Dialogs);
        screen = inject(DestroyRef);
        positionSearch = positionSearch();
        destinationLocation = computed(() => `${this.lat()},${this.lng()}`);
        isLocating = signal(true);
        currentLocation = signal(undefined);
        route = signal(undefined);
        hasFailed = signal(false);
        scene = computed(() => {
            const path = this.route()?.path;
            return { view: FIRST_VIEW, route: path, site: path?.at(-1) };
        });
        distanceText = distanceText;
        ngOnInit() {
            void this.getCurrentLocation();
        }
        navigateLocation() {
            const start = this.currentLocation();
            this.navigationApp.navigate(this.destinationLocation(), start && pointText(start));
        }
        async getCurrentLocation() {
            const position = await this.positionSearch.start();
            this.currentLocation.set(position);
            this.isLocating.set(false);
            if (position)
                await this.calculateAndDisplayRoute(position);
        }
        async calculateAndDisplayRoute(start) {
            this.hasFailed.set(false);
            const { status, route } = await this.directions.route({
                origin: pointText(start),
                destination: this.destinationLocation(),
            });
            if (this.screen.destroyed)
                return;
            this.route.set(route);
            this.hasFailed.set(!route);
            if (!route)
                await this.dialogs.notice(undefined, `Directions request failed due to ${status}`);
        }
    };
    return SiteDirectionPage = _classThis;
})();
export { SiteDirectionPage };
