import type { Coordinates } from '../device/device-position';

const EARTH_RADIUS = 6_371_000;
const COMPASS = ['north', 'north-east', 'east', 'south-east', 'south', 'south-west', 'west', 'north-west'];

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Gives nothing for texts that name no point on earth. */
export function coordinatesOf({ lat = '', lng = '' } = {}): Coordinates | undefined {
  const [latitude, longitude] = [Number.parseFloat(lat), Number.parseFloat(lng)];
  return Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 ? { latitude, longitude } : undefined;
}

/** "18.559,73.7868", as the map services take a point. */
export const pointText = ({ latitude, longitude }: Coordinates) => `${latitude},${longitude}`;

export function metresBetween(from: Coordinates, to: Coordinates): number {
  const north = Math.sin(radians(to.latitude - from.latitude) / 2);
  const east = Math.sin(radians(to.longitude - from.longitude) / 2);
  const chord = north ** 2 + Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * east ** 2;
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(chord));
}

export function compassDirection(from: Coordinates, to: Coordinates): string {
  const east = (to.longitude - from.longitude) * Math.cos(radians(from.latitude));
  const turns = Math.atan2(east, to.latitude - from.latitude) / (2 * Math.PI);
  return COMPASS.at(Math.round(turns * COMPASS.length)) ?? '';
}

/** "850 m", "12.4 km", "734 km" */
export function distanceText(metres: number): string {
  if (metres < 995) return `${Math.round(metres / 10) * 10} m`;
  return `${(metres / 1000).toFixed(metres < 99_950 ? 1 : 0)} km`;
}
