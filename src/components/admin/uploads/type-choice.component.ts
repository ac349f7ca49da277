import { Component, input, model } from '@angular/core';
import { FieldComponent } from '../../ui/form/field.component';
import { SelectComponent } from '../../ui/form/select.component';

/** The type that the next files are recorded under. It stands in the footer, where a long list can't hide it. */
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
