import { Injectable } from '@angular/core';

export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** Where the device is. The two texts go into records; they are empty until a position is known. */
@Injectable({ providedIn: 'root' })
export class DevicePosition {
  currentLatitude = '';
  currentLongitude = '';

  /** The `LOCATION` of comments. */
  get location(): string {
    return `${this.currentLatitude},${this.currentLongitude}`;
  }

  /** Asks for the permission where it is still needed; rejects when it is refused or no position comes. */
  async read({ enableHighAccuracy = false } = {}): Promise<Coordinates> {
    const { Geolocation } = await import('@capacitor/geolocation');
    const { coords } = await Geolocation.getCurrentPosition({ enableHighAccuracy });
    this.currentLatitude = String(coords.latitude);
    this.currentLongitude = String(coords.longitude);
    return { latitude: coords.latitude, longitude: coords.longitude };
  }
}
