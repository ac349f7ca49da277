import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { Loader } from '../feedback/loader';
import { firstFailure } from '../feedback/submitter';
import { Toasts } from '../feedback/toasts';
import { plannerCustomerInfo } from '../records/design/design-project';
import { Leads } from '../records/leads/leads';
import { describeFailure } from '../requests/replies';
import { hasStatus } from '../requests/send';
import { DESIGNERS, isOneOf } from '../session/designations';
import { numberPattern } from '../values/patterns';
import { DesignProjects, projectStageList } from './design-projects';
const AFTER_COPYING = 'NOTE: For copied project to work properly, Please open the copied project and perform VALIDATE and SAVE ' +
    'action, only then you will be able to generate 2-D Plans, or download Quotation/2-D Report.!!';
function nameAndNotes({ name, notes }, placeholder) {
    return [
        { name: 'name', label: 'Design name', placeholder: 'Enter design name', value: name },
        { name: 'notes', label: 'Notes', placeholder, value: notes ?? '', type: 'textarea' },
    ];
}
function copyQuestion(lead) {
    return [
        'Please confirm lead and design details before copying:-',
        { captions: { 'Site ID:': lead.SITE_ID, 'Dealer Code:': lead.AGENT_CODE } },
        { captions: { 'Customer Name:': lead.CUSTOMER_NAME, 'Mob No:': lead.CUST_ID } },
        { captions: { 'SQ Name:': lead.SQ_NAME, 'Project Type:': lead.PROJECT_TYPE } },
        { strong: 'Design name and notes to copy are :' },
    ];
}
/** Renaming a design, and copying it to another lead. Both say what happened, and neither rejects. */
let ProjectDialogs = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ProjectDialogs = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ProjectDialogs = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        projects = inject(DesignProjects);
        leads = inject(Leads);
        dialogs = inject(Dialogs);
        loader = inject(Loader);
        toasts = inject(Toasts);
        async displayDesignInfo(project, designation, isFullHomeDesign, siteId, sqName) {
            const lines = [siteId && `Site ID : ${siteId}`, sqName && `SQ Name : ${sqName}`];
            await this.dialogs.prompt({
                title: 'Design Information',
                message: [...lines.filter(Boolean), 'Design Name and Notes are : '].join('\n'),
                inputs: nameAndNotes(project, 'Add Notes'),
                submit: 'Update',
                readonly: !isOneOf(designation, DESIGNERS),
                attempt: (typed) => this.update(project, typed, isFullHomeDesign),
            });
        }
        async update(project, { name = '', notes }, isFullHomeDesign) {
            const isChanged = name !== project.name || notes !== (project.notes ?? '');
            const problem = firstFailure([
                [!isFullHomeDesign, 'Full Home Deisgns cannot be updated from Zivav app.Please use KALTO app.!!'],
                [isChanged, 'Please modify either name or notes to get it updated.!'],
                [!!name.trim(), 'Please enter a valid name for the design.!'],
                [notes !== undefined, 'Invalid notes entered.!'],
            ]);
            if (problem) {
                this.toasts.showToast(problem);
                return false;
            }
            const updating = this.projects.updateProject(project, name, notes);
            const failureText = 'Unable to update notes,Please try again later.!!';
            const isDone = await this.isDone(updating, 'Updating notes...', failureText);
            if (isDone)
                this.toasts.showToast('Notes updated successfully.');
            return isDone;
        }
        async copyProjectAlertController(project) {
            let target = '';
            const isFound = await this.dialogs.prompt({
                title: 'Copy Design to a Lead',
                message: 'Please enter a valid site id and dealer code to copy design',
                inputs: [
                    { name: 'site_id', label: 'Site ID', placeholder: 'Enter site ID', inputmode: 'numeric' },
                    { name: 'dealer_code', label: 'Dealer code', placeholder: 'Enter dealer/agent code' },
                ],
                submit: 'Submit',
                attempt: async ({ site_id = '', dealer_code = '' }) => {
                    target = await this.findTarget(site_id, dealer_code);
                    if (typeof target === 'object')
                        return true;
                    this.toasts.showToast(target);
                    return false;
                },
            });
            if (isFound && typeof target === 'object')
                await this.copyTo(target, project);
        }
        /** The lead that may receive a copy, or the reason why there is none. */
        async findTarget(siteId, dealerCode) {
            if (!numberPattern.test(siteId))
                return 'Please enter a valid Site ID.!!';
            try {
                const lead = await this.loader.during(this.leads.loadLead(siteId, dealerCode));
                if (!lead)
                    return 'No such zivav site id exists for given dealer/agent,Please verify again.!!';
                const mayReceive = [...projectStageList, 'BOOK_KITCHEN'].includes(lead.CURRENT_STAGE);
                return mayReceive ? lead : 'Cannot copy design to a already converted lead.!!';
            }
            catch (failure) {
                return hasStatus(failure, 400)
                    ? describeFailure(failure)
                    : 'Unexpected error occured while fetching given Site ID details.!!';
            }
        }
        async copyTo(lead, project) {
            const isCopied = await this.dialogs.prompt({
                title: 'Copying',
                message: copyQuestion(lead),
                inputs: nameAndNotes(project, 'Add design description'),
                submit: 'Copy',
                attempt: (typed) => this.copy(lead, project, typed),
            });
            if (isCopied)
                await this.dialogs.notice('Design copied successfully', AFTER_COPYING);
        }
        async copy(lead, project, { name = '', notes = '' }) {
            const copy = { name, notes, dealerCode: lead.AGENT_CODE, customerInfo: plannerCustomerInfo(lead) };
            const loaderText = `Copying project into site id ${lead.SITE_ID}...`;
            if (!name.trim()) {
                this.toasts.showToast('Invalid design name entered.!!');
                return false;
            }
            const failureText = 'Unable to copy design to given site Id,Please try again later.!!';
            return this.isDone(this.projects.copyProject(project.id, copy), loaderText, failureText);
        }
        async isDone(change, loaderText, failureText) {
            try {
                await this.loader.during(change, loaderText);
                return true;
            }
            catch (failure) {
                this.toasts.showFailure(failure, failureText);
                return false;
            }
        }
    };
    return ProjectDialogs = _classThis;
})();
export { ProjectDialogs };
