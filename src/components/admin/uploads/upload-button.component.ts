import { Component, inject, input, output } from '@angular/core';
import { PictureSources } from '@services/admin/uploads/picture-sources';
import type { PickedFile } from '@services/admin/uploads/upload-settings';
import { isPlatformNative } from '@services/device/platform';
import { FileInputDirective } from '../../documents/file-input.directive';
import { LockableDirective } from '../../ui/form/lockable.directive';
import { IconComponent } from '../../ui/icon/icon.component';

/** The button that picks files: on a phone from the library or the camera, in a browser with its chooser. */
@Component({
  selector: 'app-upload-button',
  imports: [FileInputDirective, IconComponent, LockableDirective],
  template: `
    <fieldset appLockable>
      <input #chooser appFileInput [disabled]="disabled()" (chosen)="fileUpload2($event)" />
      <button
        type="button"
        class="button"
        [class.primary]="primary()"
        [disabled]="disabled()"
        (click)="isApp ? showPopup() : chooser.click()"
      >
        <app-icon name="upload" />{{ label() }}
      </button>
    </fieldset>
  `,
  styles: ':host { display: contents; }',
})
export class UploadButtonComponent {
  readonly label = input('Upload file');
  readonly disabled = input(false);
  /** Highlights the button, for a footer in which it is the only one. */
  readonly primary = input(false);
  /** The picked files, of which there is at least one. */
  readonly picked = output<PickedFile[]>();

  private readonly sources = inject(PictureSources);

  protected readonly isApp = isPlatformNative;

  protected async showPopup(): Promise<void> {
    this.report(await this.sources.showPopup());
  }

  protected fileUpload2(files: File[]): void {
    this.report(files.map((file) => ({ file, source: 'chooser' })));
  }

  private report(files: PickedFile[]): void {
    if (files.length) this.picked.emit(files);
  }
}
