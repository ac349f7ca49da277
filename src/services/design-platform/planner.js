import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { needMapping, } from '../records/design/design-project';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { record, text } from '../requests/reader';
import { PlatformCalls, PLEASE_WAIT } from './platform-calls';
/** What the embedded planner, and the questionnaire that leads to it, need of the platform. */
let Planner = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Planner = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Planner = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        platform = inject(PlatformCalls);
        /** Without a project, the token is for a new design. It is empty when the platform gives none. */
        async getiFramePlannerToken(leadId, projectId, customer) {
            const path = ApiEndpoints.getPlannerToken(leadId, projectId);
            const reply = await this.platform.call(this.http.postMethodVazeva(path, customer), PLEASE_WAIT);
            return record({ token: text }).read(reply)?.token ?? '';
        }
        /** The body is the planner's message, as it arrived. */
        saveProjectBOM(design, body) {
            return this.save(design, ApiEndpoints.saveProjectBOM(design.id), body);
        }
        /** The body is the planner's message, as it arrived. */
        saveProjectParameter(design, body) {
            return this.save(design, ApiEndpoints.saveProjectParameter(design.id), body);
        }
        /** Null unless the questionnaire is complete. */
        async getNeedMappingQuestionsList() {
            const request = this.http.getMethodVazeva(ApiEndpoints.needMapping);
            const opens = 'Fetching guided mapping questionnaires...';
            return (await this.platform.read(request, needMapping, { opens })) ?? null;
        }
        /** The next save takes the place of this one, so after an unclear end it is simply sent again. */
        async save({ customerId }, path, body) {
            await this.platform.change(customerId, {
                kind: path.path,
                record: body,
                replaces: true,
                send: (turn) => this.http.postMethodVazeva(path, body, turn),
                find: () => Promise.resolve(undefined),
            });
        }
    };
    return Planner = _classThis;
})();
export { Planner };
