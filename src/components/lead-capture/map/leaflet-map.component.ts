import {
  Component,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  input,
  signal,
  ViewEncapsulation,
} from '@angular/core';
import type { Coordinates } from '@services/device/device-position';
import { withMapKey } from '@services/maps/map-service';
import { environment } from '@services/settings/environment';
import { escapeHtml } from '@services/values/texts';
import {
  divIcon,
  latLng,
  layerGroup,
  type Map,
  map,
  marker,
  polyline,
  tileLayer,
} from 'leaflet/dist/leaflet-src.esm.js';
import type { MapScene } from './map-scene';
import { addSketch } from './sketch';

const point = ({ latitude, longitude }: Coordinates) => latLng(latitude, longitude);

function addGround(target: Map): void {
  const { mapTileURL, mapAttribution } = environment;
  if (!mapTileURL) return addSketch(target);
  const address = withMapKey(mapTileURL);
  tileLayer(address, { attribution: escapeHtml(mapAttribution) }).addTo(target);
}

function pin(at: Coordinates, title: string, className: string) {
  return marker(point(at), { title, keyboard: false, icon: divIcon({ className, iconSize: [0, 0] }) });
}

/** The map as the library draws it. Use it through `MapComponent`, which loads it on demand. */
@Component({
  selector: 'app-leaflet-map',
  template: '',
  styleUrl: './leaflet-map.component.css',
  // The library makes its own elements, which scoped styles wouldn't reach.
  encapsulation: ViewEncapsulation.None,
})
export class LeafletMapComponent {
  readonly scene = input.required<MapScene>();

  private readonly map = signal<Map | undefined>(undefined);
  private readonly marks = layerGroup();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Creates the map only when its element has a size, as it can't be fitted to a route before. A screen has
    // no size until it is shown.
    const sizes = new ResizeObserver(() => {
      if (host.clientHeight) this.map.update((shown) => shown?.invalidateSize() ?? this.create(host));
    });
    sizes.observe(host);
    inject(DestroyRef).onDestroy(() => {
      sizes.disconnect();
      this.map()?.remove();
    });
    effect(() => {
      const shown = this.map();
      if (shown) this.show(shown, this.scene());
    });
  }

  private create(host: HTMLElement): Map {
    // Zooms without animation, as an animation that still runs when the screen closes ends in an error.
    const created = map(host, { minZoom: 3, maxZoom: 18, zoomAnimation: false, trackResize: false });
    created.attributionControl.setPrefix(false);
    addGround(created);
    return created.addLayer(this.marks);
  }

  private show(shown: Map, { view, site, route }: MapScene): void {
    this.marks.clearLayers();
    if (route?.[0]) {
      const line = polyline(route.map(point), { className: 'map-route', interactive: false });
      shown.fitBounds(line.getBounds(), { padding: [72, 56], maxZoom: 16, animate: false });
      this.marks.addLayer(line).addLayer(pin(route[0], 'Your position', 'map-device'));
    } else {
      shown.setView(point(view.centre), view.zoom, { animate: false });
    }
    if (site) this.marks.addLayer(pin(site, 'Site', 'map-site'));
  }
}
