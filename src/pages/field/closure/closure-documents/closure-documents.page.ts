import { Component, input } from '@angular/core';
import { ALL_DOCUMENTS, CLOSURE_DOCUMENT_TYPES, CLOSURE_DOCUMENTS } from '@services/records/closure/closure';
import { ClosureFilesComponent, type ClosureFilesSettings } from '../closure-files/closure-files.component';

/** The papers of a finished site, among them the files of its job completion form. */
@Component({
  selector: 'page-closure-documents',
  imports: [ClosureFilesComponent],
  template: `
    <app-closure-files
      [settings]="settings"
      [leadId]="leadId()"
      [dealerCode]="dealerCode()"
      [comingFrom]="comingFrom()"
    />
  `,
})
export class ClosureDocumentsPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  /** "HISTORY1" makes the screen read-only. */
  readonly comingFrom = input<string>();

  protected readonly settings: ClosureFilesSettings = {
    heading: 'Upload Other Documents',
    emptyText: 'No documents yet.',
    marks: CLOSURE_DOCUMENTS,
    types: CLOSURE_DOCUMENT_TYPES,
    firstKind: 'Document_Type_1',
    filter: () => ALL_DOCUMENTS,
    lastKey: (type) => ({ ID: type, TYPE: 'DOCUMENT_TYPE' }),
  };
}
