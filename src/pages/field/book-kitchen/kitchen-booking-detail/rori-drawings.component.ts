import { Component, computed, inject, input } from '@angular/core';
import { DocumentTileComponent } from '@components/documents/document-tile.component';
import { FileCardComponent } from '@components/documents/file-card.component';
import { Dialogs } from '@services/feedback/dialogs';
import { PopoverService } from '@services/openers/popover.service';
import type { CommentRecord } from '@services/records/documents/comment';
import { Comments } from '@services/records/documents/comments';
import type { LeadInfo } from '@services/records/leads/lead';
import type { BookingScreen } from './booking-screen';

/** The pictures of the site check. They can be added once its visit is confirmed. */
@Component({
  selector: 'app-rori-drawings',
  imports: [DocumentTileComponent, FileCardComponent],
  template: `
    <app-file-card
      heading="Upload Site Visit Images"
      inputId="rori-drawings"
      [required]="true"
      [takesPictures]="true"
      [adding]="adding()"
      [mayAdd]="mayAdd"
      (chosen)="drawings().uploadFiles(lead(), $event)"
      (photoWanted)="drawings().takePhoto(lead())"
    >
      @if (drawings().imageArray.shown(); as rows) {
        <div class="tiles">
          @for (row of rows; track $index; let position = $index) {
            @for (link of row.COMMENT_DETAILS.ATTACHMENT_URL; track $index) {
              <app-document-tile
                [link]="link"
                [date]="row.COMMENT_DETAILS.CREATE_TIMESTAMP"
                [isPicture]="true"
                (opened)="openImage(link, row, rows.length, position + 1)"
              />
            }
          } @empty {
            <p class="muted">No images yet.</p>
          }
        </div>
      }
    </app-file-card>
  `,
})
export class RoriDrawingsComponent {
  readonly screen = input.required<BookingScreen>();
  readonly lead = input.required<LeadInfo>();

  private readonly dialogs = inject(Dialogs);
  private readonly popovers = inject(PopoverService);
  private readonly comments = inject(Comments);

  protected readonly drawings = computed(() => this.screen().drawings);
  protected readonly adding = computed(() => {
    if (this.screen().detail.hasMovedOn()) return 'hidden';
    return this.screen().state() ? 'offered' : 'disabled';
  });

  protected readonly mayAdd = (): boolean => {
    if (this.screen().state()?.techSiteCheckDone) return true;
    void this.dialogs.failureAlert(
      'To upload RORI images you have to first confirm your technical site check visit date.',
    );
    return false;
  };

  protected openImage(
    imgData: string,
    document: CommentRecord,
    totalImgIndex: number,
    selectedImgIndex: number,
  ): void {
    void this.popovers.openImageViewer({
      imgData,
      totalImgIndex,
      selectedImgIndex,
      date: document.COMMENT_DETAILS.UPDATE_TIMESTAMP,
      eventType: 'book-kitchen-image',
      readOnly: this.screen().detail.hasMovedOn(),
      remove: () => this.comments.deleteDocument(this.lead().SITE_ID, document),
    });
  }
}
