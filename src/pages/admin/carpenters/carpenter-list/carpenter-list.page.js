import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, signal } from '@angular/core';
import { ListSearchComponent } from '@components/admin/site-list/list-search.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { CarpenterRoster } from '@services/admin/carpenters/carpenter-roster';
import { Navigation } from '@services/navigation/navigation';
import { onLateEvent, onScreenEnter } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { rowsContaining } from '@services/values/sorting';
let ManagecarpenterPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-managecarpenter',
            imports: [
                EmptyStateComponent,
                IconButtonComponent,
                IconComponent,
                ListSearchComponent,
                LoadFailedComponent,
                PageHeaderComponent,
                RefreshableComponent,
            ],
            templateUrl: './carpenter-list.page.html',
            styles: `
    .card {
      display: flex;
      align-items: center;
      overflow-wrap: anywhere;

      app-icon {
        --size: 36px;
        color: var(--accent);
      }

      strong {
        display: block;
        font-size: var(--text-large);
        font-weight: 600;
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ManagecarpenterPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ManagecarpenterPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        roster = inject(CarpenterRoster);
        navigation = inject(Navigation);
        carpenters = new Lookup();
        search = {
            showSearchBarFlag: signal(false),
            searchVal: signal(''),
            searchNow: (text) => this.search.searchVal.set(text),
        };
        carpenterList = computed(() => {
            const carpenters = this.carpenters.value();
            return carpenters && rowsContaining(carpenters, ['CARPENTER_NAME'], this.search.searchVal());
        });
        constructor() {
            onLateEvent('carpenterAdded', () => this.getCarpenters());
            onScreenEnter(() => this.getCarpenters());
        }
        async getCarpenters() {
            const look = { loader: 'Loading Carpenter...', failure: 'Carpenter list fetching failed !' };
            await this.carpenters.load(() => this.roster.getCarpenters(look));
        }
        showSearchBar() {
            this.search.showSearchBarFlag.update((isShown) => !isShown);
            this.search.searchVal.set('');
        }
        helpersOf({ HELPER_ASSIGNED }) {
            return HELPER_ASSIGNED.map(({ HELPER_NAME }) => HELPER_NAME).join() || 'NA';
        }
        addCarpenter() {
            void this.navigation.push('IdProofUploadPage', { stage: 'New', carpenterList: this.carpenterList() });
        }
        navigateToCarpenterDetail(carpenter_id) {
            void this.navigation.push('IdProofUploadPage', {
                stage: 'Edit',
                carpenter_id,
                carpenterList: this.carpenterList(),
            });
        }
    };
    return ManagecarpenterPage = _classThis;
})();
export { ManagecarpenterPage };
