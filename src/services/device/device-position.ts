import { Injectable } from '@angular/core';

export interface Coordinates {
  latitude: number;
  longitude: number;
}

const TRIES = 3;
const PAUSE = 2000;

/** The codes with which a browser and the phones say that the person refused: asking again would only nag. */
const REFUSALS: unknown[] = [1, 'OS-PLUG-GLOC-0003', 'OS-PLUG-GLOC-0008', 'OS-PLUG-GLOC-0009'];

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

  /** An accurate position, for which a receiver may need a few tries. Gives nothing once it is cancelled. */
  async getCurrentPosition(cancelled: AbortSignal): Promise<Coordinates | undefined> {
    for (let tries = 1; !cancelled.aborted; tries++) {
      try {
        const position = await this.read({ enableHighAccuracy: true });
        return cancelled.aborted ? undefined : position;
      } catch (failure) {
        if (REFUSALS.includes((failure as { code?: unknown }).code)) {
          console.warn('Error requesting location permissions', failure);
          break;
        }
        console.warn('Error in getting current Position - ', failure);
      }
      if (tries === TRIES) break;
      await new Promise((resume) => setTimeout(resume, PAUSE));
    }
    return undefined;
  }
}
