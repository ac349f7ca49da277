import { computed, inject, Injectable, signal } from '@angular/core';
import { DeviceStorage } from '../device/device-storage';

const NOBODY = {
  PCode: '',
  USERID: '',
  DESIGNATION: '',
  FIRST_NAME: '',
  LAST_NAME: '',
  OFFICIAL_MOBILE: '',
  DEALER_CODE: '',
  DEALER_DATA: '',
  GEOLOCATION: '',
};

export type StoredUser = typeof NOBODY;

export const fullName = (user: Pick<StoredUser, 'FIRST_NAME' | 'LAST_NAME'>) =>
  `${user.FIRST_NAME} ${user.LAST_NAME}`;

/**
 * The user of the administrator build, as the device's storage holds them. It is read again whenever a screen
 * is entered. That build's sign-in stores the designation "ADMIN" and an empty `USERID`, whoever signs in.
 */
@Injectable({ providedIn: 'root' })
export class AdminUser {
  private readonly storage = inject(DeviceStorage);
  private readonly values = signal(NOBODY);
  private readonly signedIn = signal(false);

  /** All values at once, for the functions that build requests. A missing one is "". */
  readonly stored = this.values.asReadonly();
  /** The user's id. */
  readonly PCode = computed(() => this.values().PCode);
  /** The dealer code, in spite of its name. */
  readonly USERID = computed(() => this.values().USERID);
  readonly DESIGNATION = computed(() => this.values().DESIGNATION);
  /** False also while the storage still holds an earlier user's values. */
  readonly isSignedIn = this.signedIn.asReadonly();

  async signIn(): Promise<void> {
    await this.read();
    this.signedIn.set(true);
  }

  signOut(): void {
    this.signedIn.set(false);
  }

  async read(): Promise<void> {
    const keys = Object.keys(NOBODY) as (keyof StoredUser)[];
    const values = await Promise.all(keys.map(async (key) => [key, (await this.storage.get(key)) ?? '']));
    this.values.set(Object.fromEntries(values) as StoredUser);
  }
}
