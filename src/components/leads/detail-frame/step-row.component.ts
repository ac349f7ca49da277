import { Component, computed, ElementRef, inject, input, linkedSignal } from '@angular/core';
import type { Retriable } from '@services/requests/lookup';
import { IconComponent } from '../../ui/icon/icon.component';
import type { IconName } from '../../ui/icon/icons';

/**
 * A step of a stage that has a screen of its own, and whether it is done: `<button appStepRow="Site Address">`.
 * A row without `done` or `status` only leads somewhere. Its content goes below the note.
 */
@Component({
  selector: 'button[appStepRow]',
  imports: [IconComponent],
  host: { class: 'card', type: 'button', '[attr.aria-disabled]': 'lookupState() === "loading" || null' },
  template: `
    <span class="texts">
      <span class="name" [class.required]="required()">{{ appStepRow() }}</span>
      @if (shownNote()) {
        <span class="muted">{{ shownNote() }}</span>
      }
      <ng-content />
    </span>
    @if (lookupState() === 'loading') {
      <span class="muted">Checking…</span>
    } @else if (lookupState() === 'failed') {
      <span class="badge overdue"><app-icon name="failed" />Try again</span>
    } @else if (done()) {
      <span class="badge"><app-icon name="done" />{{ status() ?? 'Completed' }}</span>
    } @else if (status()) {
      <span class="badge counter">{{ status() }}</span>
    } @else if (done() === false) {
      <span class="badge counter">Pending</span>
    }
    <app-icon [name]="icon()" />
  `,
  styleUrl: './to-do-row.css',
  styles: `
    @media (hover: hover) {
      :host(:enabled:hover) {
        border-color: var(--accent);
      }
    }

    :host(:disabled) {
      color: var(--text-muted);
    }

    :host(:disabled) > app-icon {
      visibility: hidden;
    }
  `,
})
export class StepRowComponent {
  readonly appStepRow = input.required<string>();
  readonly done = input<boolean>();
  /** The step's own word for its state, in place of "Completed" and "Pending". */
  readonly status = input<string>();
  /** The read that tells whether it is done. Until that has answered the row opens nothing; a tap repeats a failed one. */
  readonly lookup = input<Retriable>();
  readonly required = input(false);
  /** What is on file, or what is still missing. */
  readonly note = input<string>();
  /** The mark at its end. */
  readonly icon = input<IconName>('next');

  protected readonly lookupState = computed(() => this.lookup()?.state() ?? 'answered');
  /** The last one stays while its read is made again: without it, the rows below would move under a finger. */
  protected readonly shownNote = linkedSignal<string | undefined, string | undefined>({
    source: this.note,
    computation: (note, before) => (this.lookupState() === 'loading' && before?.value) || note,
  });

  constructor() {
    const row = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // While capturing, so that it comes before the host's own listener.
    row.addEventListener('click', (tap) => this.holdBack(tap), { capture: true });
  }

  private holdBack(tap: Event): void {
    if (this.lookupState() === 'answered') return;
    tap.stopImmediatePropagation();
    if (this.lookupState() === 'failed') this.lookup()?.retry();
  }
}
