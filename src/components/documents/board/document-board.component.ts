import { Component, input, output } from '@angular/core';
import { fileKind } from '@services/files/file-names';
import { type DocumentComment, documentTypeOf } from '@services/records/documents/document-comment';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { DocumentTileComponent } from '../document-tile.component';
import type { LeadDocuments, OpenedDocument } from './lead-documents';

/** Shows the documents of a `LeadDocuments` as tiles. The host opens a tapped picture in its own viewer. */
@Component({
  selector: 'app-document-board',
  imports: [DocumentTileComponent, EmptyStateComponent, LoadFailedComponent],
  templateUrl: './document-board.component.html',
})
export class DocumentBoardComponent {
  readonly documents = input.required<LeadDocuments>();
  readonly removable = input(false);
  readonly showsType = input<boolean | 'drive links'>(true);
  readonly typeOf = input(documentTypeOf);
  /** For a desk: tiles have a download button, and an old kit file is downloaded only after a question. */
  readonly forDesk = input(false);
  /** Shows only files: no drive links, no check for old kit files, no icon for files of unknown kinds. */
  readonly plain = input(false);
  readonly emptyText = input('No documents yet.');
  readonly opened = output<OpenedDocument>();

  protected typeLine(document: DocumentComment, link = ''): string | undefined {
    const type = this.typeOf()(document);
    if (!type || !this.showsType() || (link && this.showsType() === 'drive links')) return undefined;
    if (!this.forDesk()) return type;
    if (fileKind(link) === 'kit') return undefined;
    return `Doc Type : ${type === 'PENDING' && document.COMMENT_DETAILS.WEB_URL ? 'DRIVE LINK' : type}`;
  }

  protected kitCheck(document: DocumentComment) {
    return (link: string) =>
      !this.forDesk() || this.plain() || this.documents().checkforOLDFiles(document, link);
  }
}
