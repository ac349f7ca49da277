import { Component, input } from '@angular/core';
import { IconComponent } from '../icon/icon.component';

/** A step of a stage that has a screen of its own, and whether it is done: `<button appStepRow="Site Address">`. */
@Component({
  selector: 'button[appStepRow]',
  imports: [IconComponent],
  host: { class: 'card', type: 'button' },
  template: `
    <span class="texts">
      <span class="name" [class.required]="required()">{{ appStepRow() }}</span>
      @if (note()) {
        <span class="muted">{{ note() }}</span>
      }
    </span>
    @if (done()) {
      <span class="badge"><app-icon name="done" />Completed</span>
    } @else {
      <span class="badge counter">Pending</span>
    }
    <app-icon name="next" />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--space-2);
    }

    @media (hover: hover) {
      :host(:hover) {
        border-color: var(--accent);
      }
    }

    .texts {
      display: grid;
      flex: 1;
      overflow-wrap: anywhere;
    }

    .name {
      font-size: var(--text-large);
      font-weight: 600;
    }
  `,
})
export class StepRowComponent {
  readonly appStepRow = input.required<string>();
  readonly done = input.required<boolean>();
  readonly required = input(false);
  /** What is on file, or what is still missing. */
  readonly note = input<string>();
}
