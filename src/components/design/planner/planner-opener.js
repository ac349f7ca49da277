import { ElementRef, inject } from '@angular/core';
import { Planner } from '@services/design-platform/planner';
import { isPlatformNative } from '@services/device/platform';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/navigation/popover.service';
import { plannerCustomerInfo } from '@services/records/design/design-project';
import { NO_PLANNER, PROJECT_LOCKED } from '@services/records/design/planner-frame';
import { UserService } from '@services/session/user.service';
export const PLANNER_NEEDS_BROWSER = 'Please make use of web browsers to open planner.';
/** Every screen's way into the planner. Each method says itself why it didn't open. Create it in the screen's class. */
export class PlannerOpener {
    failureText;
    noTokenText;
    planner = inject(Planner);
    navigation = inject(Navigation);
    popovers = inject(PopoverService);
    dialogs = inject(Dialogs);
    toasts = inject(Toasts);
    user = inject(UserService);
    screen = inject(ElementRef).nativeElement;
    /** `noTokenText` is said when the platform answers without a token for an existing design. */
    constructor(failureText = NO_PLANNER, noTokenText = failureText) {
        this.failureText = failureText;
        this.noTokenText = noTokenText;
    }
    /** A lead that isn't at hand is looked up by the function, which says so itself when there is none. */
    async openExisting(lead, project, { isFullHomeDesign = false, alertsIfLocked = true } = {}) {
        if (this.refusesOnPhone() || !project.id)
            return;
        const isProjectLocked = Number(project.isLocked) === 1;
        if (isProjectLocked && alertsIfLocked)
            void this.dialogs.failureAlert(PROJECT_LOCKED);
        const found = typeof lead === 'function' ? await lead() : lead;
        if (!found)
            return;
        await this.open(found, {
            comingFrom: 'lead_existingProject',
            projectID: project.id,
            isProjectLocked,
            isFullHomeDesign,
            projectPcode: project.pCode,
            projectAppDistribution: project.appDistribution,
        });
    }
    /** Of several designing options the user chooses one. */
    async openFromScratch(lead, options, { isFullHomeDesign = false } = {}) {
        if (this.refusesOnPhone() || !this.navigation.isShowing(this.screen))
            return;
        const option = options.length > 1
            ? (await this.popovers.createAppDistributionPopover(options)).selectedOption
            : options[0];
        const projectAppDistribution = option === 'Zivav Kavi Modular' ? 'KaviNestil' : 'Nestil';
        await this.openNew(lead, { comingFrom: 'lead_scratch', isFullHomeDesign, projectAppDistribution });
    }
    async openNew(lead, design) {
        if (this.refusesOnPhone())
            return;
        await this.open(lead, {
            isFullHomeDesign: false,
            isProjectLocked: false,
            projectPcode: this.user.USERNAME(),
            ...design,
        });
    }
    async openGuided(screen, leadInfo) {
        if (isPlatformNative)
            return this.toasts.showToast('Please make use of web browsers to open guided design journey.');
        await this.navigation.push(screen, {
            leadInfo,
            comingFrom: 'commonDocumentsPage',
            dealerCode: leadInfo.AGENT_CODE,
        });
    }
    refusesOnPhone() {
        if (isPlatformNative)
            this.toasts.showToast(PLANNER_NEEDS_BROWSER);
        return isPlatformNative;
    }
    async open(lead, design) {
        const customer = plannerCustomerInfo(lead);
        const { leadID: siteId, ...custDetails } = customer;
        const plannerToken = await this.planner
            .getiFramePlannerToken(siteId, design.projectID ?? null, customer)
            .catch(() => undefined);
        if (!plannerToken)
            return this.toasts.showToast(plannerToken === '' && design.projectID ? this.noTokenText : this.failureText);
        if (this.navigation.isShowing(this.screen))
            await this.navigation.push('PlannerFramePage', {
                plannerToken,
                siteId,
                agentCode: lead.AGENT_CODE,
                custDetails,
                ...design,
            });
    }
}
