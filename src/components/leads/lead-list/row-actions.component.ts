import { Component, input } from '@angular/core';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import type { LeadAction } from './lead-actions';

@Component({
  selector: 'app-row-actions',
  imports: [IconButtonComponent],
  template: `
    @for (action of actions(); track $index) {
      @if (action.look(row()); as look) {
        <button
          [appIconButton]="look.icon"
          [label]="look.label"
          [class]="look.style"
          (click)="action.run(row(), $event)"
        ></button>
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      justify-content: end;
    }

    .chat {
      color: var(--chat);
    }

    .marked {
      color: var(--accent);
    }

    .unread::after {
      position: absolute;
      top: 9px;
      right: 9px;
      width: 10px;
      height: 10px;
      border-radius: 50%;
      background: var(--counter);
      content: '';
    }
  `,
})
export class RowActionsComponent<Row> {
  readonly row = input.required<Row>();
  readonly actions = input.required<readonly LeadAction<Row>[]>();
}
