import type { Coordinates } from '@services/device/device-position';

/** What a map shows: a route from the device to the site if there is one, otherwise the view. */
export interface MapScene {
  view: { centre: Coordinates; zoom: number };
  site?: Coordinates;
  route?: Coordinates[];
}
