import { Component, computed, ElementRef, inject, input, linkedSignal } from '@angular/core';
import type { Retriable } from '@services/requests/lookup';
import { IconComponent } from '../../ui/icon/icon.component';
import type { IconName } from '../../ui/icon/icons';

/**
 * A part of a stage that has a screen of its own: `<button appStepRow="Site Address">`. It shows whether that
 * part is done; without `done` and `status` it only opens the screen. Its content stands below the note.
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
    } @else if (waits()) {
      <span class="muted later">Later</span>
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

    /* As wide as "Checking…". Otherwise the texts beside it could take another number of lines. */
    .later {
      min-width: 4.8em;
      text-align: end;
    }
  `,
})
export class StepRowComponent {
  readonly appStepRow = input.required<string>();
  readonly done = input<boolean>();
  /** A word for the row's state, in place of "Completed" and "Pending". */
  readonly status = input<string>();
  /**
   * The read that tells whether the row is done. Until it has answered, a tap opens nothing; if it has
   * failed, a tap repeats it.
   */
  readonly lookup = input<Retriable>();
  readonly required = input(false);
  /** A text below the name: what is stored already, or what is still missing. */
  readonly note = input<string>();
  /** Whether another step has to be done first. A tap on the row should say which. */
  readonly waits = input<boolean>();
  /** The icon at the end of the row. */
  readonly icon = input<IconName>('next');

  protected readonly lookupState = computed(() => this.lookup()?.state() ?? 'answered');
  /** Keeps the last note while it is read again. Otherwise the rows below would move under a finger. */
  protected readonly shownNote = linkedSignal<string | undefined, string | undefined>({
    source: this.note,
    computation: (note, before) => (this.lookupState() === 'loading' && before?.value) || note,
  });

  constructor() {
    const row = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Listens in the capture phase, so that it can stop a tap before the host's own listener gets it.
    row.addEventListener('click', (tap) => this.holdBack(tap), { capture: true });
  }

  private holdBack(tap: Event): void {
    if (this.lookupState() === 'answered') return;
    tap.stopImmediatePropagation();
    if (this.lookupState() === 'failed') this.lookup()?.retry();
  }
}
