import { computed, ElementRef, inject } from '@angular/core';
import { DesignProjects } from '@services/design-platform/design-projects';
import { DesignReports } from '@services/design-platform/reports/design-reports';
import { EtoQuotation } from '@services/design-platform/quotations/eto-quotation';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { ProjectDialogs } from '@services/design-platform/project-dialogs';
import { submitter } from '@services/feedback/submitter';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/navigation/popover.service';
import { describeUpdateFailure } from '@services/requests/replies';
import { SUPERVISORS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { DESIGN_TEXTS } from './design-host';
/** What the controls of a screen's design cards do. Create it in the screen's class, and give it to the cards. */
export class DesignActions {
    host;
    projects = inject(DesignProjects);
    finalized = inject(FinalizedProjects);
    reports = inject(DesignReports);
    dialogs = inject(ProjectDialogs);
    eto = inject(EtoQuotation);
    popovers = inject(PopoverService);
    navigation = inject(Navigation);
    screen = inject(ElementRef).nativeElement;
    toasts = inject(Toasts);
    user = inject(UserService);
    submit = submitter();
    actions = {
        finalizeProject: (project) => this.finalize(project),
        project2DReport: (project) => this.openReport(project, '2DReport'),
        techCheckError: (project) => this.openReport(project, 'techCheckError'),
        copyProject: (project) => this.dialogs.copyProjectAlertController(project),
        lockProject: (project) => this.setLock(project, 'LOCK'),
        unlockProject: (project) => this.setLock(project, 'UNLOCK'),
        etoQuotation: (project) => this.eto.ETOAuthenticateAlertController(project.id, this.isFullHomeDesign(), this.siteIdOf(project)),
        openPlanner: (project) => this.host.openPlanner(project),
        downloadQuotation: (project) => this.host.downloadQuotation(project),
        downloadRenders: (project) => this.showRenders(project),
        deleteProject: (project) => this.delete(project),
    };
    texts;
    /** Supervisors and D&O users neither finalize nor delete designs. */
    onlyOversees = computed(() => this.user.isOneOf(SUPERVISORS) || this.user.ISDNO());
    constructor(host) {
        this.host = host;
        this.texts = { ...DESIGN_TEXTS, ...host.texts };
    }
    async designService(action, project) {
        const refusal = await this.host.refusals?.[action]?.(project);
        if (refusal)
            this.toasts.showToast(refusal);
        else
            await this.actions[action](project);
    }
    projectActiveToast({ name }) {
        this.toasts.showToast(`${name} is already finalized.`);
    }
    /** Each try sends both requests: another design may have been recorded on the lead since the last one. */
    finalize(project) {
        return this.submit({
            confirm: [
                'Are you sure you want to finalize this design?',
                { captions: { 'Design Name :': project.name } },
            ],
            loaderText: 'Updating finalized project details...',
            send: async () => {
                await this.recordOnLead(project);
                await this.finalized.finalizeProject(project, this.siteIdOf(project));
            },
            failureText: 'Unable to finalize current design,Please try again later!',
            toast: `${project.name} design finalized successfully.`,
        });
    }
    async recordOnLead(project) {
        const lead = this.host.lead?.();
        if (!lead)
            throw new Error('A design is finalized for a lead that is loaded');
        try {
            await this.finalized.updateFinalizedProjectDetailsInZivav(lead, project);
        }
        catch (failure) {
            const refused = 'Failed to finalize current design,Please try again later!';
            const problem = describeUpdateFailure(failure, refused, 'updating finalized project details');
            this.toasts.showToast(problem);
            throw new AlreadyTold(problem);
        }
    }
    delete(project) {
        const { name, customerId } = project;
        return this.submit({
            confirm: [
                'Please confirm the design details before deletion:',
                { captions: { 'Design Name -': name } },
                ...(this.host.lead ? [] : [{ captions: { 'Site ID -': customerId } }]),
            ],
            send: () => this.projects.deleteProject(project),
            failureText: `Unable to delete design ${name},Please try again later!`,
            toast: `Design ${name} deleted successfully.`,
        });
    }
    setLock(project, mode) {
        const [verb, failed] = mode === 'LOCK'
            ? ['Lock', 'Unexpected errror occured while locking project.!!']
            : ['Unlock', this.texts.unlockFailed];
        return this.submit({
            loaderText: `Please wait ${verb}ing project...`,
            send: () => this.finalized.updateProjectLockStatus(mode, project),
            failureText: failed,
            toast: `Design ${project.name} ${verb}ed successfully.`,
        });
    }
    async showRenders(project) {
        const imgArray = await this.reports.download2DElevationAnd3DRenders(project.id).catch(() => undefined);
        if (!imgArray?.length)
            return this.toasts.showToast(this.texts[imgArray ? 'noMedia' : 'mediaFailed']);
        if (!this.navigation.isShowing(this.screen))
            return;
        const siteId = this.siteIdOf(project);
        void this.popovers.openScrollableImageViewer({ siteId, imgArray, eventType: 'showRenders' });
    }
    openReport(project, from) {
        void this.popovers.openTechCheckPopover({
            projectId: project.id,
            siteId: this.siteIdOf(project),
            isFuLLHomeDesign: this.isFullHomeDesign(),
            from,
            designerPcode: project.pCode,
        });
    }
    siteIdOf(project) {
        return this.host.lead?.()?.SITE_ID ?? project.customerId;
    }
    isFullHomeDesign() {
        return this.host.isFullHomeDesign?.() ?? false;
    }
}
