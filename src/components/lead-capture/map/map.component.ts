import { Component, input } from '@angular/core';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LeafletMapComponent } from './leaflet-map.component';
import type { MapScene } from './map-scene';

/**
 * A map, as large as its host makes it. The map library and its styles load when the first one shows. Without a
 * `mapTileURL` it is a labelled sketch.
 */
@Component({
  selector: 'app-map',
  imports: [EmptyStateComponent, LeafletMapComponent],
  host: { class: 'panel', role: 'region', 'aria-label': 'Map' },
  template: `
    @defer (on immediate) {
      <app-leaflet-map [scene]="scene()" />
    } @loading (after 200ms) {
      <span class="spinner"></span>
    } @error {
      <app-empty-state icon="failed" text="The map could not be loaded. Please reload the app to see it." />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      place-items: center;
      min-height: 280px;
      overflow: hidden;
      /* The library stacks its layers far above everything else on a screen. */
      isolation: isolate;
    }
  `,
})
export class MapComponent {
  readonly scene = input.required<MapScene>();
}
