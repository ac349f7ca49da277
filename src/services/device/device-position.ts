import { Injectable } from '@angular/core';

export interface Coordinates {
  latitude: number;
  longitude: number;
}

const TRIES = 3;
const PAUSE = 2000;

/** The error codes of browsers and phones for a user's refusal. After that there is no second try. */
const REFUSALS: unknown[] = [1, 'OS-PLUG-GLOC-0003', 'OS-PLUG-GLOC-0008', 'OS-PLUG-GLOC-0009'];

/** The position of the device. Latitude and longitude go into records, and are empty until they are known. */
@Injectable({ providedIn: 'root' })
export class DevicePosition {
  currentLatitude = '';
  currentLongitude = '';

  /** The value that comments send as their `LOCATION`. */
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

  /**
   * Finds an accurate position, which may take the device a few tries. Gives nothing when all fail, when the
   * user refuses, or once the search is cancelled.
   */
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
