import { __esDecorate, __runInitializers } from "tslib";
import { computed, Injectable, signal } from '@angular/core';
import { dealerText } from './sign-in';
import { isOneOf } from './designations';
const NOBODY = {
    FIRST_NAME: '',
    LAST_NAME: '',
    USERNAME: '',
    EMAIL: '',
    DESIGNATION: '',
    DEALER_CODE: '',
    DEALER_DATA: [],
    ISDNO: false,
    ISADMIN: false,
};
/** The signed-in user of the field screens. */
let UserService = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var UserService = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            UserService = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = signal(NOBODY);
        FIRST_NAME = computed(() => this.data().FIRST_NAME);
        LAST_NAME = computed(() => this.data().LAST_NAME);
        USERNAME = computed(() => this.data().USERNAME);
        EMAIL = computed(() => this.data().EMAIL);
        DESIGNATION = computed(() => this.data().DESIGNATION);
        /** The working dealer; empty means no single one. */
        DEALER_CODE = computed(() => this.data().DEALER_CODE);
        DEALER_DATA = computed(() => this.data().DEALER_DATA);
        ISDNO = computed(() => this.data().ISDNO);
        ISADMIN = computed(() => this.data().ISADMIN);
        fullName = computed(() => `${this.FIRST_NAME()} ${this.LAST_NAME()}`);
        /** The user's dealers, for a select. */
        dealerOptions = computed(() => this.DEALER_DATA().map((dealer) => ({
            value: dealer.DEALER_CODE,
            label: dealer.DEALER_CODE === 'All' ? 'All' : dealerText(dealer),
        })));
        updateSignedInData(data) {
            this.data.set(data);
        }
        setDealer(DEALER_CODE) {
            this.data.update((data) => ({ ...data, DEALER_CODE }));
        }
        forget() {
            this.data.set(NOBODY);
        }
        isOneOf(designations) {
            return isOneOf(this.DESIGNATION(), designations);
        }
        dealerOf(dealerCode) {
            return this.DEALER_DATA().find((dealer) => dealer.DEALER_CODE === dealerCode);
        }
        dealerName(dealerCode) {
            return this.dealerOf(dealerCode)?.DEALER_NAME ?? '';
        }
    };
    return UserService = _classThis;
})();
export { UserService };
