import { Component, computed, DestroyRef, inject, input, model } from '@angular/core';
import { FileCardComponent } from '@components/documents/file-card.component';
import { type FileRow, FileRowsComponent } from '@components/misc-orders/file-rows.component';
import { Toasts } from '@services/feedback/toasts';
import { UploadLog } from '@services/files/upload-log';
import { AS_PHOTO, type StoredFile, Uploads } from '@services/files/uploads';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import type { Needs } from '@services/values/needs';

/** The pictures of a delivery. They are uploaded at once, and filed when the form is submitted. */
@Component({
  selector: 'app-delivery-evidence',
  imports: [FileCardComponent, FileRowsComponent],
  template: `
    <app-file-card
      heading="Delivery Pictures"
      inputId="take-delivery-img"
      [required]="true"
      [takesPictures]="true"
      [adding]="disabled() ? 'hidden' : 'offered'"
      (chosen)="uploadFiles($event)"
      (photoWanted)="uploadFiles(uploads.takePhoto())"
    >
      @if (files().length) {
        <app-file-rows
          [files]="files()"
          [action]="disabled() ? undefined : 'Remove'"
          (removed)="deleteImg($event)"
        />
      } @else {
        <p class="muted">
          {{ disabled() ? 'No pictures.' : 'Add at least one picture of the delivered boxes.' }}
        </p>
      }
    </app-file-card>
  `,
  styles: ':host { display: grid; }',
})
export class DeliveryEvidenceComponent {
  readonly siteId = input.required<string>();
  readonly links = model.required<string[]>();
  readonly disabled = input.required<boolean>();

  private readonly log = inject(UploadLog);
  private readonly toasts = inject(Toasts);
  private readonly life = inject(DestroyRef);

  /**
   * What the form needs, running uploads included. Back can close the loader of an upload, and a picture that
   * arrived after the submit would be lost.
   */
  readonly needs = computed((): Needs => ({
    'delivery pictures': this.links().length,
    ...this.uploads.needsOf(this.life),
  }));

  protected readonly uploads = inject(Uploads);
  protected readonly files = computed(() => this.links().map((link) => ({ link })));

  constructor() {
    askBeforeLeaving(() => this.uploads.isWaiting(this.life));
  }

  protected async uploadFiles(files: File[] | Promise<File[]>): Promise<void> {
    const stored = (file: StoredFile) => this.postImage(file);
    const arrived = await this.uploads.uploadFiles(await files, {
      ...AS_PHOTO,
      siteId: this.siteId(),
      stored,
      again: (unsent) => this.uploadFiles(unsent),
      form: this.life,
    });
    if (arrived.length) this.toasts.showToast('Document Added Successfully.');
  }

  protected deleteImg(removed: FileRow): void {
    this.links.update((links) => links.filter((link) => link !== removed.link));
  }

  private postImage(file: StoredFile): void {
    this.links.update((links) => [...links, file.assetUrl]);
    this.log.vazuzIruzoz(file);
  }
}
