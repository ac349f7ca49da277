import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, ElementRef, inject, input } from '@angular/core';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { onLeadStored } from '@services/records/leads/lead-changes';
import { UserService } from '@services/session/user.service';
import { CommonHeaderPage } from '../header/common-header.component';
import { SearchBoxComponent } from '../../ui/form/search-box.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { RefreshableComponent } from '../../ui/state/refreshable.component';
import { DeskPagingComponent } from './desk-paging.component';
import { DeskTableComponent } from './desk-table.component';
export const hasNewQueries = ({ NEW_QUERIES }) => Number(NEW_QUERIES) > 0;
/** The home screen of a desk. Its content, such as a button, stands beside the search box. */
let DeskListComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-desk-list',
            imports: [
                CommonHeaderPage,
                DeskPagingComponent,
                DeskTableComponent,
                EmptyStateComponent,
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
      justify-content: space-between;
      gap: var(--space-2);
    }

    app-search-box {
      flex: 0 1 440px;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeskListComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeskListComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        desk = input.required();
        user = inject(UserService);
        navigation = inject(Navigation);
        host = inject(ElementRef).nativeElement;
        isManager = computed(() => this.desk().assign?.manager === this.user.DESIGNATION());
        constructor() {
            onScreenEnter(async () => {
                await this.desk().rows.getAllLeads();
                this.navigation.preload(this.desk().detail);
            });
            onLeadStored((change) => {
                const { rows, takesAway } = this.desk();
                if (takesAway)
                    rows.remove((row) => takesAway(change, row));
                // Also a hand-over whose reply comes after its modal or its detail screen was left.
                if (this.navigation.isShowing(this.host))
                    void rows.getAllLeads();
            });
        }
        scrollToTop() {
            void this.host.querySelector('ion-content')?.scrollToTop();
        }
    };
    return DeskListComponent = _classThis;
})();
export { DeskListComponent };
