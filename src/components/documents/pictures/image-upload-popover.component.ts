import { Component, type DestroyRef, inject, input, type WritableSignal, signal } from '@angular/core';
import { AS_PHOTO, type UploadOptions, Uploads } from '@services/files/uploads';
import { OverlayRef } from '@services/views/overlays';
import { IconComponent } from '../../ui/icon/icon.component';
import { UnsentFilesComponent } from '../../ui/state/unsent-files.component';
import { FileInputDirective } from '../file-input.directive';

/**
 * Lets the user choose or take pictures. It closes once the first is stored, with a list of links that grows
 * as the others arrive.
 */
@Component({
  selector: 'app-image-upload-popover',
  imports: [FileInputDirective, IconComponent, UnsentFilesComponent],
  template: `
    <input
      #chooser
      appFileInput
      id="add-note-id"
      accept="image/*"
      (chosen)="uploadFiles($event, { shrink: true })"
    />
    <button type="button" (click)="chooser.click()"><app-icon name="gallery" />Gallery</button>
    <button type="button" (click)="takePhoto()"><app-icon name="camera" />Camera</button>
    <app-unsent-files />
  `,
  styles: `
    :host {
      --size: 28px;
      display: flex;
      flex-flow: row wrap;
      gap: var(--space-2);
      padding: var(--space-2);
    }

    button {
      display: grid;
      flex: 1;
      justify-items: center;
      gap: var(--space-1);
      padding: var(--space-3);
      border-radius: var(--radius);
      color: var(--accent);
      font-weight: 500;

      &:hover {
        background: var(--accent-soft);
      }
    }
  `,
})
export class ImageUploadPopoverComponent {
  readonly data = input.required<{
    siteId: string;
    /** The form that the pictures are for. It waits for them, even after this popover has closed. */
    form: DestroyRef;
    /** Called when the first picture is stored, with the list that the others are added to. */
    arrived: (links: WritableSignal<string[]>) => unknown;
  }>();

  private readonly overlay = inject<OverlayRef<WritableSignal<string[]>>>(OverlayRef);
  private readonly uploads = inject(Uploads);
  private readonly imageArray = signal<string[]>([]);

  protected async takePhoto(): Promise<void> {
    await this.uploadFiles(await this.uploads.takePhoto(), AS_PHOTO);
  }

  protected async uploadFiles(files: File[], how: Partial<UploadOptions>): Promise<void> {
    const { siteId, form } = this.data();
    await this.uploads.uploadFiles(files, {
      ...how,
      siteId,
      again: (unsent) => this.uploadFiles(unsent, how),
      form,
      stored: ({ assetUrl }) => this.pushImage(assetUrl),
    });
  }

  private pushImage(link: string): void {
    if (!this.imageArray().length) this.data().arrived(this.imageArray);
    this.imageArray.update((links) => [...links, link]);
    this.overlay.close(this.imageArray);
  }
}
