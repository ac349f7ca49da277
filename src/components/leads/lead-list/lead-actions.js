import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { OutsideApps } from '@services/device/outside-apps';
import { AppEvents } from '@services/events/app-events';
import { rowSubmitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/navigation/popover.service';
import { Favourites } from '@services/records/home/favourites';
import { UserService } from '@services/session/user.service';
/** The icons that lead rows can carry. Each list provides its own, and picks from it. */
let LeadActions = (() => {
    let _classDecorators = [Injectable()];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadActions = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadActions = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        outside = inject(OutsideApps);
        toasts = inject(Toasts);
        navigation = inject(Navigation);
        popovers = inject(PopoverService);
        favourites = inject(Favourites);
        user = inject(UserService);
        events = inject(AppEvents);
        /** Of the screen: Back can lead to it after a switch to another dealer. */
        keeper = { userId: this.user.USERNAME(), agentCode: this.user.DEALER_CODE() };
        submitFor = rowSubmitter();
        chat = {
            look: () => ({ icon: 'chat', label: 'Chat', style: 'chat' }),
            run: (row) => this.outside.launchWhatsapp(row.CUST_ID) || this.toasts.showToast('Invalid Mobile Number!'),
        };
        call = {
            look: () => ({ icon: 'call', label: 'Call' }),
            run: (row) => this.outside.call(row.MOBILE_NUMBER_PRIMARY),
        };
        favourite = {
            look: (row) => isFavourite(row)
                ? { icon: 'favouriteMarked', label: 'Remove from favourites', style: 'marked' }
                : { icon: 'favourite', label: 'Add to favourites' },
            run: (row) => this.addToFavorite(row),
        };
        documents(from) {
            return {
                look: () => ({ icon: 'documents', label: 'View designs' }),
                run: (row) => this.navigation.push('LeadDesignsPage', { param: row.SITE_ID, param1: from, param2: row.AGENT_CODE }),
            };
        }
        queries(from) {
            return {
                look: (row) => Number(row.NEW_QUERIES)
                    ? { icon: 'queries', label: 'Queries (new)', style: 'unread' }
                    : { icon: 'queries', label: 'Queries' },
                run: (row) => this.navigation.push('LeadQueriesPage', { from, leadInfo: row }),
            };
        }
        lost(reasons, isLost) {
            return {
                look: () => ({ icon: 'delete', label: 'Move to lost' }),
                run: async (row) => {
                    if ((await this.popovers.openDeleteModal(row, this.user.USERNAME(), reasons())) !== 'backdrop')
                        isLost?.();
                },
            };
        }
        addToFavorite(row) {
            const isAdded = !isFavourite(row);
            return this.submitFor(row.SITE_ID)({
                send: () => this.favourites.mark(this.keeper, row, isAdded),
                toast: isAdded ? 'Lead added to favorite list.' : 'Lead removed from favorite list.',
                done: () => this.events.refreshMenuCounter(),
            });
        }
    };
    return LeadActions = _classThis;
})();
export { LeadActions };
const isFavourite = (row) => Number(row.MY_FAVOURITES) === 1;
