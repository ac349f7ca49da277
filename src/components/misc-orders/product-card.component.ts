import { Component, computed, input, output } from '@angular/core';
import type { MistakeHeadEntry } from '@services/records/misc-orders/misc-order';
import { type ProductField, subCategoriesOf } from '@services/records/misc-orders/product-values';
import { FieldComponent } from '../ui/form/field.component';
import { SelectComponent } from '../ui/form/select.component';
import { IconComponent } from '../ui/icon/icon.component';
import type { ProductCard } from './product-card';

interface InputGroup {
  heading: string;
  inputs: { field: ProductField; label: string; isNumeric?: boolean }[];
}

const sizes = (heading: string, of: 'ordered' | 'received' | 'actual'): InputGroup => ({
  heading,
  inputs: (['Width', 'Depth', 'Height'] as const).map((label) => ({
    field: `${of}${label}`,
    label,
    isNumeric: true,
  })),
});

const GROUPS: InputGroup[] = [
  {
    heading: 'Details',
    inputs: [
      { field: 'detailsColour', label: 'Color' },
      { field: 'detailsQty', label: 'Qty', isNumeric: true },
      { field: 'detailsProduct', label: 'Product' },
    ],
  },
  sizes('Ordered In SO', 'ordered'),
  sizes('Received In SO', 'received'),
  sizes('Actual Required', 'actual'),
];

/**
 * One product of a misc order, whether it is new, being edited or only shown. Content marked `actions` stands
 * in its header, and the rest below its fields.
 */
@Component({
  selector: 'app-product-card',
  imports: [FieldComponent, IconComponent, SelectComponent],
  templateUrl: './product-card.component.html',
  styleUrl: './product-card.component.css',
  host: { class: 'panel', role: 'region', '[attr.aria-label]': '"Product " + position()' },
})
export class ProductCardComponent {
  readonly card = input.required<ProductCard>();
  /** The product's number in the order, counted from 1. */
  readonly position = input.required<number>();
  readonly mistakeHeadList = input.required<readonly MistakeHeadEntry[]>();
  readonly mandatory = input(false);
  /** Whether the order can't be changed any more, even if the card itself is being edited. */
  readonly locked = input(false);
  readonly toggled = output();
  readonly subCategoryChosen = output();

  protected readonly groups = GROUPS;
  protected readonly heads = computed(() => this.mistakeHeadList().map(({ value }) => value));
  private readonly mistakeHead = computed(() => this.card().values().mistakeHead);
  protected readonly subCategoryList = computed(() =>
    subCategoriesOf(this.mistakeHeadList(), this.mistakeHead()).map(({ value }) => value),
  );

  protected enter(field: ProductField, text: string): void {
    this.card().values.update((values) => ({ ...values, [field]: text }));
  }

  protected selectMistakeHead(head: string): void {
    this.enter('mistakeHead', head);
    if (!this.subCategoryList().includes(this.card().values().subCategory)) this.enter('subCategory', '');
  }
}
