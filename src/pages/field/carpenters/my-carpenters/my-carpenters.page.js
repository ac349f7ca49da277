import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, signal } from '@angular/core';
import { SearchBoxComponent } from '@components/ui/form/search-box.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { SortDirective } from '@components/leads/lead-list/sort.directive';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { OutsideApps } from '@services/device/outside-apps';
import { isPlatformNative } from '@services/device/platform';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { CARPENTERS, Carpenters } from '@services/records/carpenters/carpenters';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { followWrites } from '@services/writes/follow';
const COLUMNS = [
    { key: 'CARPENTER_NAME', label: 'Carpenter Name' },
    { key: 'HELPER', label: 'Helper' },
];
function rowOf(carpenter) {
    return { ...carpenter, HELPER: carpenter.HELPER_ASSIGNED.map((one) => one.HELPER_NAME).join(',') || 'NA' };
}
/** The carpenters whom the user has registered. */
let MyCarpentersPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-my-carpenters',
            imports: [
                EmptyStateComponent,
                IconButtonComponent,
                IconComponent,
                IonContent,
                LoadFailedComponent,
                PageHeaderComponent,
                SearchBoxComponent,
                SortDirective,
            ],
            templateUrl: './my-carpenters.page.html',
            styleUrl: './my-carpenters.page.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MyCarpentersPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MyCarpentersPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        carpenters = inject(Carpenters);
        loader = inject(Loader);
        toasts = inject(Toasts);
        navigation = inject(Navigation);
        user = inject(UserService);
        carpenterListFilter = [];
        searchText = '';
        COLUMNS = COLUMNS;
        isPlatformNative = isPlatformNative;
        outsideApps = inject(OutsideApps);
        lookup = new Lookup();
        carpenterList = signal([]);
        isEmpty = signal(false);
        constructor() {
            followWrites(() => CARPENTERS, () => this.getCarpenterList());
            onScreenEnter(() => this.getCarpenterList());
        }
        async getCarpenterList() {
            const loading = this.lookup.load(() => this.carpenters.select({ CREATED_BY: this.user.USERNAME() }), (failure) => this.toasts.showFailure(failure));
            const rows = await this.loader.during(loading);
            if (!rows)
                return;
            this.carpenterListFilter = rows.map(rowOf);
            this.searchCarpenter(this.searchText);
        }
        searchCarpenter(text) {
            this.searchText = text;
            const contains = (value) => value.toLowerCase().includes(text.toLowerCase());
            const found = this.carpenterListFilter.filter((row) => [row.CARPENTER_NAME, row.CARPENTER_MOBILE, row.HELPER].some(contains));
            this.carpenterList.set(found);
            this.isEmpty.set(!!text && !found.length);
        }
        /** The order of the whole list outlasts a search. */
        showSorted(rows) {
            if (rows.length === this.carpenterListFilter.length)
                this.carpenterListFilter = rows;
            this.carpenterList.set(rows);
        }
        moveToCreate() {
            void this.navigation.push('CreateCarpenterPage');
        }
        moveToEdit(param) {
            void this.navigation.push('CarpenterViewPage', { param });
        }
    };
    return MyCarpentersPage = _classThis;
})();
export { MyCarpentersPage };
