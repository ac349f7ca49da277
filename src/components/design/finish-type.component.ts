import { Component, input, linkedSignal, output, untracked, viewChild } from '@angular/core';
import { type Field, FormField } from '@angular/forms/signals';
import { FieldComponent } from '../ui/form/field.component';
import { SearchPickComponent } from '../ui/form/search-pick.component';
import { type FinishTypes, isOthers } from './finish-types';

/** The finish of a kitchen, picked or typed, and the customer's own words for "Others". It goes into `.fields`. */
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
  /** Enter leaves the free text, instead of starting a new line. */
  readonly endsOnEnter = input(false);
  /** A listed finish was taken, "Others" too. */
  readonly picked = output<string>();
  readonly othersLeft = output();

  readonly box = viewChild.required<SearchPickComponent<string>>(SearchPickComponent);

  /** While another finish is searched for, a free text stays in sight: it would still be saved. */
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
