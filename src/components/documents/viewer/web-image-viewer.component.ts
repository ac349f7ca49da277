import { Component, computed, inject, input } from '@angular/core';
import { fileNameOf } from '@services/files/file-names';
import { OverlayRef } from '@services/views/overlays';
import type { OpenedPicture } from './viewed-picture';
import { ViewerFrameComponent } from './viewer-frame.component';

/** The desks' picture viewer, which deletes nothing. */
@Component({
  selector: 'app-web-image-viewer',
  imports: [ViewerFrameComponent],
  template: `
    <app-viewer-frame
      [link]="data().imgData"
      [caption]="fileName()"
      [position]="data().selectedImgIndex"
      [total]="data().totalImgIndex"
      (closed)="overlay.close()"
    />
  `,
})
export class WebImageViewerComponent {
  readonly data = input.required<OpenedPicture>();

  protected readonly overlay = inject(OverlayRef);
  protected readonly fileName = computed(() => fileNameOf(this.data().imgData));
}
