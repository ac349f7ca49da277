import { Component, computed, input } from '@angular/core';
import { ChoiceFieldComponent } from '@components/admin/carpenters/choice-field.component';
import { EvidenceListComponent } from '@components/admin/uploads/evidence-list.component';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { ID_TYPES } from '@services/records/carpenters/carpenter';
import type { CarpenterDraft, IdProofRow } from './carpenter-draft';

/** The card of one picked proof, with its type. For a helper it also asks for the name and number. */
@Component({
  selector: 'app-proof-row',
  imports: [
    ChoiceFieldComponent,
    DigitsOnlyDirective,
    EvidenceListComponent,
    FieldComponent,
    IconButtonComponent,
  ],
  host: { class: 'card', role: 'group', '[attr.aria-label]': 'heading()' },
  styles: ':host { padding-block: var(--space-2); }',
  template: `
    <div class="heading-row">
      <h2>{{ heading() }}</h2>
      <button appIconButton="delete" label="Delete" (click)="draft().removeRow(row())"></button>
    </div>
    @if (row().isHelper) {
      <app-field label="Name" [mandatory]="true">
        <input
          #name
          placeholder="Enter name"
          [value]="row().helperName()"
          (input)="row().helperName.set(name.value)"
        />
      </app-field>
      <app-field label="Phone Number" [mandatory]="true">
        <input
          appDigitsOnly="phone"
          #phone
          placeholder="Enter number"
          [value]="row().helperPrimaryMob()"
          (input)="row().helperPrimaryMob.set(phone.value)"
        />
      </app-field>
    }
    <app-choice-field
      label="ID Proof Type"
      question="Select Type of ID Proof"
      placeholder="Select ID Proof Type"
      [options]="idProofTypeList"
      [takesText]="true"
      [(value)]="row().proofType"
    />
    <app-evidence-list
      emptyText="The picture was removed."
      [evidence]="draft().evidence"
      [only]="row().slot"
    />
  `,
})
export class ProofRowComponent {
  readonly draft = input.required<CarpenterDraft>();
  readonly row = input.required<IdProofRow>();

  protected readonly heading = computed(() => (this.row().isHelper ? 'Helper Details' : 'ID Proof Details'));
  protected readonly idProofTypeList = ID_TYPES;
}
