import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '@services/device/outside-apps';
import { AppEvents } from '@services/events/app-events';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/openers/popover.service';
import { Favourites } from '@services/records/home/favourites';
import type { LeadInfo } from '@services/records/leads/lead';
import { payloadOf } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { MasterData, masterRow, optionsFrom } from '@services/requests/master-data';
import { list } from '@services/requests/reader';
import { UserService } from '@services/session/user.service';
import { rowSubmitter } from '@services/writes/submitter';
import type { IconName } from '../../ui/icon/icons';

/** An icon button on a lead's row. A row for which `look` gives nothing doesn't have the button. */
export interface LeadAction<Row = LeadInfo> {
  look(row: Row): { icon: IconName; label: string; style?: 'chat' | 'marked' | 'unread' } | undefined;
  run(row: Row, tap: Event): unknown;
}

/** The icon buttons for a lead's row. Each list provides its own `LeadActions`, and picks from them. */
@Injectable()
export class LeadActions {
  private readonly http = inject(HttpHelper);
  private readonly masterData = inject(MasterData);
  private readonly outside = inject(OutsideApps);
  private readonly toasts = inject(Toasts);
  private readonly navigation = inject(Navigation);
  private readonly popovers = inject(PopoverService);
  private readonly favourites = inject(Favourites);
  private readonly user = inject(UserService);
  private readonly events = inject(AppEvents);
  /**
   * Whose favourites this list changes: those of the dealer for whom it was opened. Back can lead here after
   * a switch to another dealer.
   */
  private readonly keeper = { userId: this.user.USERNAME(), agentCode: this.user.DEALER_CODE() };
  private readonly submitFor = rowSubmitter();
  private lostReasons: string[] = [];

  readonly chat: LeadAction = {
    look: () => ({ icon: 'chat', label: 'Chat', style: 'chat' }),
    run: (row) => this.outside.launchWhatsapp(row.CUST_ID) || this.toasts.showToast('Invalid Mobile Number!'),
  };

  readonly call: LeadAction = {
    look: () => ({ icon: 'call', label: 'Call' }),
    run: (row) => this.outside.call(row.MOBILE_NUMBER_PRIMARY),
  };

  readonly favourite: LeadAction = {
    look: (row) =>
      isFavourite(row)
        ? { icon: 'favouriteMarked', label: 'Remove from favourites', style: 'marked' }
        : { icon: 'favourite', label: 'Add to favourites' },
    run: (row) => this.addToFavorite(row),
  };

  documents(from: string): LeadAction {
    return {
      look: () => ({ icon: 'documents', label: 'View designs' }),
      run: (row) =>
        this.navigation.push('LeadDesignsPage', { param: row.SITE_ID, param1: from, param2: row.AGENT_CODE }),
    };
  }

  queries(from: string): LeadAction {
    return {
      look: (row) =>
        Number(row.NEW_QUERIES)
          ? { icon: 'queries', label: 'Queries (new)', style: 'unread' }
          : { icon: 'queries', label: 'Queries' },
      run: (row) => this.navigation.push('LeadQueriesPage', { from, leadInfo: row }),
    };
  }

  /** Asks for the reason, and moves the lead to lost. `getLostLeadDropDown` has to load the reasons first. */
  lost(whenLost?: () => unknown): LeadAction {
    return {
      look: () => ({ icon: 'delete', label: 'Move to lost' }),
      run: async (row) => {
        const userId = this.user.USERNAME();
        if ((await this.popovers.openDeleteModal(row, userId, this.lostReasons)) !== 'backdrop') whenLost?.();
      },
    };
  }

  /** Loads the reasons for which a lead is lost. After a failure the ones loaded before stay. */
  async getLostLeadDropDown({ forRm = false } = {}): Promise<void> {
    const reasons = await optionsFrom(async () =>
      forRm
        ? this.masterData.masterList('RM_LOST_REASON')
        : payloadOf((await this.http.getMethod(ApiEndpoints.lostLeadDropDown))?.data, list(masterRow)),
    );
    if (!reasons.retry || !this.lostReasons.length) this.lostReasons = reasons;
  }

  private addToFavorite(row: LeadInfo): Promise<boolean> {
    const isAdded = !isFavourite(row);
    return this.submitFor(row.SITE_ID)({
      send: () => this.favourites.mark(this.keeper, row, isAdded),
      toast: isAdded ? 'Lead added to favorite list.' : 'Lead removed from favorite list.',
      done: () => this.events.refreshMenuCounter(),
    });
  }
}

const isFavourite = (row: LeadInfo) => Number(row.MY_FAVOURITES) === 1;
