import { __esDecorate, __runInitializers } from "tslib";
import { Component, ElementRef, inject, input } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { InSightDirective } from './in-sight.directive';
import { PagerComponent } from './pager.component';
/** What stands below a paged list: more rows as one scrolls on the phone, page numbers in a browser. */
let PagingComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-paging',
            imports: [InSightDirective, PagerComponent],
            template: `
    @let paged = list();
    @let total = paged.totalItems();
    @if (total !== undefined && !isPlatformNative) {
      <app-pager
        [hidden]="!paged.rows().length && !paged.isEmpty()"
        [page]="paged.currentPage()"
        [totalItems]="total"
        [itemsPerPage]="paged.pageSize"
        (pageChosen)="show($event)"
      />
    } @else if (total !== undefined && (paged.rows().length || paged.more() === 'paused')) {
      @switch (paged.more()) {
        @case ('possible') {
          <p (appInSight)="paged.loadMore()"></p>
        }
        @case ('loading') {
          <p><span class="spinner"></span>{{ loadingText() }}</p>
        }
        @case ('failed')
        @case ('paused') {
          <p><button type="button" class="button" (click)="paged.loadMore()">Load more</button></p>
        }
        @case ('exhausted') {
          <p>No More Data Available...</p>
        }
      }
    }
  `,
            styles: `
    p {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: var(--space-2);
      height: var(--touch);
      color: var(--text-muted);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PagingComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PagingComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        list = input.required();
        loadingText = input('Loading more data...');
        host = inject(ElementRef).nativeElement;
        isPlatformNative = isPlatformNative;
        async show(page) {
            await this.list().showPage(page);
            if (this.list().currentPage() === page)
                await this.host.closest('ion-content')?.scrollToTop();
        }
    };
    return PagingComponent = _classThis;
})();
export { PagingComponent };
