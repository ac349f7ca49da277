import { Component, inject, input, type OnInit } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { PopoverService } from '@services/openers/popover.service';
import { DocumentBoardComponent } from '../../documents/board/document-board.component';
import type { LeadDocuments } from '../../documents/board/lead-documents';

/** Loads and shows a site's "other documents". The host's buttons to add one stand below them. */
@Component({
  selector: 'app-desk-other-documents',
  imports: [DocumentBoardComponent],
  template: `
    <app-document-board
      emptyText="No Data Found."
      [documents]="documents()"
      [forDesk]="true"
      [plain]="plain()"
      [showsType]="!plain() && showsType()"
      (opened)="popovers.openWebImageviewer($event)"
    />
    <div><ng-content /></div>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    div {
      justify-self: start;

      &:empty {
        display: none;
      }
    }
  `,
})
export class DeskOtherDocumentsComponent implements OnInit {
  readonly documents = input.required<LeadDocuments>();
  /** Shows only files: no drive links, no check for old kit files, and no document types. */
  readonly plain = input(false);
  readonly showsType = input<boolean | 'drive links'>(true);

  private readonly loader = inject(Loader);

  protected readonly popovers = inject(PopoverService);

  ngOnInit(): void {
    void this.loader.during(this.documents().getImgList());
  }
}
