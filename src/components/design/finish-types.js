import { inject, signal } from '@angular/core';
import { MasterData } from '@services/requests/master-data';
/** The finish that asks for the customer's own words. */
export const isOthers = (finishType) => finishType.trim().toLowerCase() === 'others';
/** The finishes on offer for a project type. Create it in the screen's class and hand it to `FinishTypeComponent`. */
export class FinishTypes {
    masterData = inject(MasterData);
    list = signal([]);
    finishTypeList = this.list.asReadonly();
    /** Never rejects. A failure leaves an earlier list. */
    getFinishTypeList(projectType) {
        return this.take(this.masterData.options('TYPE_OF_FINISH', (projectType ?? '').toUpperCase()));
    }
    async retry() {
        const { retry } = this.list();
        if (retry)
            await this.take(retry());
    }
    async take(reading) {
        const options = await reading;
        if (!options.retry || !this.list().length)
            this.list.set(options);
    }
}
