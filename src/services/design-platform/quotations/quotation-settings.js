import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable, signal } from '@angular/core';
import { Toasts } from '../../feedback/toasts';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { MasterData } from '../../requests/master-data';
import { list, number, record, text } from '../../requests/reader';
import { succeeded } from '../../requests/replies';
import { sort_array_by_key } from '../../values/sorting';
/** A cap that is no number allows no discount. */
const discountCap = record({ CATEGORY: text, MAX_DISCOUNT: number });
const choices = record({ SPACE: list(text), TYPE: list(text), THEME: list(text) });
const CAP_OF_CATEGORY = new Map([
    ['MATERIAL', 'material_discount_maxCap'],
    ['APPLIANCES', 'appliances_discount_maxCap'],
    ['ADDITIONAL_PRODUCTS_NIP', 'additionalProducts_discount_maxCap'],
    ['INSTALLATION', 'installation_discount_maxCap'],
]);
const NO_DISCOUNTS = {
    material_discount_maxCap: 0,
    appliances_discount_maxCap: 0,
    additionalProducts_discount_maxCap: 0,
    installation_discount_maxCap: 0,
};
/** The master data of quotations. Caps and terms are kept for whichever screen makes the next quotation. */
let QuotationSettings = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var QuotationSettings = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            QuotationSettings = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        masterData = inject(MasterData);
        toasts = inject(Toasts);
        caps = signal(NO_DISCOUNTS);
        terms = signal([]);
        discountCaps = this.caps.asReadonly();
        quoatationTNCList = this.terms.asReadonly();
        /** A cap without a row keeps its value; with no rows at all, no discount is allowed. */
        async getQuotationDiscountList() {
            const rows = await this.masterData.masterListOf(discountCap, 'QUOTATION_DISCOUNT_MAX_CAP').catch(() => {
                this.toasts.showToast('Failed to fetch list of discounts required for quotation generation.!!');
                return [];
            });
            const caps = { ...(rows.length ? this.caps() : NO_DISCOUNTS) };
            for (const { CATEGORY, MAX_DISCOUNT } of rows) {
                const cap = CAP_OF_CATEGORY.get(CATEGORY);
                if (cap)
                    caps[cap] = MAX_DISCOUNT;
            }
            this.caps.set(caps);
        }
        /** Resolves with false when the request has failed, after which screens ask for nothing more. */
        async getQuotationTerms() {
            try {
                const rows = await this.masterData.masterList('QUOTATION_TNC');
                this.terms.set(sort_array_by_key(rows.map((row) => ({ ...row, ID: Number(row.ID) })), 'ID'));
                return true;
            }
            catch {
                this.terms.set([]);
                this.toasts.showToast('Failed to fetch Terms & Consitions list required for quotation generation.!!');
                return false;
            }
        }
        /** Null when the service refuses; rejects when the request fails. */
        async getQuotationDropdownList(projectType) {
            const path = ApiEndpoints.getDropDown('QUOTATION_DROPDOWN', { subCategoryType: projectType });
            const reply = await this.http.getMethod(path);
            if (!succeeded(reply))
                return null;
            const { SPACE, TYPE, THEME } = choices.read(reply?.USER_DATA) ?? choices.blank();
            return { spaceArray: SPACE, typeArray: TYPE, themeArray: THEME };
        }
    };
    return QuotationSettings = _classThis;
})();
export { QuotationSettings };
