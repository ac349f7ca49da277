import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { answerOf, noneIfNotFound, rowsOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { accepted, FOUND } from '../../requests/replies';
import { Writes } from '../../writes/writes';
import { concerns, LeadChanges } from '../leads/lead-changes';
import { lead } from '../leads/lead-reader';
let Favourites = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Favourites = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Favourites = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        changes = inject(LeadChanges);
        writes = inject(Writes);
        /** Rejects when the request fails. */
        async of(keeper) {
            return rowsOf(lead)(await this.read(keeper));
        }
        /** Adds a lead to the favourites, or removes it from them. */
        mark({ userId, agentCode }, { SITE_ID }, FAVOURITES_TF) {
            const record = { FAVOURITES_TF, SITE_ID, AGENT_CODE: agentCode, USER_ID: userId };
            const stored = (reply) => {
                this.changes.stored({ SITE_ID, MY_FAVOURITES: Number(FAVOURITES_TF) });
                return reply;
            };
            return this.writes.write(SITE_ID, {
                kind: 'favourite',
                record,
                replaces: true,
                send: async (turn) => stored(accepted(await this.http.putMethod(ApiEndpoints.addFavorite, record, turn))),
                find: async () => {
                    const marked = await this.read({ userId, agentCode })
                        .then(answerOf(list(lead)))
                        .catch(noneIfNotFound);
                    return marked.some((row) => concerns(row, record)) === FAVOURITES_TF ? stored(FOUND) : undefined;
                },
            });
        }
        read(keeper) {
            return this.http.getMethod(ApiEndpoints.getFavourites(keeper));
        }
    };
    return Favourites = _classThis;
})();
export { Favourites };
