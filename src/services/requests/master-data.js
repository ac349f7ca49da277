import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from './api-endpoints';
import { HttpHelper } from './http-helper';
import { answerOf, payloadOf } from './answers';
import { id, list, needed, optional, record, text } from './reader';
import { confirmed, noneIfRefused } from './replies';
export const masterRow = record({ ID: optional(id), VALUE: needed(text) });
/** Never rejects: the screen goes on, and `SelectComponent` offers to try again. */
export async function optionsFrom(read) {
    try {
        return (await read()).map((row) => row.VALUE);
    }
    catch (failure) {
        console.warn('A list of options could not be loaded', failure);
        return unread(() => optionsFrom(read));
    }
}
const unread = (retry) => Object.assign([], { retry });
/** The lists behind the drop-downs. */
let MasterData = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MasterData = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MasterData = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        masterList(category, subCategoryType) {
            return this.masterListOf(masterRow, category, subCategoryType);
        }
        /** For the few lists whose rows hold more than a text. */
        masterListOf(row, category, subCategoryType) {
            return this.http
                .getMethod(ApiEndpoints.getDropDown(category, { subCategoryType }))
                .then(answerOf(list(row)))
                .catch(noneIfRefused);
        }
        options(category, subCategoryType) {
            return optionsFrom(() => this.masterList(category, subCategoryType));
        }
        /** Why a site is visited. Rejects also when it is refused: without reasons no visit would be left to make. */
        async visitReasons() {
            const reasons = answerOf(list(masterRow))(confirmed(await this.http.getMethod(ApiEndpoints.getVisitReason)));
            return reasons.map(({ VALUE }) => VALUE);
        }
        /** The sources of a lead, which the lead-management service keeps. */
        leadSources({ needsSuccess = false } = {}) {
            const request = { APP_NAME: 'ZIVAV', MASTER_NAME: 'LEAD_SOURCE_SYSTEM' };
            return optionsFrom(async () => {
                const reply = await this.http.postMethodLeadMgmt(request);
                if (needsSuccess && reply?.RESPONSE_MESSAGE !== 'SUCCESS')
                    throw new Error('The lead sources were refused');
                return payloadOf(reply?.DATA, list(masterRow));
            });
        }
        /** Loads lists by category, one after the other. After a failure the rest are not asked for, and keep what they had. */
        async fillInTurn(lists) {
            let hasFailed = false;
            for (const [category, list] of Object.entries(lists)) {
                const read = () => this.options(category);
                const options = hasFailed ? unread(read) : await read();
                hasFailed = !!options.retry;
                if (!hasFailed || !list().length)
                    list.set(options);
            }
        }
    };
    return MasterData = _classThis;
})();
export { MasterData };
