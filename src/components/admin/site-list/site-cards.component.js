import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, output } from '@angular/core';
import { MANY_ROWS } from '../../leads/lead-list/row-block';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { SiteCardComponent } from './site-card.component';
/** A grid of sites, however many. Each tap names the site of its own card. */
let SiteCardsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-site-cards',
            imports: [EmptyStateComponent, MANY_ROWS, SiteCardComponent],
            styles: '.card-grid { grid-template-columns: repeat(auto-fill, minmax(min(310px, 100%), 1fr)); }',
            template: `
    @if (cards().length) {
      <div class="card-grid">
        @for (block of cards() | blocks; track $index) {
          <div #shown="rowBlock" [appRowBlock]="block">
            @for (card of shown.rows(); track card.site.SITE_ID) {
              <app-site-card
                [site]="card.site"
                [tone]="card.tone"
                [look]="look()"
                (opened)="opened.emit(card.site)"
                (queries)="queries.emit(card)"
                (more)="more.emit({ site: card.site, tap: $event })"
              />
            }
          </div>
        }
      </div>
    } @else {
      <app-empty-state />
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteCardsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteCardsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        sites = input.required();
        look = input.required();
        /** A site without a tone gets no card. */
        toneOf = input.required();
        opened = output();
        queries = output();
        more = output();
        cards = computed(() => this.sites().flatMap((site) => {
            const tone = this.toneOf()(site);
            return tone ? [{ site, tone }] : [];
        }));
    };
    return SiteCardsComponent = _classThis;
})();
export { SiteCardsComponent };
