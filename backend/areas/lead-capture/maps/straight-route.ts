import type { RoadRoute, RouteStep } from '../../../../src/services/maps/osrm.ts';
import { KNOWN_PLACES, type KnownPlace } from './known-places.ts';

type Point = KnownPlace['location'];

const EARTH_RADIUS = 6_371_000;
const METRES_A_SECOND = 9;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

export function metresBetween(from: Point, to: Point): number {
  const north = Math.sin(radians(to.latitude - from.latitude) / 2);
  const east = Math.sin(radians(to.longitude - from.longitude) / 2);
  const chord = north ** 2 + Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * east ** 2;
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(chord));
}

/** The direction from one point to another, in degrees clockwise from north. */
function bearing(from: Point, to: Point): number {
  const east = (to.longitude - from.longitude) * Math.cos(radians(from.latitude));
  return (Math.round(Math.atan2(east, to.latitude - from.latitude) / radians(1)) + 360) % 360;
}

/** A route in a straight line. Its road changes its name at each known place along the line. */
export function straightRoute(from: Point, to: Point): RoadRoute {
  const distance = metresBetween(from, to);
  const passed = KNOWN_PLACES.map(({ area, location }) => ({
    type: 'new name',
    name: `${area} Road`,
    at: metresBetween(from, location),
    left: metresBetween(location, to),
  }))
    .filter(({ at, left }) => at + left < distance * 1.05 && Math.min(at, left) > distance * 0.05)
    .sort((one, other) => one.at - other.at);
  const points = [{ type: 'depart', name: '', at: 0 }, ...passed, { type: 'arrive', name: '', at: distance }];
  const steps = points.map(({ type, name, at }, index): RouteStep => ({
    name,
    distance: (points[index + 1]?.at ?? at) - at,
    maneuver: { type, bearing_after: bearing(from, to) },
  }));
  return {
    distance,
    duration: distance / METRES_A_SECOND,
    geometry: { coordinates: [from, to].map(({ latitude, longitude }) => [longitude, latitude]) },
    legs: [{ steps }],
  };
}
