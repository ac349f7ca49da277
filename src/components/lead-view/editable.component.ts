import { Component, input, output } from '@angular/core';
import { IconButtonComponent } from '../icon/icon-button.component';

/** A locked field, with the pencil that unlocks it. */
@Component({
  selector: 'app-editable',
  imports: [IconButtonComponent],
  template: `
    <ng-content />
    @if (hasPencil()) {
      <button appIconButton="edit" [label]="'Edit ' + what()" (click)="edit.emit()"></button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-auto-flow: column;
      grid-template-columns: minmax(0, 1fr);
    }
  `,
})
export class EditableComponent {
  readonly what = input.required<string>();
  readonly hasPencil = input.required<boolean>();
  readonly edit = output();
}
