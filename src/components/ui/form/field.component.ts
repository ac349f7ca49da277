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

/** For a form whose messages are hints: a field shows all of its own, but only after the user leaves it. */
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

    /* The message appears 200 ms late. Otherwise it would push away the button whose tap has just left the field. */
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
  /** Whether the label has the mandatory mark; by default it follows the control's `required` rule. */
  readonly mandatory = input<boolean>();
  /**
   * Whether messages show. By default they do once the user has touched or changed the control, and if it
   * starts with a wrong text, which nobody would notice otherwise.
   */
  readonly showMessages = input<boolean>();

  /** What is wrong with an entry that has no rules of its own. */
  readonly problem = input<string>();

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
    const [state, problem] = [this.control()?.state(), this.problem() ?? this.text()?.problem()];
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
      // One-line fields take names and numbers, which a phone's autocorrection would turn into words.
      element.setAttribute('autocorrect', 'off');
      // With the spelling check on, an iPhone also changes the apostrophe of "D'Souza", and a search with a
      // straight one doesn't find that customer.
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
