import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { shownDay } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { SearchBoxComponent } from '../../../ui/form/search-box.component';
import { PageHeaderComponent } from '../../../ui/page-header/page-header.component';
import { EmptyStateComponent } from '../../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../../ui/state/load-failed.component';
import { VisitCardComponent } from '../visit-card.component';
const SITE_LINES = [
    ['Current Stage', (site) => textOf(site.CURRENT_STAGE)],
    ['Work Started', (site) => shownDay(textOf(site.VISIT_DATE))],
];
/** The screen of a visit form: first the search for the site, then its content as the form for the chosen one. */
let VisitFormPageComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-visit-form-page',
            imports: [
                EmptyStateComponent,
                IonContent,
                LoadFailedComponent,
                PageHeaderComponent,
                SearchBoxComponent,
                VisitCardComponent,
            ],
            templateUrl: './visit-form-page.component.html',
            styleUrl: './visit-form-page.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var VisitFormPageComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            VisitFormPageComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input.required();
        finder = input.required();
        /** Further lines of a site's card. */
        siteLines = input([]);
        /** The visit is stored, so its site can't be changed. */
        locked = input(false);
        submitted = output();
        lines = computed(() => [...SITE_LINES, ...this.siteLines()]);
        chosen = computed(() => {
            const { showForm, site, siteId } = this.finder();
            return showForm() ? [textOf(site()?.CUSTOMER_NAME), siteId()].filter(Boolean).join(' · ') : undefined;
        });
        /** The bar's own button only clears the text. */
        searchNow({ target }) {
            if (target instanceof HTMLInputElement)
                this.finder().showForm.set(false);
        }
    };
    return VisitFormPageComponent = _classThis;
})();
export { VisitFormPageComponent };
