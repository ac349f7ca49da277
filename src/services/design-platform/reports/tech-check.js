import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Dialogs, whenAnswered } from '../../feedback/dialogs';
import { Loader } from '../../feedback/loader';
import { techCheckReply, } from '../../records/design/design-project';
import { payloadOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { PlatformCalls, PLEASE_WAIT } from '../platform-calls';
import { unlessRefused } from '../platform-replies';
export const failed = ({ status }) => status === false;
/** "a" for the first error of a cabinet, "b" for the second. */
export const getAlphaNumbering = (index) => String.fromCharCode(97 + index);
function cabinetErrors(cabinet) {
    if (!failed(cabinet) || !cabinet.errors?.length)
        return [];
    return [
        { text: cabinet.cabinetType, cssClass: 'cabinate-type' },
        ...cabinet.errors.map((error, index) => ({
            captions: { [`${getAlphaNumbering(index)}.`]: error },
            cssClass: 'error-desc',
        })),
    ];
}
/** The failing products, numbered, each with its failing cabinets and their errors. Empty when nothing fails. */
function getTechCheckErrorDisplayMessage(products) {
    return products
        .filter(failed)
        .flatMap(({ productType, cabinetType }, index) => [
        { strong: `${index + 1}. ${productType}`, cssClass: 'product-type' },
        ...(cabinetType ?? []).flatMap(cabinetErrors),
    ]);
}
/** The errors that the platform finds in a design. */
let TechCheck = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TechCheck = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TechCheck = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        platform = inject(PlatformCalls);
        dialogs = inject(Dialogs);
        loader = inject(Loader);
        /** Rejects when the platform refuses to check, since an empty list would read as a design without errors. */
        async checkErrorsInDesign(projectId) {
            const request = this.http.getMethodVazeva(ApiEndpoints.checkDesignErrors(projectId));
            const reply = await this.platform.call(request.then(unlessRefused), PLEASE_WAIT);
            return payloadOf(reply, techCheckReply).techCheckResponse;
        }
        /**
         * NO or YES before a lead is handed on, below the errors of its design. It closes the caller's loader.
         * As with any confirmation, leaving the question is not a NO: the caller's step doesn't go on.
         */
        async errorsConfirmationAlert(title, baseMessage, subMessage, projectId, showsLoader = false, isStillWanted = () => true) {
            if (showsLoader)
                this.loader.showLoader('Fetching errors in design if any...');
            const errors = await this.describeErrors(projectId);
            this.loader.dismissLoader();
            if (!isStillWanted())
                return false;
            const message = [
                { scrolling: errors, cssClass: 'error-container' },
                { text: baseMessage, cssClass: 'baseMessage' },
                { text: subMessage, cssClass: 'subBaseMessage' },
            ];
            return whenAnswered(this.dialogs.ask(message, title, 'success-alert3'));
        }
        async describeErrors(projectId) {
            try {
                const errors = getTechCheckErrorDisplayMessage(projectId ? await this.checkErrorsInDesign(projectId) : []);
                return errors.length ? errors : ['Design is error free.'];
            }
            catch {
                return ['Failed to fetch errors in design,you can try again later or continue moving lead.!!'];
            }
        }
    };
    return TechCheck = _classThis;
})();
export { TechCheck };
