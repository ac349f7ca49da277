import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { MOVED_ON } from '@services/admin/sites/site-changes';
import { shownDay } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { StepRowComponent } from '../../leads/detail-frame/step-row.component';
import { PageHeaderComponent } from '../../ui/page-header/page-header.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { HistoryRowComponent } from './history-row.component';
/**
 * What every stage's detail has around its own rows: header, customer, follow-up date, the "To Do" list with the
 * notes first and the history last, and the footer. The rows are off once the site has moved on.
 *
 *     <app-site-detail-frame heading="Design" [detail]="detail">
 *       <button header appIconButton="queries" label="Queries" (click)="detail.showQueries()"></button>
 *       <button appStepRow="Finish type" [lookup]="detail.history" [done]="…" (click)="…"></button>
 *       <app-fact-row label="CRM ID" [value]="…" />
 *       <ng-container actions><button type="button" class="button primary">Book Kitchen</button></ng-container>
 *     </app-site-detail-frame>
 *
 * The device's Back is the screen's own affair (`onBack`).
 */
let SiteDetailFrameComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-site-detail-frame',
            imports: [HistoryRowComponent, IonContent, LoadFailedComponent, PageHeaderComponent, StepRowComponent],
            templateUrl: './site-detail-frame.component.html',
            styleUrl: './site-detail-frame.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteDetailFrameComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteDetailFrameComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        detail = input.required();
        heading = input.required();
        hasFollowUpLink = input(true);
        /** The second line of the notes row. */
        notesLine = input('In progress');
        /** The name of the last row, which a screen with a history gets. */
        historyTitle = input('Task history');
        /** The reads that the footer waits for: all of them, unless this names fewer, such as `detail.siteRead`. */
        footerNeeds = input();
        /** Keeps the footer on after a move, for a step that still has something to ask. */
        footerOutlastsMove = input(false);
        MOVED_ON = MOVED_ON;
        textOf = textOf;
        followUpDate = computed(() => shownDay(this.detail().site().FOLLOWUP_DATE_FORMATED));
        isFooterOn = computed(() => {
            const detail = this.detail();
            if (detail.hasMovedOn())
                return this.footerOutlastsMove();
            return detail.mayUpdate() && (this.footerNeeds() ?? detail.everything).state() === 'answered';
        });
    };
    return SiteDetailFrameComponent = _classThis;
})();
export { SiteDetailFrameComponent };
