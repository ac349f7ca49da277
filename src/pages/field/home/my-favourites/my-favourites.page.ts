import { Component, inject, linkedSignal } from '@angular/core';
import { LeadActions } from '@components/leads/lead-list/lead-actions';
import { type CardLayout, LeadCardsComponent } from '@components/leads/lead-list/lead-cards.component';
import {
  CLIENT_NAME,
  currentStage,
  FINISH_TYPE,
  PROJECT_TYPE,
  SITE_ID,
  SQ_NAME,
} from '@components/leads/lead-list/lead-fields';
import { LeadTableComponent } from '@components/leads/lead-list/lead-table.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { isOnPhone, isPlatformNative } from '@services/device/platform';
import { Loader } from '@services/feedback/loader';
import { followWrites } from '@services/navigation/follow-writes';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { detailFor, StageRouter } from '@services/openers/stage-router';
import { Favourites } from '@services/records/home/favourites';
import type { LeadInfo } from '@services/records/leads/lead';
import { stagesExcept } from '@services/records/leads/stage-names';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { LEADS } from '@services/writes/changes';

/** The leads of the working dealer that the user has marked as favourites. */
@Component({
  selector: 'page-my-favourites',
  imports: [
    EmptyStateComponent,
    IonContent,
    LeadCardsComponent,
    LeadTableComponent,
    LoadFailedComponent,
    PageHeaderComponent,
  ],
  providers: [LeadActions],
  templateUrl: './my-favourites.page.html',
})
export class MyFavouritesPage {
  private readonly favourites = inject(Favourites);
  private readonly loader = inject(Loader);
  private readonly router = inject(StageRouter);
  private readonly actions = inject(LeadActions);
  private readonly user = inject(UserService);
  private readonly keeper = { userId: this.user.USERNAME(), agentCode: this.user.DEALER_CODE() };
  private readonly queries = this.actions.queries('myfavourites');

  protected readonly isOnPhone = isOnPhone;
  protected readonly lookup = new Lookup<LeadInfo[]>();
  protected readonly favouritesList = linkedSignal(() => this.lookup.shown() ?? []);
  private readonly badges = stagesExcept('LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'ORDER_LOGGING');
  /** Stands behind the other fields, on the cards and in the table. */
  private readonly more = [FINISH_TYPE];
  protected readonly card: CardLayout = {
    fields: [CLIENT_NAME, SQ_NAME, PROJECT_TYPE, SITE_ID, ...this.more],
    actions: [this.queries, this.actions.call, this.actions.favourite],
    bodyAction: this.actions.chat,
    badges: this.badges,
    hidesOverdue: isPlatformNative,
    hidesDss: true,
  };
  protected readonly columns = [
    SITE_ID,
    currentStage(this.badges),
    CLIENT_NAME,
    SQ_NAME,
    PROJECT_TYPE,
    ...this.more,
  ];
  protected readonly tableActions = [this.queries, this.actions.favourite];

  constructor() {
    onScreenEnter(() => this.getFavouriteList());
    followWrites(LEADS, () => this.lookup.retry());
  }

  /** Whether a tap opens the lead. Some stages have no screen for that. */
  protected readonly opens = (row: LeadInfo) => !!detailFor('favourites', row, this.user.DESIGNATION());

  protected moveToSingleLead(row: LeadInfo): void {
    this.router.moveToSingleLead('favourites', row);
  }

  protected getFavouriteList(): Promise<unknown> {
    return this.loader.during(this.lookup.renew(() => this.favourites.of(this.keeper)));
  }
}
