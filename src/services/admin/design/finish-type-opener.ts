import { inject } from '@angular/core';
import { PopoverService } from '../../navigation/popover.service';
import type { SiteRecord } from '../sites/site-record';

/** Gives the function that opens `FinishTypeModalPage`. It resolves however that is closed, after any update of its. */
export function finishTypeOpener(fromPage: 'DesigndetailviewPage' | 'BookkitchendetailPage') {
  const popovers = inject(PopoverService);
  return async (siteArray: SiteRecord): Promise<void> => {
    const look = { kind: 'modal', label: 'Select Finish Type', cssClass: 'centred' } as const;
    await popovers.present('FinishTypeModalPage', { siteArray, fromPage }, look);
  };
}
