import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '@services/device/outside-apps';
import { AppEvents } from '@services/events/app-events';
import { rowSubmitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/navigation/popover.service';
import type { LeadInfo } from '@services/records/leads/lead';
import { Favourites } from '@services/records/home/favourites';
import { UserService } from '@services/session/user.service';
import type { IconName } from '../../ui/icon/icons';

/** An icon on a lead row. */
export interface LeadAction<Row = LeadInfo> {
  look(row: Row): { icon: IconName; label: string; style?: 'chat' | 'marked' | 'unread' };
  run(row: Row, tap: Event): unknown;
}

/** The icons that lead rows can carry. Each list provides its own, and picks from it. */
@Injectable()
export class LeadActions {
  private readonly outside = inject(OutsideApps);
  private readonly toasts = inject(Toasts);
  private readonly navigation = inject(Navigation);
  private readonly popovers = inject(PopoverService);
  private readonly favourites = inject(Favourites);
  private readonly user = inject(UserService);
  private readonly events = inject(AppEvents);
  /** Of the screen: Back can lead to it after a switch to another dealer. */
  private readonly keeper = { userId: this.user.USERNAME(), agentCode: this.user.DEALER_CODE() };
  private readonly submitFor = rowSubmitter();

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

  lost(reasons: () => string[], whenLost?: () => unknown): LeadAction {
    return {
      look: () => ({ icon: 'delete', label: 'Move to lost' }),
      run: async (row) => {
        if ((await this.popovers.openDeleteModal(row, this.user.USERNAME(), reasons())) !== 'backdrop')
          whenLost?.();
      },
    };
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
