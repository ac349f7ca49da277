import { Injectable } from '@angular/core';
import type { Coordinates } from '../device/device-position';
import { hasStatus, RequestFailure, TimeoutError } from '../requests/send';
import { environment } from '../settings/environment';
import { distanceText, durationText } from './geometry';
import { instructionOf } from './instructions';
import { askMapService } from './map-service';
import type { RoadRoute, RouteReply } from './osrm';

export interface Route {
  summary: string;
  path: Coordinates[];
  steps: { instruction: string; metres: number }[];
}

const ROUTE_QUERY = { steps: 'true', overview: 'full', geometries: 'geojson' };
const POINT = /^\s*(-?\d+(?:\.\d+)?)\s*,\s*(-?\d+(?:\.\d+)?)\s*$/;

/**
 * Puts the longitude first, as the service wants it. A point can come from a stored link, so only numbers go
 * into the path.
 */
const waypointOf = (point: string) => POINT.exec(point)?.slice(1).reverse().join(',');

function routeOf({ distance, duration, geometry, legs }: RoadRoute): Route {
  return {
    summary: `${distanceText(distance)}, about ${durationText(duration)}`,
    path: geometry.coordinates.map(([longitude, latitude]) => ({ latitude, longitude })),
    steps: legs
      .flatMap(({ steps }) => steps)
      .map((step) => ({ instruction: instructionOf(step), metres: step.distance })),
  };
}

/** The status that the service gave, or one of the same style if it gave none. */
function statusOf(failure: unknown): string {
  if (failure instanceof TimeoutError) return 'NoReply';
  if (hasStatus(failure, 0)) return 'NoConnection';
  const code = failure instanceof RequestFailure && (failure.error as RouteReply | null)?.code;
  return typeof code === 'string' ? code : 'InvalidReply';
}

/** Driving routes from the OSRM service at `directionsURL`. */
@Injectable({ providedIn: 'root' })
export class Directions {
  /**
   * Finds the route between two points, each a latitude and a longitude joined by a comma. Never rejects:
   * there is a route when the status is "OK", and any other status says what went wrong.
   */
  async route(points: { origin: string; destination: string }): Promise<{ status: string; route?: Route }> {
    const [from, to] = [points.origin, points.destination].map(waypointOf);
    if (!from || !to) return { status: 'InvalidValue' };
    try {
      const path = `route/v1/driving/${from};${to}`;
      const reply = await askMapService<RouteReply>(environment.directionsURL, path, ROUTE_QUERY);
      if (reply?.code !== 'Ok') return { status: reply?.code ?? 'InvalidReply' };
      const [best] = reply.routes ?? [];
      return best ? { status: 'OK', route: routeOf(best) } : { status: 'NoRoute' };
    } catch (failure) {
      return { status: statusOf(failure) };
    }
  }
}
