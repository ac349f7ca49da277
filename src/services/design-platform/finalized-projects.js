import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Loader } from '../feedback/loader';
import { AlreadyTold, Toasts } from '../feedback/toasts';
import { BRAND, projectList, } from '../records/design/design-project';
import { payloadOf } from '../requests/answers';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { describeFailure } from '../requests/replies';
import { Leads } from '../records/leads/leads';
import { DesignProjects } from './design-projects';
import { PlatformCalls, PLEASE_WAIT } from './platform-calls';
import { isTokenExpired, unlessRefused } from './platform-replies';
const actionOf = (mode) => mode.toLowerCase();
/** A lead's finalized design: choosing it, finding it, and locking it while other teams hold the lead. */
let FinalizedProjects = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FinalizedProjects = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FinalizedProjects = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        platform = inject(PlatformCalls);
        projects = inject(DesignProjects);
        leads = inject(Leads);
        loader = inject(Loader);
        toasts = inject(Toasts);
        /** The first step of finalizing, which records the design on the lead. */
        updateFinalizedProjectDetailsInZivav(lead, project) {
            const details = { PROJECT_ID: project.id, PROJECT_APP_DISTRIBUTION: project.appDistribution };
            return this.leads.updateDetails(lead, 'UPDATE_FINALIZED_PROJECT_DETAILS', () => details);
        }
        /** The second step, to be taken only when the first has succeeded. */
        async finalizeProject({ id }, siteId) {
            const path = ApiEndpoints.finalizeProject(siteId, id);
            const write = {
                kind: 'finalized design',
                record: id,
                replaces: true,
                send: (turn) => this.http.putMethodVazeva(path, undefined, turn),
                find: () => this.projects.shows(siteId, (stored) => stored.id === id && !!Number(stored.isFinalized)),
            };
            await this.platform.change(siteId, write, PLEASE_WAIT);
        }
        /** A lead of the brand may have a full-home design, which goes before an ordinary one. */
        async getFinalizedProjectInfo(siteId, sourceOfLead) {
            const project = sourceOfLead === BRAND && (await this.findFinalized(siteId, { isZorezLead: true }));
            return project ? { project, isFullHomeDesign: true } : this.getZivavFinalizedProjectInformation(siteId);
        }
        async findProject(lead) {
            return (await this.getFinalizedProjectInfo(lead.SITE_ID, lead.SOURCE_OF_LEAD)).project;
        }
        async getZivavFinalizedProjectInformation(siteId) {
            return { project: await this.findFinalized(siteId), isFullHomeDesign: false };
        }
        /** Rejects when the platform refuses. */
        async updateProjectLockStatus(mode, { id, customerId }) {
            const action = actionOf(mode);
            const path = ApiEndpoints.lockUnlockProject(id, action);
            const isChanged = (stored) => stored.id === id && Number(stored.isLocked) === Number(action === 'lock');
            const write = {
                kind: `lock of design ${id}`,
                record: action,
                replaces: true,
                send: async (turn) => {
                    unlessRefused(await this.http.putMethodVazeva(path, {}, turn));
                    return { status: true };
                },
                find: () => this.projects.shows(customerId, isChanged),
            };
            await this.platform.change(customerId, write);
        }
        /**
         * Locks or unlocks the design of a lead that changes hands, and resolves with whether the lead may go on.
         * If not, it has closed the caller's loader and said why. It rejects when the design can't be looked up.
         */
        async updateProjectEditingAccess(mode, siteId, sourceOfLead) {
            const action = actionOf(mode);
            const { project } = await this.lookUpForLock(siteId, sourceOfLead);
            if (project?.lob === BRAND && action === 'unlock')
                return true;
            if (!project?.id) {
                this.report(`No finalized design found to ${action}.Please finalize a dezign and try again later.!!`);
                return false;
            }
            if (Number(project.isLocked) === Number(action === 'lock'))
                return true;
            try {
                await this.updateProjectLockStatus(mode, project);
                return true;
            }
            catch (failure) {
                this.report(describeFailure(failure, `Unexpected errror occured while ${action}ing design .!!`));
                return false;
            }
        }
        /**
         * For a step that gives the lead back to its designer, and only from where it was `seen`. It says so and ends the step
         * when the design stays locked.
         */
        async unlockForDesigner(seen, failureText = 'Unexpected errror occured while unlocking design.!!') {
            await this.leads.stillWhere(seen);
            const { SITE_ID, SOURCE_OF_LEAD } = seen;
            if (await this.updateProjectEditingAccess('UNLOCK', SITE_ID, SOURCE_OF_LEAD).catch(() => false))
                return;
            this.report(failureText);
            throw new AlreadyTold('The design could not be unlocked');
        }
        /** The one request that is repeated after a renewal, since a hand-over is under way. */
        async lookUpForLock(siteId, sourceOfLead) {
            const lookUp = () => this.getFinalizedProjectInfo(siteId, sourceOfLead);
            try {
                return await lookUp().catch((failure) => {
                    if (isTokenExpired(failure))
                        return lookUp();
                    throw failure;
                });
            }
            catch (failure) {
                this.report('Unable to fetch finalized design.Please try again later.!!');
                throw new AlreadyTold('The finalized design could not be looked up', { cause: failure });
            }
        }
        async findFinalized(customerId, brand) {
            const path = ApiEndpoints.viewProjects(0, 10, { customerId, isFinalized: 1, ...brand });
            const request = this.http.getMethodVazeva(path).then(unlessRefused);
            return payloadOf(await this.platform.call(request), projectList).projects[0] ?? null;
        }
        report(problem) {
            this.loader.dismissLoader();
            this.toasts.showToast(problem);
        }
    };
    return FinalizedProjects = _classThis;
})();
export { FinalizedProjects };
