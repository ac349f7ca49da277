import { Component, input, linkedSignal, output, untracked, viewChild } from '@angular/core';
import { type Field, FormField } from '@angular/forms/signals';
import { FieldComponent } from '../ui/form/field.component';
import { SearchPickComponent } from '../ui/form/search-pick.component';
import { type FinishTypes, isOthers } from './finish-types';

/** Asks for a kitchen's finish, and if it is "Others", for the customer's words. It goes into `.fields`. */
@Component({
  selector: 'app-finish-type',
  imports: [FieldComponent, FormField, SearchPickComponent],
  templateUrl: './finish-type.component.html',
  styles: ':host { display: contents; }',
})
export class FinishTypeComponent {
  readonly types = input.required<FinishTypes>();
  readonly finishType = input.required<Field<string>>();
  readonly othersText = input.required<Field<string>>();
  readonly mandatory = input(false);
  readonly hint = input<string>();
  readonly locksPick = input(false);
  /** Whether Enter leaves the field for the customer's own words, instead of starting a new line there. */
  readonly endsOnEnter = input(false);
  /** Emits the finish that was picked from the list, also if it is "Others". */
  readonly picked = output<string>();
  readonly othersLeft = output();

  readonly box = viewChild.required<SearchPickComponent<string>>(SearchPickComponent);

  /** Keeps the customer's words in sight while the user searches again, as they would still be saved. */
  protected readonly showOtherTextField = linkedSignal<string, boolean>({
    source: () => this.finishType()().value(),
    computation: (finishType, before) =>
      isOthers(finishType) || (!!before?.value && !!untracked(this.othersText()().value)),
  });

  protected selectFinishType(finishType: string): void {
    if (!isOthers(finishType)) this.othersText()().value.set('');
    this.showOtherTextField.set(isOthers(finishType));
    this.picked.emit(finishType);
  }

  protected handleKeyPress(enter: Event, others: HTMLElement): void {
    if (!this.endsOnEnter()) return;
    enter.preventDefault();
    others.blur();
  }
}
