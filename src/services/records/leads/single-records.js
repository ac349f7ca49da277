import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { FOUND, RECORDED_MEANWHILE, refusal } from '../../requests/replies';
import { Writes } from '../../writes/writes';
import { Leads } from './leads';
/** Stores what a lead has only once, such as its delivery: not if there is one by then, whoever has recorded it. */
let SingleRecords = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SingleRecords = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SingleRecords = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leads = inject(Leads);
        writes = inject(Writes);
        /** Rejects with `RECORDED_MEANWHILE` when there is one, and when the lead is no longer where it was `seen`. */
        add(seen, { kind, record, send, ...presence }) {
            return this.writes.write(seen.SITE_ID, { kind, record, send, ...this.checks(seen, presence) });
        }
        /** The same for a write that another service makes. */
        checks(seen, { stored, isOurs }) {
            const before = async () => {
                await this.leads.stillWhere(seen);
                if ((await stored()) === undefined)
                    return;
                this.writes.changed(seen.SITE_ID);
                throw refusal(RECORDED_MEANWHILE);
            };
            if (!isOurs)
                return { before };
            const find = async () => {
                const found = await stored();
                return found !== undefined && isOurs(found) ? FOUND : undefined;
            };
            return { before, find };
        }
    };
    return SingleRecords = _classThis;
})();
export { SingleRecords };
