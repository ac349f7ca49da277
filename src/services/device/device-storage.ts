import { Injectable } from '@angular/core';
import { Preferences } from '@capacitor/preferences';

type StorageKey =
  | 'PCode'
  | 'USERID'
  | 'GEOLOCATION'
  | 'dealerList'
  | 'SESSION'
  | 'Authorization_Details'
  | 'DEALER_DATA'
  | 'DEALER_CODE'
  | 'FIRST_NAME'
  | 'LAST_NAME'
  | 'OFFICIAL_MOBILE'
  | 'DESIGNATION'
  | 'USERNAME'
  | 'DESIGN_OTP'
  | 'SITE_READINESS_FORM'
  | 'KRF'
  | 'hasBackgroundNotification';

/** Plain values that are kept after the app has ended. Secrets belong in `SecureStore`. */
@Injectable({ providedIn: 'root' })
export class DeviceStorage {
  async get(key: StorageKey): Promise<string | null> {
    return (await Preferences.get({ key })).value;
  }

  async set(values: Partial<Record<StorageKey, string>>): Promise<void> {
    await Promise.all(
      Object.entries(values).map(([key, value]) => Preferences.set({ key, value: value ?? '' })),
    );
  }

  async remove(...keys: StorageKey[]): Promise<void> {
    await Promise.all(keys.map((key) => Preferences.remove({ key })));
  }

  clear(): Promise<void> {
    return Preferences.clear();
  }
}
