import { Component, ElementRef, inject, input } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { InSightDirective } from './in-sight.directive';
import type { PagedRows } from './paged-rows';
import { PagerComponent } from './pager.component';

/** The controls below a paged list: page numbers in a browser; on a phone, scrolling there loads more. */
@Component({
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
    } @else if (
      total !== undefined && (paged.rows().length || paged.more() === 'paused' || paged.more() === 'failed')
    ) {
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
})
export class PagingComponent<Row> {
  readonly list = input.required<PagedRows<Row>>();
  readonly loadingText = input('Loading more data...');

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly isPlatformNative = isPlatformNative;

  protected async show(page: number): Promise<void> {
    await this.list().showPage(page);
    if (this.list().currentPage() === page) this.host.closest('.page')?.scrollIntoView();
  }
}
