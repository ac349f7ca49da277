import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '@services/device/outside-apps';
import { AppEvents } from '@services/events/app-events';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/navigation/popover.service';
import type { LeadInfo } from '@services/records/leads/lead';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { UserService } from '@services/session/user.service';
import type { IconName } from '../../ui/icon/icons';

/** An icon on a lead row. */
export interface LeadAction<Row = LeadInfo> {
  look(row: Row): { icon: IconName; label: string; style?: 'chat' | 'marked' | 'unread' };
  run(row: Row, tap: Event): unknown;
}

/** The icons that lead rows can carry. Each list provides its own, picks from it, and says what to reload. */
@Injectable()
export class LeadActions {
  private readonly outside = inject(OutsideApps);
  private readonly toasts = inject(Toasts);
  private readonly navigation = inject(Navigation);
  private readonly popovers = inject(PopoverService);
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly events = inject(AppEvents);
  /** That of the screen: Back can lead to it after a switch to another dealer. */
  private readonly dealerCode = this.user.DEALER_CODE();
  private readonly submit = submitter();

  readonly chat: LeadAction = {
    look: () => ({ icon: 'chat', label: 'Chat', style: 'chat' }),
    run: (row) => this.outside.launchWhatsapp(row.CUST_ID) || this.toasts.showToast('Invalid Mobile Number!'),
  };

  readonly call: LeadAction = {
    look: () => ({ icon: 'call', label: 'Call' }),
    run: (row) => this.outside.call(row.MOBILE_NUMBER_PRIMARY),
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

  lost(reasons: () => string[], reload: () => unknown): LeadAction {
    return {
      look: () => ({ icon: 'delete', label: 'Move to lost' }),
      run: async (row) => {
        if ((await this.popovers.openDeleteModal(row, this.user.USERNAME(), reasons())) !== 'backdrop')
          reload();
      },
    };
  }

  favourite(reload: () => unknown): LeadAction {
    return {
      look: (row) =>
        isFavourite(row)
          ? { icon: 'favouriteMarked', label: 'Remove from favourites', style: 'marked' }
          : { icon: 'favourite', label: 'Add to favourites' },
      run: (row) => this.addToFavorite(row, reload),
    };
  }

  private addToFavorite(row: LeadInfo, reload: () => unknown): Promise<boolean> {
    const request = {
      FAVOURITES_TF: !isFavourite(row),
      SITE_ID: row.SITE_ID,
      // Favourites are kept per working dealer, whichever dealer the lead belongs to.
      AGENT_CODE: this.dealerCode,
      USER_ID: this.user.USERNAME(),
    };
    return this.submit({
      send: () => this.http.putMethod(ApiEndpoints.addFavorite, request),
      toast: request.FAVOURITES_TF ? 'Lead added to favorite list.' : 'Lead removed from favorite list.',
      done: () => {
        this.events.refreshMenuCounter();
        reload();
      },
    });
  }
}

const isFavourite = (row: LeadInfo) => Number(row.MY_FAVOURITES) === 1;
