import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { LeadActions } from '@components/leads/lead-list/lead-actions';
import { LeadCardComponent } from '@components/leads/lead-list/lead-card.component';
import { MANY_ROWS } from '@components/leads/lead-list/row-block';
import { CLIENT_NAME, FINISH_TYPE, PROJECT_TYPE, SITE_ID, SOURCE_OF_LEAD, SQ_NAME, } from '@components/leads/lead-list/lead-fields';
import { LostReasons } from '@components/leads/lead-list/lost-reasons';
import { StageBadgeComponent } from '@components/leads/lead-list/stage-badge.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { isPlatformNative } from '@services/device/platform';
import { StageRouter } from '@services/navigation/stage-router';
import { DESIGNERS, SUPERVISORS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
const TOO_FAR_TO_LOSE = ['DISPATCH', 'INSTALLATION', 'SITE_CLOSURE'];
/** A browser has no chat icon; it shows the number instead, to be dialled on a phone. */
const PHONE_NUMBER = { label: 'Phone Number', key: 'MOBILE_NUMBER_PRIMARY' };
/** The leads that the dashboard's search has found, as cards in both forms. */
let SearchResultsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-search-results',
            imports: [EmptyStateComponent, LeadCardComponent, MANY_ROWS, StageBadgeComponent],
            host: { '[class.card-grid]': 'rows().length' },
            template: `
    @for (block of rows() | blocks; track $index) {
      <div #shown="rowBlock" [appRowBlock]="block">
        @for (row of shown.rows(); track row.SITE_ID) {
          <app-lead-card
            [row]="row"
            [fields]="fields"
            [actions]="actionsOf(row)"
            [marksOverdue]="false"
            (opened)="moveToSingleLead(row)"
          >
            <app-stage-badge [lead]="row" />
            @if (row.DSS_NAME) {
              <span>DSS - {{ row.DSS_NAME }}</span>
            }
          </app-lead-card>
        }
      </div>
    } @empty {
      <app-empty-state />
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SearchResultsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SearchResultsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        rows = input.required();
        router = inject(StageRouter);
        actions = inject(LeadActions);
        lostReasons = inject(LostReasons);
        isDesigner = inject(UserService).isOneOf(DESIGNERS);
        isSupervisor = inject(UserService).isOneOf(SUPERVISORS);
        alwaysOffered = [
            ...(isPlatformNative ? [this.actions.chat] : []),
            this.actions.call,
            ...(this.isSupervisor ? [this.actions.favourite] : []),
        ];
        withLost = [...this.alwaysOffered, this.actions.lost(() => this.lostReasons.dropdownList)];
        fields = [
            CLIENT_NAME,
            SQ_NAME,
            ...(isPlatformNative ? [] : [PHONE_NUMBER]),
            PROJECT_TYPE,
            SITE_ID,
            ...(this.isDesigner ? [SOURCE_OF_LEAD] : []),
            ...(this.isSupervisor ? [FINISH_TYPE] : []),
        ];
        actionsOf(row) {
            return this.isDesigner && !TOO_FAR_TO_LOSE.includes(row.CURRENT_STAGE)
                ? this.withLost
                : this.alwaysOffered;
        }
        moveToSingleLead(row) {
            this.router.moveToSingleLead('dashboard', row);
        }
    };
    return SearchResultsComponent = _classThis;
})();
export { SearchResultsComponent };
