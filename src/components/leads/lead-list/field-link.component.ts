import { Component, computed, input } from '@angular/core';
import { IconComponent } from '../../ui/icon/icon.component';
import { type ListField, textOf } from './lead-fields';

/** Shows the value of a field that has a `link`. A tap runs that link, and doesn't open the lead. */
@Component({
  selector: 'app-field-link',
  imports: [IconComponent],
  template: `
    <button type="button" class="link" [attr.aria-label]="text() || field().label" (click)="follow($event)">
      {{ text() }}
      @if (field().link?.icon; as icon) {
        <app-icon [name]="icon" />
      }
    </button>
  `,
  styles: `
    /* As high as a finger, above the card's own tap area, and no higher than a line in the layout. */
    .link {
      --size: 16px;
      position: relative;
      z-index: 1;
      margin-block: calc(-1 * var(--space-3));
    }
  `,
})
export class FieldLinkComponent<Row> {
  readonly field = input.required<ListField<Row>>();
  readonly row = input.required<Row>();

  protected readonly text = computed(() => textOf(this.field(), this.row()));

  protected follow(tap: Event): void {
    tap.stopPropagation();
    this.field().link?.run(this.row(), tap);
  }
}
