import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { projectList } from '../records/design/design-project';
import { payloadOf } from '../requests/answers';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { record, text } from '../requests/reader';
import { nonEmpty } from '../requests/replies';
import { Writes } from '../writes/writes';
import { PlatformCalls, PLEASE_WAIT } from './platform-calls';
/** The stages of a lead that is not converted yet, in which its designs are worked on. */
export const projectStageList = ['LEAD_CREATION', 'SITE_VISIT', 'DESIGN'];
/** More designs than a lead has. */
const MANY = 200;
/** Lists of designs, and changes to one. A change that the platform doesn't make rejects with its reason. */
let DesignProjects = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DesignProjects = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DesignProjects = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        platform = inject(PlatformCalls);
        writes = inject(Writes);
        /** Pages count from 0. End a failure with `PlatformCalls.reportFailure`, which renews an expired token. */
        async listProjects(...request) {
            const path = ApiEndpoints.viewProjects(...request);
            const { projects: rows, pagination } = payloadOf(await this.http.getMethodVazeva(path), projectList);
            return { rows, total: rows.length && (pagination?.totalCount ?? rows.length) };
        }
        /** All designs of a lead, as they are stored. Rejects when that can't be told. */
        async designsOf(customerId) {
            return (await this.listProjects(0, MANY, { customerId })).rows;
        }
        /** The reply to a change that got none, if a design shows that it was made. */
        async shows(customerId, isChanged) {
            return (await this.designsOf(customerId)).some(isChanged) ? { status: true } : undefined;
        }
        /** Gives the platform's id of the new project. */
        async createProject(project) {
            const { id, customerInfo } = project;
            const write = {
                kind: `design ${id}`,
                record: project,
                send: (turn) => this.http.postMethodVazeva(ApiEndpoints.createProject, project, turn),
                find: async () => {
                    const reply = await this.shows(customerInfo.leadID, (stored) => stored.id === id);
                    return reply && { ...reply, projectId: id };
                },
            };
            const reply = await this.platform.change(customerInfo.leadID, write, {});
            return nonEmpty(record({ projectId: text }).read(reply)?.projectId ?? '');
        }
        async updateProject({ id, customerId }, name, notes) {
            const details = { name, notes: notes ?? '' };
            await this.platform.change(customerId, {
                kind: `design ${id}`,
                record: details,
                replaces: true,
                send: (turn) => this.http.putMethodVazeva(ApiEndpoints.updateProject(id), details, turn),
                find: () => this.shows(customerId, (stored) => stored.id === id && stored.name === name && (stored.notes ?? '') === details.notes),
            });
        }
        async deleteProject({ id, customerId }) {
            const write = {
                kind: `end of design ${id}`,
                record: id,
                send: (turn) => this.http.deleteMethodVazeva(ApiEndpoints.deleteProject(id), undefined, turn),
                find: async () => (await this.shows(customerId, (stored) => stored.id === id)) ? undefined : { status: true },
            };
            await this.platform.change(customerId, write, PLEASE_WAIT);
        }
        async copyProject(projectId, copy) {
            const { leadID } = copy.customerInfo;
            await this.platform.change(leadID, {
                kind: `copy of design ${projectId}`,
                record: copy,
                before: async () => (await this.designsOf(leadID)).map(({ id }) => id),
                send: (turn) => this.http.putMethodVazeva(ApiEndpoints.copyProject(projectId), copy, turn),
                find: (earlier) => this.shows(leadID, ({ id, name }) => name === copy.name && !earlier.includes(id)),
            }, { closes: 'always' });
        }
    };
    return DesignProjects = _classThis;
})();
export { DesignProjects };
