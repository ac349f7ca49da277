import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { noneIfRefused } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { Comments } from '../documents/comments';
import { QUERY_KIND } from './query';
let Queries = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Queries = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Queries = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        comments = inject(Comments);
        user = inject(UserService);
        /** Questions to other teams and their answers, oldest first. Those of the administrator build name no author. */
        getQueryList(BLOCK_ID) {
            const filter = { BLOCK_ID, PAGE_TITLE: QUERY_KIND.PAGE_TITLE };
            return this.comments.findComments(filter).catch(noneIfRefused);
        }
        /** Marks all of the lead's queries read. It never rejects, but says whether the request got through. */
        async updateQueryStatus(BLOCK_ID) {
            const { appName: APP_ID, appVersion: APP_VERSION } = ApiEndpoints;
            const update = {
                COMMENT_DETAILS: { APP_ID, APP_VERSION, BLOCK_ID, ...QUERY_KIND, QUERY_STATUS: 'Read' },
            };
            try {
                await this.http.postMethodFrontLine(ApiEndpoints.updateQueryStatus, update);
                return true;
            }
            catch {
                console.warn('The queries could not be marked read');
                return false;
            }
        }
        /** Rejects when the query is refused. */
        addComment(lead, query) {
            const { text, to, links, by = this.user.USERNAME(), notificationId } = query;
            const comment = this.comments.newComment(lead, {
                title: QUERY_KIND.COMMENT_TITLE,
                page: QUERY_KIND.PAGE_TITLE,
                body: text.trim(),
                links,
                by,
                tags: ['#QUERIES'],
                more: {
                    PEOPLE_TAG: [by, lead.CUST_ID, lead.CUSTOMER_NAME ?? ''],
                    QUERY_STATUS: 'New',
                    NOTIFICATION_ID: notificationId,
                    NOTIFICATION_SENT_TO_DESIGNATION: to,
                },
            });
            return this.comments.add(comment);
        }
    };
    return Queries = _classThis;
})();
export { Queries };
