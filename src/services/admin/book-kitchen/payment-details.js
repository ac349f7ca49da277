import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { foundPayments } from '../../records/book-kitchen/payment-details';
import { answerOf, noneIfNotFound } from '../../requests/answers';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { ErrorPanel } from '../requests/error-panel';
import { olderRequest } from '../requests/older-request';
import { emptyPayment } from './payment-details-record';
/**
 * A site's payment records. Each request has its usual loader and tells its failure, unless the `look` names another
 * loader or the title of the alert. Then it rejects with `AlreadyTold`.
 */
let PaymentDetails = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PaymentDetails = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PaymentDetails = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        errorPanel = inject(ErrorPanel);
        /** The matching records, oldest first: `find(site, { PAYMENT_VALUE: '30%', REMARKS: '' })`. */
        find(site, filter, look) {
            const query = this.send(this.api.GetPaymentDetails, emptyPayment(site, filter), {
                loader: 'Getting Details...',
                after: [this.api.CreatePaymentDetails],
                ...look,
            });
            return this.told(query.then(answerOf(foundPayments)).catch(noneIfNotFound), look);
        }
        /** Stores a `paymentRecord`. */
        async store(record, look) {
            await this.told(this.send(this.api.CreatePaymentDetails, record, { loader: 'Submitting Details...', ...look }));
        }
        send(operation, record, look) {
            return this.request(operation, record, { needs: 'OK and SUCCESS', ...look });
        }
        told(answer, look) {
            return look?.silent ? answer : answer.catch((failure) => this.errorPanel.reject(failure));
        }
    };
    return PaymentDetails = _classThis;
})();
export { PaymentDetails };
