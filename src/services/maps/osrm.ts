// The replies of the OSRM protocol, as far as the app reads them.

export interface RouteStep {
  /** Metres. */
  distance: number;
  /** The road that the step leads onto; it may be empty. */
  name?: string;
  maneuver: { type: string; modifier?: string; bearing_after?: number; exit?: number };
}

export interface RoadRoute {
  distance: number;
  /** Seconds. */
  duration: number;
  /** Longitude, then latitude. */
  geometry: { coordinates: [number, number][] };
  legs: { steps: RouteStep[] }[];
}

export interface RouteReply {
  /** "Ok", or with status 400 why there is no route. */
  code?: string;
  routes?: RoadRoute[];
}
