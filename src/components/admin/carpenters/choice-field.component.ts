import { Component, computed, inject, input, model, output } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { FieldComponent } from '../../ui/form/field.component';
import { labelled, type Option } from '../../ui/form/select.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';

/** A mandatory field that is filled from an alert with a single choice. "Ok" without one empties it. */
@Component({
  selector: 'app-choice-field',
  imports: [FieldComponent, IconButtonComponent],
  template: `
    <app-field [label]="label()" [mandatory]="true">
      <span class="with-button">
        <input
          #box
          autocomplete="off"
          [placeholder]="placeholder() ?? question()"
          [readOnly]="!takesText()"
          [value]="shown()"
          (input)="value.set(box.value)"
          (click)="pick()"
        />
        <button appIconButton="expand" [label]="question()" (click)="pick()"></button>
      </span>
    </app-field>
  `,
})
export class ChoiceFieldComponent {
  readonly label = input.required<string>();
  /** The alert's title. */
  readonly question = input.required<string>();
  readonly placeholder = input<string>();
  readonly options = input.required<readonly Option[]>();
  readonly takesText = input(false);
  readonly value = model('');
  /** Emits after each "Ok", even if the value stays the same. */
  readonly picked = output();

  private readonly dialogs = inject(Dialogs);

  protected readonly shown = computed(
    () => labelled(this.options()).find(({ value }) => value === this.value())?.label ?? this.value(),
  );

  protected async pick(): Promise<void> {
    const value = await this.dialogs.choose({
      title: this.question(),
      options: this.options(),
      submit: 'Ok',
    });
    if (value === undefined) return;
    this.value.set(value);
    this.picked.emit();
  }
}
