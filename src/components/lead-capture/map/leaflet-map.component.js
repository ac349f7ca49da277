import { __esDecorate, __runInitializers } from "tslib";
import { Component, DestroyRef, effect, ElementRef, inject, input, signal, ViewEncapsulation, } from '@angular/core';
import { withMapKey } from '@services/maps/map-service';
import { environment } from '@services/settings/environment';
import { escapeHtml } from '@services/values/texts';
import { divIcon, latLng, layerGroup, map, marker, polyline, tileLayer, } from 'leaflet/dist/leaflet-src.esm.js';
import { addSketch } from './sketch';
const point = ({ latitude, longitude }) => latLng(latitude, longitude);
function addGround(target) {
    const { mapTileURL, mapAttribution } = environment;
    if (!mapTileURL)
        return addSketch(target);
    const address = withMapKey(mapTileURL);
    tileLayer(address, { attribution: escapeHtml(mapAttribution) }).addTo(target);
}
function pin(at, title, className) {
    return marker(point(at), { title, keyboard: false, icon: divIcon({ className, iconSize: [0, 0] }) });
}
/** Use `MapComponent`, which loads this one on demand. */
let LeafletMapComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-leaflet-map',
            template: '',
            styleUrl: './leaflet-map.component.css',
            // The library makes its own elements, which scoped styles wouldn't reach.
            encapsulation: ViewEncapsulation.None,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeafletMapComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeafletMapComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        scene = input.required();
        map = signal(undefined);
        marks = layerGroup();
        constructor() {
            const host = inject(ElementRef).nativeElement;
            // A view can be fitted only to a map that has a size, and a screen has none until it is shown.
            const sizes = new ResizeObserver(() => {
                if (host.clientHeight)
                    this.map.update((shown) => shown?.invalidateSize() ?? this.create(host));
            });
            sizes.observe(host);
            inject(DestroyRef).onDestroy(() => {
                sizes.disconnect();
                this.map()?.remove();
            });
            effect(() => {
                const shown = this.map();
                if (shown)
                    this.show(shown, this.scene());
            });
        }
        create(host) {
            // An animated zoom that is still under way when the screen closes ends in an error.
            const created = map(host, { minZoom: 3, maxZoom: 18, zoomAnimation: false, trackResize: false });
            created.attributionControl.setPrefix(false);
            addGround(created);
            return created.addLayer(this.marks);
        }
        show(shown, { view, site, route }) {
            this.marks.clearLayers();
            if (route?.[0]) {
                const line = polyline(route.map(point), { className: 'map-route', interactive: false });
                shown.fitBounds(line.getBounds(), { padding: [72, 56], maxZoom: 16, animate: false });
                this.marks.addLayer(line).addLayer(pin(route[0], 'Your position', 'map-device'));
            }
            else {
                shown.setView(point(view.centre), view.zoom, { animate: false });
            }
            if (site)
                this.marks.addLayer(pin(site, 'Site', 'map-site'));
        }
    };
    return LeafletMapComponent = _classThis;
})();
export { LeafletMapComponent };
