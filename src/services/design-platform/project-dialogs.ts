import { inject, Injectable } from '@angular/core';
import type { DialogInput, DialogValues, MessagePart } from '../feedback/dialog';
import { Dialogs } from '../feedback/dialogs';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import { type DesignProject, plannerCustomerInfo } from '../records/design/design-project';
import type { LeadInfo } from '../records/leads/lead';
import { Leads } from '../records/leads/leads';
import { describeFailure } from '../requests/replies';
import { hasStatus } from '../requests/send';
import { DESIGNERS, isOneOf } from '../session/designations';
import { numberPattern } from '../values/patterns';
import { firstFailure } from '../writes/submitter';
import { DesignProjects, projectStageList } from './design-projects';

const AFTER_COPYING =
  'NOTE: For copied project to work properly, Please open the copied project and perform VALIDATE and SAVE ' +
  'action, only then you will be able to generate 2-D Plans, or download Quotation/2-D Report.!!';

function nameAndNotes({ name, notes }: DesignProject, placeholder: string): DialogInput[] {
  return [
    { name: 'name', label: 'Design name', placeholder: 'Enter design name', value: name },
    { name: 'notes', label: 'Notes', placeholder, value: notes ?? '', type: 'textarea' },
  ];
}

function copyQuestion(lead: LeadInfo): MessagePart[] {
  return [
    'Please confirm lead and design details before copying:-',
    { captions: { 'Site ID:': lead.SITE_ID, 'Dealer Code:': lead.AGENT_CODE } },
    { captions: { 'Customer Name:': lead.CUSTOMER_NAME, 'Mob No:': lead.CUST_ID } },
    { captions: { 'SQ Name:': lead.SQ_NAME, 'Project Type:': lead.PROJECT_TYPE } },
    { strong: 'Design name and notes to copy are :' },
  ];
}

/** The lead of a design: what the dialog shows of it, and in `seen` the screen's copy of the lead. */
interface DesignOwner {
  siteId?: string;
  sqName?: string;
  seen?: () => LeadInfo | undefined;
}

/** The dialogs that rename a design and copy it to another lead. Both say what happened, and never reject. */
@Injectable({ providedIn: 'root' })
export class ProjectDialogs {
  static readonly isOfEachView = true;

  private readonly projects = inject(DesignProjects);
  private readonly leads = inject(Leads);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);

  async displayDesignInfo(
    project: DesignProject,
    designation: string,
    isFullHomeDesign: boolean,
    { siteId, sqName, seen }: DesignOwner = {},
  ): Promise<void> {
    const lines = [siteId && `Site ID : ${siteId}`, sqName && `SQ Name : ${sqName}`];
    await this.dialogs.prompt({
      title: 'Design Information',
      message: [...lines.filter(Boolean), 'Design Name and Notes are : '].join('\n'),
      inputs: nameAndNotes(project, 'Add Notes'),
      submit: 'Update',
      readonly: !isOneOf(designation, DESIGNERS),
      attempt: (typed) => this.update(project, typed, isFullHomeDesign, seen?.()),
    });
  }

  private async update(
    project: DesignProject,
    { name = '', notes }: DialogValues,
    isFullHomeDesign: boolean,
    lead: LeadInfo | undefined,
  ): Promise<boolean> {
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
    const before = lead && (() => this.leads.stillWhere(lead));
    const updating = this.projects.updateProject(project, name, notes, before);
    const failureText = 'Unable to update notes,Please try again later.!!';
    const isDone = await this.isDone(updating, 'Updating notes...', failureText);
    if (isDone) this.toasts.showToast('Notes updated successfully.');
    return isDone;
  }

  async copyProjectAlertController(project: DesignProject): Promise<void> {
    let target: LeadInfo | string = '';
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
        if (typeof target === 'object') return true;
        this.toasts.showToast(target);
        return false;
      },
    });
    if (isFound && typeof target === 'object') await this.copyTo(target, project);
  }

  /** The lead that may receive a copy, or the reason why there is none. */
  private async findTarget(siteId: string, dealerCode: string): Promise<LeadInfo | string> {
    if (!numberPattern.test(siteId)) return 'Please enter a valid Site ID.!!';
    try {
      const lead = await this.loader.during(this.leads.loadLead(siteId, dealerCode));
      if (!lead) return 'No such zivav site id exists for given dealer/agent,Please verify again.!!';
      const mayReceive = [...projectStageList, 'BOOK_KITCHEN'].includes(lead.CURRENT_STAGE);
      return mayReceive ? lead : 'Cannot copy design to a already converted lead.!!';
    } catch (failure) {
      return hasStatus(failure, 400) || hasStatus(failure, 0)
        ? describeFailure(failure)
        : 'Unexpected error occured while fetching given Site ID details.!!';
    }
  }

  private async copyTo(lead: LeadInfo, project: DesignProject): Promise<void> {
    const isCopied = await this.dialogs.prompt({
      title: 'Copying',
      message: copyQuestion(lead),
      inputs: nameAndNotes(project, 'Add design description'),
      submit: 'Copy',
      attempt: (typed) => this.copy(lead, project, typed),
    });
    if (isCopied) await this.dialogs.notice('Design copied successfully', AFTER_COPYING);
  }

  private async copy(
    lead: LeadInfo,
    project: DesignProject,
    { name = '', notes = '' }: DialogValues,
  ): Promise<boolean> {
    const copy = { name, notes, dealerCode: lead.AGENT_CODE, customerInfo: plannerCustomerInfo(lead) };
    const loaderText = `Copying project into site id ${lead.SITE_ID}...`;
    if (!name.trim()) {
      this.toasts.showToast('Invalid design name entered.!!');
      return false;
    }
    const failureText = 'Unable to copy design to given site Id,Please try again later.!!';
    const copying = this.projects.copyProject(project.id, copy, () => this.leads.stillWhere(lead));
    return this.isDone(copying, loaderText, failureText);
  }

  private async isDone(change: Promise<void>, loaderText: string, failureText: string): Promise<boolean> {
    try {
      await this.loader.during(change, loaderText);
      return true;
    } catch (failure) {
      this.toasts.showFailure(failure, failureText);
      return false;
    }
  }
}
