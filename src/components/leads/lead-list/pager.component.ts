import { Component, computed, input, output } from '@angular/core';
import { says } from '@services/feedback/spoken';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';

/** The page numbers to offer: the first, the last, and those around the current one. A 0 stands for a gap. */
export function pageNumbers(current: number, last: number): number[] {
  const centre = Math.min(Math.max(current, 4), last - 3);
  const pages = Array.from({ length: last }, (_, index) => index + 1);
  const isOffered = (page: number) => page === 1 || page === last || Math.abs(page - centre) <= 2;
  return pages
    .map((page) => (isOffered(page) ? page : 0))
    .filter((page, index, all) => page || all[index - 1]);
}

/** The page numbers below a table. */
@Component({
  selector: 'app-pager',
  imports: [IconButtonComponent],
  host: { role: 'navigation', 'aria-label': 'Pages' },
  template: `
    <p class="muted">{{ range() }}</p>
    <button
      appIconButton="previous"
      label="Previous page"
      [disabled]="page() <= 1"
      (click)="go(page() - 1)"
    ></button>
    @for (number of numbers(); track $index) {
      @if (number) {
        <button
          type="button"
          class="icon-button"
          [attr.aria-label]="'Page ' + number"
          [attr.aria-current]="number === page() ? 'page' : null"
          (click)="go(number)"
        >
          {{ number }}
        </button>
      } @else {
        <span class="muted">…</span>
      }
    }
    <button
      appIconButton="next"
      label="Next page"
      [disabled]="page() >= last()"
      (click)="go(page() + 1)"
    ></button>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
    }

    p {
      flex: 1;
    }

    button[aria-current]:enabled {
      background: var(--accent);
      color: var(--surface);
      font-weight: 600;
    }
  `,
})
export class PagerComponent {
  readonly page = input.required<number>();
  readonly totalItems = input.required<number>();
  readonly itemsPerPage = input.required<number>();
  readonly pageChosen = output<number>();

  protected readonly last = computed(() => Math.max(1, Math.ceil(this.totalItems() / this.itemsPerPage())));
  protected readonly numbers = computed(() => pageNumbers(this.page(), this.last()));
  protected readonly range = computed(() => {
    const before = (this.page() - 1) * this.itemsPerPage();
    const total = this.totalItems();
    return before < total ? `${before + 1}–${Math.min(before + this.itemsPerPage(), total)} of ${total}` : '';
  });

  constructor() {
    says(this.range);
  }

  protected go(page: number): void {
    if (page !== this.page()) this.pageChosen.emit(page);
  }
}
