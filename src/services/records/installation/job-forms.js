import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { answerOf, noneIfNotFound } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { filled, list, record, text } from '../../requests/reader';
import { FORM_STEPS } from '../closure/closure';
import { sameValue } from '../leads/lead-changes';
import { SingleRecords } from '../leads/single-records';
import { SiteHistory } from '../leads/site-history';
import { qcFormList, qcGroupsOf, questionsOf } from './qc-form';
/** One row has the questions, and that of a stored form another the remarks. */
const qcRow = record({ QC_FORM_LIST: qcFormList, QC_REMARKS: text });
const installer = record({ INSTALLER_CODE: text });
const answersOf = (groups) => questionsOf(groups)
    .map((question) => question.SELECTED_VALUE)
    .join();
/** The three forms of a finished job. A site has each of them once. */
let JobForms = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var JobForms = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            JobForms = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        records = inject(SingleRecords);
        siteHistory = inject(SiteHistory);
        /** A refused master is no empty one: that would be stored, and count as a check. */
        async qcQuestions() {
            const master = answerOf(filled(qcRow))(await this.http.getMethod(ApiEndpoints.qcForm));
            return { ...checkOf(master), remarks: '' };
        }
        /** Without questions when none is stored. */
        async qcForm(siteId) {
            return checkOf(await this.stored(qcRow, ApiEndpoints.getQcForm(siteId)));
        }
        addQcForm(lead, record) {
            return this.records.add(lead, {
                kind: 'QC form',
                record,
                stored: async () => {
                    const { questionList } = await this.qcForm(lead.SITE_ID);
                    return questionList.length ? answersOf(questionList) : undefined;
                },
                send: (turn) => this.http.postMethod(ApiEndpoints.postQcForm, record, turn),
                isOurs: (answers) => answers === answersOf(record.QC_FORM_QUESTIONS),
            });
        }
        async jobCard(siteId, card) {
            return (await this.stored(card, ApiEndpoints.getInsJobCard(siteId)))[0];
        }
        addJobCard(lead, record) {
            return this.records.add(lead, {
                kind: 'job card',
                record,
                stored: () => this.jobCard(lead.SITE_ID, installer),
                send: (turn) => this.http.postMethod(ApiEndpoints.createIJCform, record, turn),
                isOurs: ({ INSTALLER_CODE }) => sameValue(INSTALLER_CODE, record.INSTALLER_CODE),
            });
        }
        /** The service never gives this one back, so it is known by its step alone. */
        addJobCompletion(lead, record) {
            return this.records.add(lead, {
                kind: 'job completion form',
                record,
                stored: async () => (await this.isNamed(lead, FORM_STEPS.jobCompletion)) || undefined,
                send: (turn) => this.http.postMethod(ApiEndpoints.createJCform, record, turn),
            });
        }
        /** Rejects unless it is certain what is stored: a form that seems open is filled in a second time. */
        stored(row, path) {
            return this.http
                .getMethod(path)
                .then(answerOf(list(row)))
                .catch(noneIfNotFound);
        }
        /** Whether the lead's history names the step of a form, by which the closure knows it. */
        async isNamed(lead, activity) {
            const { SITE_CLOSURE = [] } = await this.siteHistory.getSiteHistory(lead);
            return SITE_CLOSURE.some((step) => step?.LAST_UPDATE_ACTIVITY === activity);
        }
    };
    return JobForms = _classThis;
})();
export { JobForms };
const checkOf = (rows) => ({
    questionList: qcGroupsOf(rows.flatMap(({ QC_FORM_LIST }) => QC_FORM_LIST)),
    remarks: rows.map(({ QC_REMARKS }) => QC_REMARKS).join(''),
});
