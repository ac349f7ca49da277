import { Injectable } from '@angular/core';
import type { Coordinates } from '../device/device-position';
import { compassDirection, coordinatesOf, distanceText, metresBetween } from './geometry';
import { KNOWN_PLACES } from './known-places';

export interface DirectionsRequest {
  /** Latitude and longitude, joined by a comma. */
  origin: string;
  destination: string;
  travelMode: 'DRIVING';
}

export interface Route {
  summary: string;
  path: Coordinates[];
  steps: { instruction: string; metres: number }[];
}

/** There is a route exactly when the status is "OK". */
export interface DirectionsAnswer {
  status: string;
  route?: Route;
}

/** To use a provider's service, provide another class under this name. */
@Injectable({ providedIn: 'root', useFactory: () => new StraightDirections() })
export abstract class Directions {
  abstract route(request: DirectionsRequest): Promise<DirectionsAnswer>;
}

/** Longer than any drive within the country. */
const LONGEST_DRIVE_METRES = 3_500_000;

/** The stand-in: a straight line, told by the known places along it. */
export class StraightDirections implements Directions {
  route({ origin, destination }: DirectionsRequest): Promise<DirectionsAnswer> {
    const [from, to] = [origin, destination].map((point) => {
      const [lat, lng] = point.split(',');
      return coordinatesOf({ lat, lng });
    });
    if (!from || !to) return Promise.resolve({ status: 'NOT_FOUND' });
    if (metresBetween(from, to) > LONGEST_DRIVE_METRES) return Promise.resolve({ status: 'ZERO_RESULTS' });
    return Promise.resolve({ status: 'OK', route: straightRoute(from, to) });
  }
}

function straightRoute(from: Coordinates, to: Coordinates): Route {
  const length = metresBetween(from, to);
  const passed = KNOWN_PLACES.map(({ area, city, location }) => ({
    instruction: `Continue past ${area}, ${city}`,
    at: metresBetween(from, location),
    left: metresBetween(location, to),
  }))
    .filter(({ at, left }) => at + left < length * 1.05 && Math.min(at, left) > length * 0.05)
    .sort((one, other) => one.at - other.at);
  const points = [
    { instruction: `Head ${compassDirection(from, to)}`, at: 0 },
    ...passed,
    { instruction: 'Arrive at the site', at: length },
  ];
  return {
    summary: `${distanceText(length)} in a straight line`,
    path: [from, to],
    steps: points.map(({ instruction, at }, index) => ({
      instruction,
      metres: (points[index + 1]?.at ?? at) - at,
    })),
  };
}
