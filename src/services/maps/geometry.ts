import type { Coordinates } from '../device/device-position';

/** The position that two texts name, or nothing if there is no such point on earth. */
export function coordinatesOf({ lat = '', lng = '' } = {}): Coordinates | undefined {
  const [latitude, longitude] = [Number.parseFloat(lat), Number.parseFloat(lng)];
  return Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 ? { latitude, longitude } : undefined;
}

/** "18.559,73.7868", as the map services take a point. */
export const pointText = ({ latitude, longitude }: Coordinates) => `${latitude},${longitude}`;

/** "850 m", "12.4 km", "734 km" */
export function distanceText(metres: number): string {
  if (metres < 995) return `${Math.round(metres / 10) * 10} m`;
  return `${(metres / 1000).toFixed(metres < 99_950 ? 1 : 0)} km`;
}

/** "25 min", "2 h 5 min" */
export function durationText(seconds: number): string {
  const total = Math.max(1, Math.round(seconds / 60));
  const [hours, minutes] = [Math.floor(total / 60), total % 60];
  return [hours && `${hours} h`, minutes && `${minutes} min`].filter(Boolean).join(' ');
}
