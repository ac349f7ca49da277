import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { answerOf, noneIfNotFound } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { UserService } from '../../session/user.service';
import { atThisTime, backEndDate } from '../../values/dates';
import { SingleRecords } from '../leads/single-records';
import { setSiteWorkDetails, workItems } from './site-work';
let SiteWorks = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteWorks = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteWorks = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        records = inject(SingleRecords);
        user = inject(UserService);
        /** Rejects also when the sequence is refused: without it nothing would be pending. */
        async workOf(lead) {
            return setSiteWorkDetails(await this.getSiteWorkMaster(lead), await this.getSiteWorkDetails(lead));
        }
        /** Rejects unless it is certain what is done: work that seems open is entered a second time. */
        getSiteWorkDetails(lead) {
            return this.list(ApiEndpoints.getSiteWorkDetails, {
                WORK_ID: 0,
                SITE_ID: Number(lead.SITE_ID),
                POSITION_OF_WORK: 0,
                TYPE_OF_SITE: lead.PROJECT_TYPE,
                WORK_DONE: '',
                WORK_DATE: '',
                CREATED_BY: '',
                UPDATED_BY: '',
            }).catch(noneIfNotFound);
        }
        /** Adds to what is done. A piece of work has one day. */
        save(lead, items) {
            const record = {
                CREATED_BY: this.user.USERNAME(),
                SITE_ID: Number(lead.SITE_ID),
                WORK_DONE_LIST: items.map(({ POSITION_OF_WORK, WORK_DATE, WORK_DONE }) => ({
                    POSITION_OF_WORK,
                    TYPE_OF_SITE: lead.PROJECT_TYPE,
                    WORK_DATE: atThisTime(WORK_DATE),
                    WORK_DONE,
                })),
            };
            const daysOf = (rows) => items.flatMap(({ WORK_DONE }) => {
                const row = rows.find((done) => done.WORK_DONE === WORK_DONE);
                return row ? backEndDate(row.WORK_DATE) : [];
            });
            return this.records.add(lead, {
                kind: 'site work',
                record,
                stored: async () => {
                    const days = daysOf(await this.getSiteWorkDetails(lead));
                    return days.length ? days.join() : undefined;
                },
                send: (turn) => this.http.postMethod(ApiEndpoints.createSiteWorkDetails, record, turn),
                isOurs: (days) => days === daysOf(items).join(),
            });
        }
        getSiteWorkMaster({ PROJECT_TYPE: TYPE_OF_SITE }) {
            const query = { ID: 0, POSITION_OF_WORK: 0, TYPE_OF_SITE, WORK_DONE: '', CREATED_BY: '' };
            return this.list(ApiEndpoints.getSiteWorkMaster, query);
        }
        async list(path, query) {
            return answerOf(workItems)(await this.http.postMethod(path, query));
        }
    };
    return SiteWorks = _classThis;
})();
export { SiteWorks };
