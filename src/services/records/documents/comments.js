import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { DevicePosition } from '../../device/device-position';
import { AppEvents } from '../../events/app-events';
import { answerOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { paramValueLists } from '../../requests/param-value';
import { asItCame, list } from '../../requests/reader';
import { accepted, noneIfRefused } from '../../requests/replies';
import { hasAnswered } from '../../requests/send';
import { UserService } from '../../session/user.service';
import { convertCurrentDate } from '../../values/dates';
import { comment, isFiled } from './comment';
let Comments = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Comments = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Comments = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        events = inject(AppEvents);
        user = inject(UserService);
        position = inject(DevicePosition);
        /** Files whose comment got no answer. The next try looks for it before it is sent again. */
        inDoubt = new Set();
        /** Rejects when it is refused, too. */
        async findComments(filter) {
            const request = paramValueLists(filter);
            const reply = await this.http.postMethodFrontLine(ApiEndpoints.getComment, request);
            return answerOf(list(comment))(reply);
        }
        newComment(lead, given) {
            const { title, body, page, links = [], keys = [], by, tags = [], more } = given;
            const now = convertCurrentDate();
            return {
                COMMENT_DETAILS: {
                    LOCATION: this.position.location,
                    APP_ID: ApiEndpoints.appName,
                    CREATE_TIMESTAMP: now,
                    ATTACHMENT_URL: links,
                    BLOCK_ID: lead.SITE_ID,
                    COMMENT_BODY: body,
                    COMMENT_TITLE: title,
                    APP_VERSION: ApiEndpoints.appVersion,
                    WEB_URL: '',
                    COMMENT_TAG: [`#${lead.CURRENT_STAGE}`, `#${lead.SITE_TYPE ?? ''}`, ...tags],
                    COMMENT_TYPE: lead.CURRENT_STAGE,
                    KEYS: [{ ID: lead.CUST_ID, TYPE: 'CUST_ID' }, { ID: lead.SITE_ID, TYPE: 'SITE_ID' }, ...keys],
                    PEOPLE_TAG: [lead.AGENT_CODE, lead.CUST_ID, lead.CUSTOMER_NAME ?? ''],
                    COMMENT_ID: '1',
                    PAGE_TITLE: page,
                    COMMNENTED_BY: by ?? lead.AGENT_CODE,
                    COMMENTED_BY_USER: this.user.fullName(),
                    UPDATE_TIMESTAMP: now,
                    ...more,
                },
            };
        }
        /** A file of a site's own forms. It is tagged with its kind, the `body`, and names no author. */
        newDocument(lead, { link, stamp, keys = [], more, ...given }) {
            return this.newComment(lead, {
                ...given,
                links: [link],
                tags: [`#${given.body}`],
                keys: [{ ID: lead.OWNER ?? '', TYPE: 'UPLOADED_BY' }, { ID: 'PENDING', TYPE: 'STATUS' }, ...keys],
                more: { CREATE_TIMESTAMP: stamp, UPDATE_TIMESTAMP: stamp, COMMENTED_BY_USER: undefined, ...more },
            });
        }
        /** Rejects when the comment is refused. */
        async add(added) {
            const { ATTACHMENT_URL, BLOCK_ID, COMMENT_TITLE } = added.COMMENT_DETAILS;
            const [link = ''] = ATTACHMENT_URL;
            const found = this.inDoubt.has(link)
                ? await this.findComments({ BLOCK_ID, COMMENT_TITLE }).catch(noneIfRefused)
                : [];
            this.inDoubt.delete(link);
            if (isFiled(added, found))
                return this.changed({ SUCCESS: 1, USER_DATA: undefined });
            try {
                return this.changed(await this.http.postMethodFrontLine(ApiEndpoints.addComment, added));
            }
            catch (failure) {
                if (link && !hasAnswered(failure))
                    this.inDoubt.add(link);
                throw failure;
            }
        }
        /** Removes the comment that carries a document. Rejects when that is refused. */
        async deleteDocument(SITE_ID, { COMMENT_DETAILS }) {
            const { CREATE_TIMESTAMP: IMAGE_CREATION_TIME, COMMNENTED_BY } = asItCame(COMMENT_DETAILS);
            const request = { IMAGE_CREATION_TIME, SITE_ID, COMMNENTED_BY };
            return this.changed(await this.http.putMethod(ApiEndpoints.deleteDesignDocument, request));
        }
        changed(reply) {
            accepted(reply);
            this.events.publish('commentsChanged');
            return reply;
        }
    };
    return Comments = _classThis;
})();
export { Comments };
