import {
  afterRenderEffect,
  Component,
  computed,
  contentChild,
  Directive,
  ElementRef,
  inject,
  input,
} from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { LockableDirective } from './lockable.directive';
import { ShownEntries } from './shown-entries';
import { TypedText } from './typed-text';

let nextId = 0;

/** On a form whose messages are only hints: a field shows all of its own, and only once it has been left. */
@Directive({ selector: 'form[appHintsOnLeaving]' })
export class HintsOnLeavingDirective {}

/** Draws label, mark, hint and message around one control, and links them to it for screen readers. */
@Component({
  selector: 'app-field',
  imports: [LockableDirective],
  host: { class: 'field' },
  template: `
    <label class="field-label" [class.required]="isRequired()" [id]="id + '-label'" [for]="id">{{
      label()
    }}</label>
    <fieldset appLockable><ng-content /></fieldset>
    <div class="notes" aria-live="polite" [id]="id + '-notes'">
      @for (message of messages(); track $index) {
        <p class="message">{{ message }}</p>
      } @empty {
        @if (hint()) {
          <p class="muted">{{ hint() }}</p>
        }
      }
    </div>
  `,
  styles: `
    .notes {
      font-size: var(--text-small);

      &:empty {
        position: absolute;
      }
    }

    /* It takes its room after the press that has left the field: what lies below must not slip from under that. */
    .message {
      color: var(--danger);
      animation: make-room 200ms step-end;
    }

    @keyframes make-room {
      from {
        max-height: 0;
        opacity: 0;
      }
    }
  `,
})
export class FieldComponent {
  readonly label = input.required<string>();
  readonly hint = input<string>();
  /** The mark follows the control's `required` rule unless this says otherwise. */
  readonly mandatory = input<boolean>();
  /**
   * Messages show once the control was touched or changed, and when it came with a wrong text, which nobody would find
   * otherwise. This says another time.
   */
  readonly showMessages = input<boolean>();

  private readonly onlyHints = !!inject(HintsOnLeavingDirective, { optional: true });
  private readonly control = contentChild(FormField);
  private readonly text = contentChild(TypedText);

  private readonly shown = inject(ShownEntries).fields;
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly id = `field-${nextId++}`;
  protected readonly isRequired = computed(
    () => this.mandatory() ?? this.control()?.state()?.required() ?? false,
  );
  protected readonly messages = computed(() => {
    const [state, problem] = [this.control()?.state(), this.text()?.problem()];
    if (problem) return [problem];
    if (!state) return [];
    const isFilled = state.dirty() || (typeof state.value() === 'string' && !!state.value());
    if (!(this.showMessages() ?? (state.touched() || (isFilled && !this.onlyHints)))) return [];
    const errors = this.onlyHints ? state.errors() : state.errors().slice(0, 1);
    return errors.flatMap(({ message }) => message ?? []);
  });

  constructor() {
    afterRenderEffect(() => {
      const state = this.control()?.state();
      if (state) this.shown.set(state, () => ({ label: this.label(), text: this.shownText() }));
    });
    afterRenderEffect(() => {
      const attributes = {
        id: this.id,
        'aria-labelledby': `${this.id}-label`,
        'aria-describedby': `${this.id}-notes`,
        'aria-required': this.isRequired(),
        'aria-invalid': this.messages().length > 0,
      };
      const element = this.host.querySelector('[role=radiogroup], [role=group], input, select, textarea');
      for (const [name, value] of Object.entries(attributes)) element?.setAttribute(name, String(value));
      if (!(element instanceof HTMLInputElement)) return;
      // A line takes names, places and numbers, which a phone's keyboard would turn into words that it knows.
      element.setAttribute('autocorrect', 'off');
      // That of an iPhone would also bend the apostrophe of "D'Souza", who is then not found by a straight one.
      element.spellcheck = false;
    });
  }

  private shownText(): string {
    const chosen = [...this.host.querySelectorAll(':checked')];
    if (chosen.length)
      return chosen.map((one) => (one.closest('label') ?? one).textContent.trim()).join(', ');
    return (
      this.host.querySelector<HTMLInputElement>('input:not([type=radio], [type=checkbox]), textarea')
        ?.value ?? ''
    );
  }
}
