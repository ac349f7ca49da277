import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { formQuestions, groupType } from '../../records/installation/site-readiness';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { paramValueLists } from '../../requests/param-value';
import { list, optional, record, text } from '../../requests/reader';
import { textOf } from '../../values/held';
import { olderRequest } from '../requests/older-request';
/** A group of questions, or the marker that a visit to the evidence leaves: no questions, and the site's id. */
const section = record({ type: optional(groupType), formQuestions, SITE_ID: optional(text) });
export const readinessSections = list(section);
const form = record({ PROJECT_TYPE: text, FORM_OPTIONS: readinessSections });
/** The lookups of the site readiness form. Each shows its loader, tells its failure and rejects. */
let ReadinessForms = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ReadinessForms = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ReadinessForms = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        /** The site's stored form; nothing when it has none. */
        async getSiteReadinessFormData({ AGENT_CODE, SITE_ID, }) {
            const query = { AGENT_CODE, ...paramValueLists({ SITE_ID }) };
            const [stored] = await this.request(this.api.getSiteReadinessForm, query, {
                loader: 'Fetching Site Readiness Form...',
                failure: 'Site Readiness Form fetching failed !',
                answer: list(form),
            });
            return stored?.FORM_OPTIONS;
        }
        /** The questions of the site's project type; nothing when the master is empty altogether. */
        async getSiteReadinessMasterData(site) {
            const PROJECT_TYPE = textOf(site.PROJECT_TYPE).toUpperCase();
            const query = { PROJECT_TYPE, MANDATORY_YES: '', MANDATORY_FIELD: '' };
            const master = await this.request(this.api.getSiteReadinessMaster, query, {
                loader: 'Fetching Site Readiness Master...',
                failure: 'Site Readiness Master fetching failed !',
                answer: list(form),
            });
            const own = master.find((row) => row.PROJECT_TYPE.toUpperCase() === PROJECT_TYPE);
            return master.length ? (own?.FORM_OPTIONS ?? []) : undefined;
        }
    };
    return ReadinessForms = _classThis;
})();
export { ReadinessForms };
