import { Component, inject, input } from '@angular/core';
import { type LeadAction, LeadActions } from '@components/leads/lead-list/lead-actions';
import { LeadCardComponent } from '@components/leads/lead-list/lead-card.component';
import { MANY_ROWS } from '@components/leads/lead-list/row-block';
import {
  CLIENT_NAME,
  FINISH_TYPE,
  type ListField,
  PROJECT_TYPE,
  SITE_ID,
  SOURCE_OF_LEAD,
  SQ_NAME,
} from '@components/leads/lead-list/lead-fields';
import { StageBadgeComponent } from '@components/leads/lead-list/stage-badge.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { isPlatformNative } from '@services/device/platform';
import { StageRouter } from '@services/navigation/stage-router';
import type { LeadInfo, Stage } from '@services/records/leads/lead';
import { DESIGNERS, SUPERVISORS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';

const TOO_FAR_TO_LOSE: Stage[] = ['DISPATCH', 'INSTALLATION', 'SITE_CLOSURE'];

/** A browser has no chat icon; it shows the number instead, to be dialled on a phone. */
const PHONE_NUMBER: ListField = { label: 'Phone Number', key: 'MOBILE_NUMBER_PRIMARY' };

/** The leads that the dashboard's search has found, as cards in both forms. */
@Component({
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
})
export class SearchResultsComponent {
  readonly rows = input.required<LeadInfo[]>();

  private readonly router = inject(StageRouter);
  private readonly actions = inject(LeadActions);
  private readonly isDesigner = inject(UserService).isOneOf(DESIGNERS);
  private readonly isSupervisor = inject(UserService).isOneOf(SUPERVISORS);

  private readonly alwaysOffered = [
    ...(isPlatformNative ? [this.actions.chat] : []),
    this.actions.call,
    ...(this.isSupervisor ? [this.actions.favourite] : []),
  ];
  private readonly withLost = [...this.alwaysOffered, this.actions.lost()];

  protected readonly fields = [
    CLIENT_NAME,
    SQ_NAME,
    ...(isPlatformNative ? [] : [PHONE_NUMBER]),
    PROJECT_TYPE,
    SITE_ID,
    ...(this.isDesigner ? [SOURCE_OF_LEAD] : []),
    ...(this.isSupervisor ? [FINISH_TYPE] : []),
  ];

  protected actionsOf(row: LeadInfo): LeadAction[] {
    return this.isDesigner && !TOO_FAR_TO_LOSE.includes(row.CURRENT_STAGE)
      ? this.withLost
      : this.alwaysOffered;
  }

  protected moveToSingleLead(row: LeadInfo): void {
    this.router.moveToSingleLead('dashboard', row);
  }
}
