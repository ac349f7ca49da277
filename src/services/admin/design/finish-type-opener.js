import { inject } from '@angular/core';
import { PopoverService } from '../../navigation/popover.service';
/** Gives the function that opens `FinishTypeModalPage`. It resolves however that is closed, after any update of its. */
export function finishTypeOpener(fromPage) {
    const popovers = inject(PopoverService);
    return async (siteArray) => {
        const look = { kind: 'modal', label: 'Select Finish Type', cssClass: 'centred' };
        await popovers.present('FinishTypeModalPage', { siteArray, fromPage }, look);
    };
}
