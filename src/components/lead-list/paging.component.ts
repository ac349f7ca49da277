import { Component, ElementRef, inject, input } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import type { LeadInfo } from '@services/records/lead';
import { InSightDirective } from './in-sight.directive';
import { PAGE_SIZE, type PagedLeads } from './paged-leads';
import { PagerComponent } from './pager.component';

/** What stands below a paged list: more rows as one scrolls on the phone, page numbers in a browser. */
@Component({
  selector: 'app-paging',
  imports: [InSightDirective, PagerComponent],
  template: `
    @let leads = list();
    @let total = leads.totalItems();
    @if (total !== undefined && !isPlatformNative) {
      <app-pager
        [hidden]="!leads.rows().length && !leads.isEmpty()"
        [page]="leads.currentPage()"
        [totalItems]="total"
        [itemsPerPage]="pageSize"
        (pageChosen)="show($event)"
      />
    } @else if (total !== undefined && (leads.rows().length || leads.more() === 'paused')) {
      @switch (leads.more()) {
        @case ('possible') {
          <p (appInSight)="leads.loadMore()"></p>
        }
        @case ('loading') {
          <p><span class="spinner"></span>Loading more data...</p>
        }
        @case ('failed')
        @case ('paused') {
          <p><button type="button" class="button" (click)="leads.loadMore()">Load more</button></p>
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
export class PagingComponent<Row extends LeadInfo> {
  readonly list = input.required<PagedLeads<Row>>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly isPlatformNative = isPlatformNative;
  protected readonly pageSize = PAGE_SIZE;

  protected async show(page: number): Promise<void> {
    await this.list().showPage(page);
    if (this.list().currentPage() === page) await this.host.closest('ion-content')?.scrollToTop();
  }
}
