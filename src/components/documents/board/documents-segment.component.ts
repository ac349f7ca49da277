import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import { DOCUMENT_TYPES } from '@services/records/documents/document-comment';
import { documentRights } from '@services/records/documents/document-rights';
import { UserService } from '@services/session/user.service';
import { DocumentBarComponent } from './document-bar.component';
import { DocumentBoardComponent } from './document-board.component';
import type { LeadDocuments } from './lead-documents';

/**
 * A lead's documents: the choice of their type, the buttons to add some, and the tiles. The user's rights
 * decide what can be added and deleted. It loads when it appears and when the group changes. The screen holds
 * the `LeadDocuments`, so that the chosen type stays when the tab changes.
 */
@Component({
  selector: 'app-documents-segment',
  imports: [DocumentBarComponent, DocumentBoardComponent],
  template: `
    @let isOther = documents().flagName === 'OTHER_DOCUMENTS';
    <div class="controls">
      @if (isOther) {
        <div class="field">
          <label class="field-label" for="document-type">Document Type</label>
          <select #choice id="document-type" (change)="documents().othersDocType.set(choice.value)">
            <option value="" disabled>Select Document Type</option>
            @for (type of types; track type) {
              <option [selected]="type === documents().othersDocType()">{{ type }}</option>
            }
          </select>
        </div>
      }
      @if (rights().mayAdd) {
        <app-document-bar [documents]="documents()" [takesLinks]="isOther" />
      }
    </div>
    <app-document-board
      [documents]="documents()"
      [removable]="rights().mayDelete"
      [showsType]="isOther"
      (opened)="documents().openImage($event, comingFrom(), !rights().mayDelete)"
    />
  `,
  host: { class: 'stack' },
  styles: `
    .controls {
      display: flex;
      flex-wrap: wrap;
      align-items: end;
      justify-content: space-between;
      gap: var(--space-3);

      &:empty {
        display: none;
      }
    }

    .field {
      flex: 0 1 440px;
    }
  `,
})
export class DocumentsSegmentComponent {
  readonly documents = input.required<LeadDocuments>();
  /** The event type for the picture viewer, which decides whether a picture can be deleted there. */
  readonly comingFrom = input.required<string>();

  private readonly user = inject(UserService);
  private readonly group = computed(() => this.documents().flagName);

  protected readonly types = DOCUMENT_TYPES;
  protected readonly rights = computed(() => documentRights(this.documents().settings.lead(), this.user));

  constructor() {
    effect(() => {
      this.group();
      untracked(() => void this.documents().enter());
    });
  }
}
