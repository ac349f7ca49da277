import { Directive, ElementRef, inject, input, model, signal } from '@angular/core';
import { Spoken } from '@services/feedback/spoken';
import { SortComparator, type SortOrder } from '@services/values/sorting';

/** Makes a column's title sort the rows: ascending at first, then the other way with each tap. */
@Directive({
  selector: '[appSort]',
  host: { '[attr.data-order]': 'order()', '(click)': 'sortData()' },
})
export class SortDirective<Row> {
  readonly appSort = model.required<Row[]>();
  readonly sortName = input.required<keyof Row>();
  readonly sortType = input<'date'>();

  private readonly spoken = inject(Spoken);
  private readonly title = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** The direction of the next sort. */
  protected readonly order = signal<SortOrder>('asc');

  protected sortData(): void {
    const compare = new SortComparator().startSort<Row>(this.sortName(), this.order(), this.sortType());
    this.appSort.update((rows) => rows.toSorted(compare));
    this.spoken.sayOrder(this.title.textContent, this.order() === 'asc');
    this.order.update((order) => (order === 'asc' ? 'desc' : 'asc'));
  }
}
