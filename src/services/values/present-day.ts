import { signal } from '@angular/core';

/** Changes when a new day begins, since screens stay open overnight. `app/platform-start.ts` sets it. */
export const presentDay = signal(new Date().toDateString());
