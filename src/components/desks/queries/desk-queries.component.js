import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { Toasts } from '@services/feedback/toasts';
import { onBack } from '@services/navigation/back-button';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Queries } from '@services/records/queries/queries';
import { DesignerDesignation } from '../../leads/designer-designation';
import { isOneOf } from '@services/session/designations';
import { WebViewer } from '../../documents/viewer/web-viewer';
import { IconComponent } from '../../ui/icon/icon.component';
import { MessageInputComponent } from '../../leads/notes/message-input.component';
import { QueryRaiser } from '../../queries/query-raiser';
import { QueryThreadComponent } from '../../queries/query-thread.component';
import { DeskDialogs } from '../detail/desk-steps';
const STILL_LOCKED = 'Unexpected errror occured while unlocking design.Please try again later.!!';
/** A site's queries, in place of its detail's tabs. It outlives "Back", and so does a query that isn't sent yet. */
let DeskQueriesComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-desk-queries',
            imports: [IconComponent, IonContent, MessageInputComponent, QueryThreadComponent],
            templateUrl: './desk-queries.component.html',
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeskQueriesComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeskQueriesComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        settings = input.required();
        hasMoved = input.required();
        showQueryPage = signal(false);
        /** Once the site has left the desk, only to finish the query that took it away. */
        isOffered = computed(() => !this.hasMoved() || this.raiser.isUnfinished());
        queries = inject(Queries);
        designs = inject(FinalizedProjects);
        dialogs = inject(DeskDialogs);
        closeScreen = screenCloser();
        thread = viewChild(QueryThreadComponent);
        designer = new DesignerDesignation();
        raiser = new QueryRaiser();
        toasts = inject(Toasts);
        viewer = inject(WebViewer);
        isSent = (addressee) => isOneOf(addressee, this.settings().sentTo);
        constructor() {
            onBack(async () => {
                if (this.showQueryPage())
                    this.showQueryPage.set(false);
                else if (await this.raiser.mayLeave())
                    await this.closeScreen();
            });
        }
        async open() {
            this.showQueryPage.set(true);
            if (!(await this.queries.updateQueryStatus(this.site().SITE_ID)))
                return;
            await this.designer.fetchSendToDesignation(await this.settings().lastDesigner?.());
        }
        confirmQueryArert() {
            if (!this.isOffered())
                return;
            const { handOver, unlocksDesign, LAST_ACTION_PERFORMED } = this.settings();
            void this.raiser.raise({
                lead: this.site(),
                confirm: () => this.dialogs.confirm('You are transfering control to designer. Do you want to do that?'),
                prepare: unlocksDesign ? () => this.designs.unlockForDesigner(this.site(), STILL_LOCKED) : undefined,
                handOver,
                addressee: this.designer.sendToDesignation,
                notification: { LAST_ACTION_PERFORMED },
                done: async () => {
                    void this.thread()?.getQueryList();
                    await this.dialogs.sucessAlert('Query Sent Successfully !');
                    await this.closeScreen();
                },
            });
        }
    };
    return DeskQueriesComponent = _classThis;
})();
export { DeskQueriesComponent };
