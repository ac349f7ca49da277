import { Component, input, model } from '@angular/core';
import { FieldComponent } from '../../ui/form/field.component';
import { SelectComponent } from '../../ui/form/select.component';

/** Asks for the type of the next files. It stands in the footer, where a long list can't hide it. */
@Component({
  selector: 'app-type-choice',
  imports: [FieldComponent, SelectComponent],
  template: '<app-field label="Choose One"><app-select [options]="types()" [(value)]="value" /></app-field>',
  styles: ':host { flex: 0 1 280px; min-width: 0; } @media (width < 768px) { :host { flex: 4 1 0; } }',
})
export class TypeChoiceComponent {
  readonly types = input.required<readonly string[]>();
  readonly value = model.required<string>();
}
