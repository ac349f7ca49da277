import { Component, computed, ElementRef, inject, input } from '@angular/core';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation, type ScreenName } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { type LeadChange, onLeadStored } from '@services/records/leads/lead-changes';
import { UserService } from '@services/session/user.service';
import { LEADS } from '@services/writes/changes';
import { SearchBoxComponent } from '../../ui/form/search-box.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { RefreshableComponent } from '../../ui/state/refreshable.component';
import { CommonHeaderPage } from '../header/common-header.component';
import type { DeskColumn } from './desk-columns';
import { DeskPagingComponent } from './desk-paging.component';
import type { DeskPaging, DeskRows } from './desk-rows';
import { DeskTableComponent } from './desk-table.component';

export interface DeskList<Row> {
  title: string;
  rows: DeskRows<Row>;
  /** Given only for a desk whose service sends the rows page by page. */
  paging?: DeskPaging;
  columns: readonly DeskColumn<Row>[];
  hasQueries: (row: Row) => boolean;
  /** Whether a write has taken a row off the desk. It then disappears at once, as the next load may fail. */
  takesAway?: (change: LeadChange, row: Row) => boolean;
  /** Keeps the paging bar in sight at the foot of the screen, instead of at the end of the table. */
  pagingInFooter?: boolean;
  /** The screen that `open` leads to, so that it can be fetched beforehand. */
  detail: ScreenName;
  open: (row: Row) => unknown;
  /** Only if a manager assigns the rows. */
  assign?: {
    /** The manager's designation. */
    manager: string;
    /** Gives the id of the member who has a row. Names are only read for the modal. */
    memberOf: (row: Row) => string | undefined;
    /** Opens the modal for a row. */
    openAssignModal: (row: Row) => unknown;
  };
}

export const hasNewQueries = ({ NEW_QUERIES }: { NEW_QUERIES?: number }) => Number(NEW_QUERIES) > 0;

/**
 * The home screen of a desk; `tc-desk-list/` shows how to use it. Its content, such as a button, stands
 * beside the search box. The modal that assigns a row is an `<app-assign-form>`.
 */
@Component({
  selector: 'app-desk-list',
  imports: [
    CommonHeaderPage,
    DeskPagingComponent,
    DeskTableComponent,
    EmptyStateComponent,
    IconButtonComponent,
    LoadFailedComponent,
    RefreshableComponent,
    SearchBoxComponent,
  ],
  templateUrl: './desk-list.component.html',
  styles: `
    :host {
      display: contents;
    }

    .tools {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);

      > .icon-button {
        margin-right: auto;
      }
    }
  `,
})
export class DeskListComponent<Row> {
  readonly desk = input.required<DeskList<Row>>();

  private readonly user = inject(UserService);
  private readonly navigation = inject(Navigation);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly isManager = computed(() => this.desk().assign?.manager === this.user.DESIGNATION());

  constructor() {
    onScreenEnter(async () => {
      await this.desk().rows.getAllLeads();
      this.navigation.preload(this.desk().detail);
    });
    onLeadStored((change) => {
      const { rows, takesAway } = this.desk();
      if (takesAway) rows.remove((row) => takesAway(change, row));
    });
    // This also reloads after a refused write, and after one that was answered when its screen was closed.
    followWrites(LEADS, () => this.desk().rows.getAllLeads());
  }

  protected scrollToTop(): void {
    this.host.querySelector('.page')?.scrollIntoView();
  }
}
