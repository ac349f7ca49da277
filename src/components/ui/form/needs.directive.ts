import {
  afterRenderEffect,
  Component,
  computed,
  Directive,
  inject,
  input,
  inputBinding,
  signal,
  ViewContainerRef,
} from '@angular/core';
import type { Field } from '@angular/forms/signals';
import { missingOf, needsLine, type Needs } from '@services/values/needs';
import { Changes } from '@services/writes/changes';

/** The line that says what is missing. It stands above the buttons of its row. */
@Component({
  selector: 'app-needs-line',
  template: '{{ text() }}',
  styles: `
    :host {
      flex: 0 0 100%;
      order: -1;
      overflow-wrap: anywhere;
    }

    :host:empty {
      display: none;
    }
  `,
})
export class NeedsLineComponent {
  readonly text = input.required<string>();
}

/**
 * Turns a step's button off while something is missing, and names that in a line above the buttons:
 *
 *     <button type="button" class="button primary" [appNeeds]="{ 'site address': hasAddress }">Book Kitchen</button>
 *     <button type="submit" class="button primary" appNeeds [entries]="form">Submit</button>
 *
 * If the user may not take the step at all, give the reason as a text. It is shown in place of the button.
 * A tap while it is off has the screen read its data again: a colleague may have done what is missing.
 */
@Directive({
  selector: 'button[appNeeds]',
  host: {
    '[disabled]': 'isHeld()',
    '[hidden]': 'reason()',
    '(pointerdown)': 'lookAgain()',
  },
})
export class NeedsDirective {
  readonly appNeeds = input.required<Needs | string>();
  /** The form that has to be valid before the step. The line names its wrong fields by their labels. */
  readonly entries = input<Field<unknown>>();
  /** The step's name in that line, for a row with several steps. */
  readonly step = input<string>();

  private readonly changes = inject(Changes);
  private readonly invalidFields = signal<readonly string[]>([]);
  private readonly needs = computed((): Needs => {
    const needs = this.appNeeds();
    return typeof needs === 'string' ? {} : needs;
  });

  protected readonly reason = computed(() => {
    const needs = this.appNeeds();
    return typeof needs === 'string' ? needs : '';
  });
  protected readonly isHeld = computed(
    () => !!this.reason() || missingOf(this.needs()).length > 0 || !!this.entries()?.().invalid(),
  );

  constructor() {
    inject(ViewContainerRef).createComponent(NeedsLineComponent, {
      bindings: [inputBinding('text', () => this.line())],
    });
    afterRenderEffect(() => this.invalidFields.set(this.labelsOfInvalid()));
  }

  /** Has the screen read its data again. It returns nothing, as `false` would cancel the tap. */
  protected lookAgain(): void {
    if (this.isHeld()) this.changes.readInSight();
  }

  private line(): string {
    return this.reason() || needsLine(this.needs(), this.step(), this.invalidFields());
  }

  private labelsOfInvalid(): string[] {
    const errors = this.entries()?.().errorSummary() ?? [];
    const controls = errors.flatMap(({ fieldTree }) => fieldTree().formFieldBindings());
    const labels = controls.flatMap(
      ({ element }) => element.closest('app-field')?.querySelector('.field-label')?.textContent.trim() ?? [],
    );
    return [...new Set(labels)];
  }
}
