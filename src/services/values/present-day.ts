import { signal } from '@angular/core';

/** Changes with each new day: screens stay open over night. The frame of the app notices that. */
export const presentDay = signal(new Date().toDateString());
