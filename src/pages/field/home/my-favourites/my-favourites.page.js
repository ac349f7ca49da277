import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, signal } from '@angular/core';
import { LeadActions } from '@components/leads/lead-list/lead-actions';
import { LeadCardComponent } from '@components/leads/lead-list/lead-card.component';
import { CLIENT_NAME, currentStage, FINISH_TYPE, PROJECT_TYPE, SITE_ID, SQ_NAME, } from '@components/leads/lead-list/lead-fields';
import { LeadTableComponent } from '@components/leads/lead-list/lead-table.component';
import { MANY_ROWS } from '@components/leads/lead-list/row-block';
import { stagesExcept } from '@components/leads/lead-list/stage-badge';
import { StageBadgeComponent } from '@components/leads/lead-list/stage-badge.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { isPlatformNative } from '@services/device/platform';
import { Loader } from '@services/feedback/loader';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { StageRouter } from '@services/navigation/stage-router';
import { Favourites } from '@services/records/home/favourites';
import { LEADS } from '@services/records/leads/lead-changes';
import { UserService } from '@services/session/user.service';
import { followWrites } from '@services/writes/follow';
/** The leads that the user has marked, at the working dealer. */
let MyFavouritesPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-my-favourites',
            imports: [
                EmptyStateComponent,
                IonContent,
                LeadCardComponent,
                LeadTableComponent,
                LoadFailedComponent,
                MANY_ROWS,
                PageHeaderComponent,
                StageBadgeComponent,
            ],
            providers: [LeadActions],
            templateUrl: './my-favourites.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MyFavouritesPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MyFavouritesPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        favourites = inject(Favourites);
        loader = inject(Loader);
        router = inject(StageRouter);
        actions = inject(LeadActions);
        user = inject(UserService);
        keeper = { userId: this.user.USERNAME(), agentCode: this.user.DEALER_CODE() };
        queries = this.actions.queries('myfavourites');
        reads = 0;
        isPlatformNative = isPlatformNative;
        favouritesList = signal([]);
        isEmpty = signal(false);
        loadFailed = signal(false);
        badges = stagesExcept('LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'ORDER_LOGGING');
        cardFields = [CLIENT_NAME, SQ_NAME, PROJECT_TYPE, SITE_ID, FINISH_TYPE];
        cardActions = [this.queries, this.actions.call, this.actions.favourite];
        chat = this.actions.chat;
        columns = [
            SITE_ID,
            currentStage(this.badges),
            CLIENT_NAME,
            SQ_NAME,
            PROJECT_TYPE,
            FINISH_TYPE,
        ];
        tableActions = [this.queries, this.actions.favourite];
        constructor() {
            onScreenEnter(() => this.getFavouriteList());
            followWrites(() => LEADS, () => this.read());
        }
        moveToSingleLead(row) {
            this.router.moveToSingleLead('favourites', row);
        }
        getFavouriteList() {
            return this.loader.during(this.read());
        }
        async read() {
            const read = ++this.reads;
            const rows = await this.favourites
                .of(this.keeper)
                .catch((failure) => void console.warn('The favourites could not be loaded', failure));
            // The list has changed since this was asked.
            if (read !== this.reads)
                return;
            this.loadFailed.set(!rows);
            this.favouritesList.set(rows ?? []);
            this.isEmpty.set(!rows?.length);
        }
    };
    return MyFavouritesPage = _classThis;
})();
export { MyFavouritesPage };
