import { DestroyRef, inject } from '@angular/core';
import { type Coordinates, DevicePosition } from '@services/device/device-position';
import { onScreenLeave } from '@services/navigation/screen-hooks';

/**
 * Searches for the device's position, for a screen. A search ends with `cancel`, with the next search, and
 * when the screen is left.
 */
export function positionSearch() {
  const device = inject(DevicePosition);
  let search = new AbortController();
  const cancel = () => search.abort();
  onScreenLeave(cancel);
  inject(DestroyRef).onDestroy(cancel);

  return {
    cancel,
    start(): Promise<Coordinates | undefined> {
      cancel();
      search = new AbortController();
      return device.getCurrentPosition(search.signal);
    },
  };
}
