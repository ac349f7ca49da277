import { Component, input } from '@angular/core';
import { type FieldTree, FormField } from '@angular/forms/signals';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import { IconComponent } from '../ui/icon/icon.component';

/** Asks for the numbers of the boxes that are missing or damaged. The last row can't be removed. */
@Component({
  selector: 'app-box-list',
  imports: [FormField, IconButtonComponent, IconComponent],
  host: { class: 'card' },
  template: `
    @let isLocked = boxes()().disabled();
    <h2>{{ kind() }} Boxes</h2>
    @for (box of boxes(); track box) {
      @let name = kind() + ' box ' + ($index + 1);
      <div class="row">
        <span class="muted">{{ $index + 1 }}.</span>
        <input
          autocomplete="off"
          autocorrect="off"
          spellcheck="false"
          [placeholder]="placeholder()"
          [attr.aria-label]="name"
          [formField]="box.boxNo"
        />
        @if (removable() && $count > 1 && !isLocked) {
          <button
            appIconButton="close"
            [label]="'Remove ' + name.toLowerCase()"
            (click)="remove($index)"
          ></button>
        }
      </div>
    }
    @if (!isLocked) {
      <button type="button" class="link" (click)="add()">
        <app-icon name="add" />Add {{ kind().toLowerCase() }} box
      </button>
    }
  `,
  styles: `
    .row {
      display: flex;
      align-items: center;
      gap: var(--space-2);
    }

    .link {
      justify-self: start;
      margin-block: calc(-1 * var(--space-2));
      text-decoration: none;
    }
  `,
})
export class BoxListComponent {
  readonly kind = input.required<'Missing' | 'Damaged'>();
  readonly boxes = input.required<FieldTree<{ boxNo: string }[]>>();
  readonly placeholder = input('Enter the box no.');
  readonly removable = input(true);

  protected add(): void {
    this.boxes()().value.update((boxes) => [...boxes, { boxNo: '' }]);
    // Waits until the new row is drawn, and puts the keyboard focus into it.
    setTimeout(() => [...this.boxes()].at(-1)?.boxNo().focusBoundControl());
  }

  protected remove(index: number): void {
    this.boxes()().value.update((boxes) => boxes.toSpliced(index, 1));
  }
}
