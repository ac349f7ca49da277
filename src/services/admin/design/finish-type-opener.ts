import { inject } from '@angular/core';
import { PopoverService } from '../../openers/popover.service';
import type { SiteRecord } from '../sites/site-record';

/** Gives the function that opens `FinishTypeModalPage`, and then reads the detail again. */
export function finishTypeOpener(
  fromPage: 'DesigndetailviewPage' | 'BookkitchendetailPage',
  detail: { site: () => SiteRecord; reload: () => Promise<void> },
) {
  const popovers = inject(PopoverService);
  const look = { kind: 'modal', label: 'Select Finish Type', cssClass: 'centred' } as const;
  return async () => {
    await popovers.present('FinishTypeModalPage', { siteArray: detail.site(), fromPage }, look);
    await detail.reload();
  };
}
