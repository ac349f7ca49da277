import { Component, input, output } from '@angular/core';
import { ChoiceFieldComponent } from '@components/admin/carpenters/choice-field.component';
import { EvidenceListComponent } from '@components/admin/uploads/evidence-list.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { ID_TYPES } from '@services/records/carpenters/carpenter';
import type { CarpenterDraft, IdProofRow } from './carpenter-draft';

/** The card of one picked proof, with its type. A helper's name and number are its content. */
@Component({
  selector: 'app-proof-row',
  imports: [EvidenceListComponent, IconButtonComponent, ChoiceFieldComponent],
  host: { class: 'card', role: 'group', '[attr.aria-label]': 'heading()' },
  styles: ':host { padding-block: var(--space-2); }',
  template: `
    <div class="heading-row">
      <h2>{{ heading() }}</h2>
      <button appIconButton="delete" label="Delete" (click)="removed.emit()"></button>
    </div>
    <ng-content />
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
      [slots]="draft().picturesOf(row())"
      (retried)="draft().evidence.tryAgain($event)"
      (removed)="draft().evidence.remove($event)"
    />
  `,
})
export class ProofRowComponent {
  readonly heading = input.required<string>();
  readonly draft = input.required<CarpenterDraft>();
  readonly row = input.required<IdProofRow>();
  readonly removed = output();

  protected readonly idProofTypeList = ID_TYPES;
}
