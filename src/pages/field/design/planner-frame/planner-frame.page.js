import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, DestroyRef, inject, input, linkedSignal, signal, viewChild, } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { Planner } from '@services/design-platform/planner';
import { AppEvents } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { PopoverService } from '@services/navigation/popover.service';
import { screenCloser } from '@services/navigation/screen-hooks';
import { NO_PLANNER, PROJECT_LOCKED, } from '@services/records/design/planner-frame';
import { environment } from '@services/settings/environment';
import { DesignSaving, PLAN_SETTINGS } from './design-saving';
/** Milliseconds until the wait for the planner's first message is worth a word. */
const PATIENCE = 30_000;
const PLANNER_ORIGIN = new URL(environment.plannerURL, location.href).origin;
/** The design platform's planner in a frame, and the app's side of the messages between the two. */
let PlannerFramePage = (() => {
    let _classDecorators = [Component({
            selector: 'page-planner-frame',
            template: `
    @if (isLate()) {
      <div class="bar notice" role="alert">
        <p>The planner hasn't opened yet. It goes on loading.</p>
        <button type="button" class="button" (click)="openAnew()">Try again</button>
        <button type="button" class="button" (click)="closeQUVOFrame()">Close</button>
      </div>
    }
    @for (attempt of attempts(); track attempt) {
      <iframe #quvoFrame id="quvoFrame" title="Planner" allowfullscreen [src]="safeUrl()"></iframe>
    }
  `,
            styles: `
    iframe {
      flex: 1;
      width: 100%;
      border: 0;
      background: var(--surface);
    }

    .bar {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space-2);
      padding-block: calc(var(--space-2) + var(--safe-top)) var(--space-2);
      border-radius: 0;

      p {
        flex: 1 1 300px;
      }
    }
  `,
            host: { '(window:message)': 'handlePostMessageEvent($event)' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PlannerFramePage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PlannerFramePage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        plannerToken = input.required();
        siteId = input.required();
        agentCode = input.required();
        custDetails = input.required();
        comingFrom = input.required();
        /** Of an existing design only. */
        projectID = input();
        isProjectLocked = input.required();
        isFullHomeDesign = input.required();
        projectPcode = input.required();
        projectAppDistribution = input();
        autoProposalData = input();
        planner = inject(Planner);
        popovers = inject(PopoverService);
        dialogs = inject(Dialogs);
        toasts = inject(Toasts);
        events = inject(AppEvents);
        sanitizer = inject(DomSanitizer);
        back = screenCloser();
        quvoFrame = viewChild('quvoFrame');
        iFramePlannertoken = linkedSignal(this.plannerToken);
        distributionID = computed(() => this.isFullHomeDesign() ? 'NestilTest' : this.projectAppDistribution() || 'Nestil');
        openedProject = computed(() => (this.comingFrom() === 'lead_existingProject' && this.projectID()) || '');
        saving = new DesignSaving(() => ({
            dealerCode: this.agentCode(),
            appDistribution: this.distributionID(),
            customerInfo: { leadID: this.siteId(), ...this.custDetails() },
        }));
        /** False while a save waits for its BOM. */
        canClosePlanner = true;
        patience;
        /** The frame's: trying again replaces it, since a page that is still loading isn't loaded anew. Closing ends it. */
        attempts = signal([1]);
        isLate = signal(false);
        safeUrl = computed(() => {
            const { plannerURL } = environment;
            const query = `${plannerURL.includes('?') ? '&' : '?'}projectId=${encodeURIComponent(this.openedProject())}`;
            return this.sanitizer.bypassSecurityTrustResourceUrl(this.openedProject() ? plannerURL + query : plannerURL);
        });
        handlers = new Map([
            ['Ready', () => this.setUp()],
            ['LoginRequired', () => this.logIn()],
            ['AuthenticationRequired', () => this.sendToken('Authentication')],
            ['TokenExpired', () => this.renewToken()],
            ['SaveStarted', () => this.startSave()],
            ['ProjectSavingSucceeded', ({ content }) => this.saveProject(content)],
            ['ProductListWithBOM', (message) => this.saveBom(message)],
            ['ProjectInfoGenerated', (message) => this.saving.saveParameters(message)],
            ['ProjConf_NeedHelpClicked', () => this.showHelp()],
            ['ConfiguratorClosed', () => this.closeQUVOFrame()],
            ['CloseApp', () => this.canClosePlanner && this.closeQUVOFrame()],
        ]);
        constructor() {
            this.awaitReady();
            inject(DestroyRef).onDestroy(() => clearTimeout(this.patience));
        }
        ngOnInit() {
            this.saving.projectID = this.openedProject();
        }
        openAnew() {
            this.awaitReady();
            this.attempts.update(([attempt = 0]) => [attempt + 1]);
        }
        /** Any window can post to this one; only the planner in the frame is heard. */
        handlePostMessageEvent({ origin, source, data }) {
            if (origin === PLANNER_ORIGIN && source && source === this.plannerWindow && data?.event)
                this.handlers.get(data.event)?.(data);
        }
        awaitReady() {
            clearTimeout(this.patience);
            this.isLate.set(false);
            this.patience = setTimeout(() => this.isLate.set(true), PATIENCE);
        }
        get plannerWindow() {
            return this.attempts().length ? this.quvoFrame()?.nativeElement.contentWindow : undefined;
        }
        sendMessageToQUVO(event, content = {}) {
            this.plannerWindow?.postMessage({ event, content }, PLANNER_ORIGIN);
        }
        logIn() {
            this.sendMessageToQUVO('Login', { token: this.iFramePlannertoken() });
        }
        setUp() {
            clearTimeout(this.patience);
            this.isLate.set(false);
            this.logIn();
            const proposal = this.comingFrom() === 'auto_proposal' ? this.autoProposalData() : undefined;
            this.sendMessageToQUVO('SetUpSettings', {
                iframeVersion: 5,
                disableSave: this.isProjectLocked(),
                ...proposal,
            });
        }
        sendToken(event) {
            this.sendMessageToQUVO(event, {
                token: this.iFramePlannertoken(),
                distributionID: this.distributionID(),
            });
        }
        /** For the design as it was opened, also when a new one has been saved since. */
        async renewToken() {
            try {
                this.iFramePlannertoken.set(await this.planner.getiFramePlannerToken(this.siteId(), this.openedProject()));
                this.sendToken('TokenRefreshed');
            }
            catch {
                this.toasts.showToast(NO_PLANNER);
            }
        }
        startSave() {
            if (this.isProjectLocked())
                void this.dialogs.failureAlert(PROJECT_LOCKED);
            this.sendMessageToQUVO('Compute2DPlans', PLAN_SETTINGS);
        }
        async saveProject(design) {
            this.canClosePlanner = false;
            if (await this.saving.saveProject(design))
                this.sendMessageToQUVO('ProductListWithBOM');
            // No BOM will come, and this screen has no back arrow.
            else
                this.canClosePlanner = true;
        }
        async saveBom(message) {
            this.canClosePlanner = true;
            if (await this.saving.saveBom(message))
                this.sendMessageToQUVO('ProjectInfoRequested', { expanded: true });
        }
        showHelp() {
            void this.popovers.openTechCheckPopover({
                projectId: this.saving.projectID,
                siteId: this.siteId(),
                isFuLLHomeDesign: this.isFullHomeDesign(),
                from: 'techCheckError_NeedHelpClicked',
                designerPcode: this.projectPcode(),
            });
        }
        closeQUVOFrame() {
            this.attempts.set([]);
            this.events.publish('iFrameClosed');
            return this.back();
        }
    };
    return PlannerFramePage = _classThis;
})();
export { PlannerFramePage };
