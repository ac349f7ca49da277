import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { LeadChanges } from '../../records/leads/lead-changes';
import { PaymentDetails } from '../book-kitchen/payment-details';
/** A site's 30% record. The lookups show the loader "Getting Details..."; all operations reject when they fail. */
let ThirtyPercent = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ThirtyPercent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ThirtyPercent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        payments = inject(PaymentDetails);
        changes = inject(LeadChanges);
        /** As a detail reads it: a failure is not told, and a write under way is not waited for. */
        async forDetail(site) {
            return (await this.payments.find(site, { PAYMENT_VALUE: '30%' }, { silent: true, after: [] }))[0];
        }
        /** As a form reads it: the filter carries `REMARKS`, and a failure is told in the error panel. */
        async forForm(site) {
            return (await this.payments.find(site, { PAYMENT_VALUE: '30%', REMARKS: '' }))[0];
        }
        /** Tells `onSiteStored`, so that a reply which outlives its form still reaches the screen below. */
        async store(record, look) {
            await this.payments.store(record, look);
            this.changes.stored({ SITE_ID: String(record.SITE_ID) });
        }
    };
    return ThirtyPercent = _classThis;
})();
export { ThirtyPercent };
