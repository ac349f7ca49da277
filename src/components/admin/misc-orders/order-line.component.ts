import { Component, computed, input } from '@angular/core';
import { type LineField, MISTAKE_HEADS } from '@services/admin/misc-orders/order-lines';
import { textOf } from '@services/values/held';
import { FieldComponent } from '../../ui/form/field.component';
import { LockableDirective } from '../../ui/form/lockable.directive';
import { SelectComponent } from '../../ui/form/select.component';
import { IconComponent } from '../../ui/icon/icon.component';
import type { OrderLine } from './line-editor';

interface InputGroup {
  heading: string;
  inputs: { field: LineField; label: string; isNumber: boolean }[];
}

const sizes = (heading: string, of: 'ordered' | 'received' | 'actual'): InputGroup => ({
  heading: `${heading} (Width | Depth | Height)`,
  inputs: [
    { field: `${of}Width`, label: 'width', isNumber: true },
    { field: `${of}Depth`, label: 'Depth', isNumber: true },
    { field: `${of}Height`, label: 'Height', isNumber: true },
  ],
});

const GROUPS: InputGroup[] = [
  {
    heading: 'Details (Color | Qt. Required | Product Name)',
    inputs: [
      { field: 'color', label: 'Color', isNumber: false },
      { field: 'qtReq', label: 'Qt Req', isNumber: true },
      { field: 'product', label: 'Product', isNumber: false },
    ],
  },
  sizes('Ordered In SO', 'ordered'),
  sizes('Received', 'received'),
  sizes('Actual Required', 'actual'),
];

/** The card of one line. Its content goes into the head, beside the title. */
@Component({
  selector: 'app-order-line',
  imports: [FieldComponent, IconComponent, LockableDirective, SelectComponent],
  templateUrl: './order-line.component.html',
  styleUrl: '../../misc-orders/product-card.component.css',
  host: {
    class: 'panel',
    role: 'region',
    '[attr.aria-label]': '"Product " + position()',
    '[attr.data-refusal]': '"product " + position()',
  },
})
export class OrderLineComponent {
  readonly line = input.required<OrderLine>();
  /** Counted from 1. */
  readonly position = input.required<number>();
  readonly editable = input.required<boolean>();

  protected readonly heads = [...MISTAKE_HEADS.keys()];
  protected readonly subCategories = computed(() => MISTAKE_HEADS.get(this.textOf('mistakeHead')) ?? []);
  protected readonly groups = GROUPS;
  /** In a correction, sizes and remarks may be empty. */
  protected readonly needsAll = computed(() => this.editable() && !this.line().loaded);

  protected textOf(field: LineField): string {
    return textOf(this.line().values()[field]);
  }

  protected enter(field: LineField, text: string): void {
    this.line().values.update((values) => ({ ...values, [field]: text }));
  }

  protected selectMistakeHead(head: string): void {
    this.enter('mistakeHead', head);
    if (!this.subCategories().includes(this.textOf('issues'))) this.enter('issues', '');
  }

  protected showProduct(): void {
    this.line().productHidden.update((hidden) => !hidden);
  }
}
