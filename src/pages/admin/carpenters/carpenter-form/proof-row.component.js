import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { ChoiceFieldComponent } from '@components/admin/carpenters/choice-field.component';
import { EvidenceListComponent } from '@components/admin/uploads/evidence-list.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { ID_PROOF_TYPES } from '@services/admin/carpenters/carpenter-rules';
/** The card of one picked proof, with its type. A helper's name and number are its content. */
let ProofRowComponent = (() => {
    let _classDecorators = [Component({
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
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ProofRowComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ProofRowComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input.required();
        draft = input.required();
        row = input.required();
        removed = output();
        idProofTypeList = ID_PROOF_TYPES;
    };
    return ProofRowComponent = _classThis;
})();
export { ProofRowComponent };
